using Common.Logging;

namespace Engine;

/// <summary>
/// Plays all sounds of the game. A group that is not listed here plays the files that carry its name, as they were recorded.
/// Without a sound device, and for names that do not exist, there is silence.
/// </summary>
public sealed partial class AudioPlayer : SceneScript
{
    public const string Effects = "effects", Music = "music";

    // More at the same time is noise.
    private const int MostVoices = 24;

    public List<AudioCategory> Categories = [];

    public List<AudioGroup> Groups = [];

    private readonly List<Playing> voices = [];

    /// <summary>The one that is active in the scene.</summary>
    public static AudioPlayer? Current { get; private set; }

    /// <summary>A group begins to sound.</summary>
    public event Action<string>? Played;

    /// <summary>Whether there is a file to play for this name.</summary>
    public bool Has(string group) => FilesOf(Listed(group) ?? new AudioGroup { Name = group }).Any();

    /// <summary>The same group sounds only once in a frame, however many ask for it.</summary>
    public void Play(string group)
    {
        // The device stands still meanwhile: all that it was given would sound at once when the window is back.
        if (Scene.Backend.Suspended)
            return;

        var found = Find(group);
        if (found.Sounds is not { Length: > 0 } sounds || found.LastFrame == Time.Frame || FreeVoice() is not { } playing)
            return;
        found.LastFrame = Time.Frame;
        // Never the same one twice, if there are others.
        int next = sounds.Length == 1 ? 0 : Rnd.Range(0, found.LastSound < 0 ? sounds.Length : sounds.Length - 1);
        found.LastSound = next >= found.LastSound && found.LastSound >= 0 && sounds.Length > 1 ? next + 1 : next;
        (playing.Category, playing.Volume) = (found.Category, found.Volume.Lerp(Rnd.Value));
        sounds[found.LastSound].Play(playing.Voice, playing.Volume * VolumeOf(found.Category), found.Pitch.Lerp(Rnd.Value));
        Played?.Invoke(group);
    }

    /// <param name="volume">0 to 1.</param>
    public void SetVolume(string category, float volume)
    {
        if (Categories.Find(known => known.Name == category) is not { } found)
            return;
        found.Setting = Math.Clamp(volume, 0, 1);
        foreach (var playing in voices)
        {
            if (playing.Category == category)
                playing.Voice.Volume = playing.Volume * found.Heard;
        }
    }

    public void StopAll()
    {
        foreach (var playing in voices)
            playing.Voice.Dispose();
        voices.Clear();
        EndLoops();
        EndMusic();
    }

    protected override void OnEnable() => Current = this;

    protected override void OnDisable()
    {
        StopAll();
        if (Current == this)
            Current = null;
    }

    private float VolumeOf(string category)
    {
        // The music asks in every frame.
        foreach (var known in Categories)
        {
            if (known.Name == category)
                return known.Heard;
        }

        return 1;
    }

    private AudioGroup? Listed(string name)
    {
        // A plain loop allocates nothing: birds and animals ask again and again.
        foreach (var known in Groups)
        {
            if (known.Name == name)
                return known;
        }

        return null;
    }

    private AudioGroup Find(string name)
    {
        if (Listed(name) is not { } group)
            Groups.Add(group = new AudioGroup { Name = name });
        if (group.Sounds == null)
        {
            group.Sounds = [.. FilesOf(group).Select(file => new Sound(file))];
            if (group.Sounds.Length == 0)
                Log.Error(nameof(AudioPlayer), $"There is no sound \"{name}\".");
        }
        return group;
    }

    private static IEnumerable<string> FilesOf(AudioGroup group)
    {
        string folder = ContentFolder.File("sounds");
        if (group.Clips.Length > 0)
            return group.Clips.Select(clip => Path.Combine(folder, clip + ".wav")).Where(File.Exists);
        return Enumerable.Range(1, 99).Select(number => Path.Combine(folder, $"{group.Name}_{number}.wav")).TakeWhile(File.Exists);
    }

    private Playing? FreeVoice()
    {
        foreach (var playing in voices)
        {
            if (playing.Voice.Queued <= 0 || playing.Voice.IsMute)
                return playing;
        }

        if (voices.Count == MostVoices)
            return null;
        voices.Add(new Playing(Scene.Backend.OpenVoice()));
        return voices[^1];
    }

    private sealed class Playing(IVoice voice)
    {
        public IVoice Voice => voice;

        public string Category { get; set; } = "";

        public float Volume { get; set; }
    }
}
