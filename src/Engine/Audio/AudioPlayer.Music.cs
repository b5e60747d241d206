namespace Engine;

public sealed partial class AudioPlayer
{
    /// <summary>Tunes, one after the other, then from the beginning.</summary>
    public string[] Playlist = [];

    /// <summary>Seconds in which one tune gives way to the next.</summary>
    public float CrossFade = 3;

    private Deck? playing, leaving;
    private int next;

    public bool MusicPlaying => playing != null;

    /// <summary>Goes on with the next tune of the list, if there is no music yet.</summary>
    public void PlayMusic()
    {
        if (playing == null && Playlist.Length > 0)
            StartTune();
    }

    /// <summary>Lets the music fade away.</summary>
    public void StopMusic()
    {
        if (playing != null)
            Leave(playing);
        playing = null;
    }

    protected override void OnUpdate()
    {
        if (playing != null)
        {
            playing.Move(VolumeOf(Music), Time.Delta / CrossFade);
            if (playing.SecondsLeft < CrossFade)
                StartTune();
        }
        if (leaving != null && !leaving.Move(VolumeOf(Music), -Time.Delta / CrossFade))
        {
            leaving.Dispose();
            leaving = null;
        }
    }

    private void StartTune()
    {
        if (playing != null)
            Leave(playing);
        playing = null;
        for (int tries = 0; playing == null && tries < Playlist.Length; tries++)
            playing = Deck.Open(Playlist[next++ % Playlist.Length]);
    }

    private void Leave(Deck deck)
    {
        leaving?.Dispose();
        leaving = deck;
    }

    private void EndMusic()
    {
        playing?.Dispose();
        leaving?.Dispose();
        playing = leaving = null;
    }
}
