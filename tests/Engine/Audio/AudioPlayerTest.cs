namespace Engine.Tests;

public sealed class AudioPlayerTest : SceneFixture
{
    private readonly List<Voice> voices = [];
    private readonly List<string> played = [];
    private AudioPlayer player = null!;

    [SetUp]
    public void Open()
    {
        voices.Clear();
        played.Clear();
        Backend.Voices = () =>
        {
            voices.Add(new Voice());
            return voices[^1];
        };
        player = new SceneObject("audio").Add<AudioPlayer>();
        player.Categories.AddRange([new AudioCategory { Name = AudioPlayer.Effects }, new AudioCategory { Name = AudioPlayer.Music }]);
        player.Played += played.Add;
    }

    [Test]
    public void AGroupSoundsOncePerFrameAndUnknownOnesNever()
    {
        Loop.Step(0.1f);
        foreach (string name in new[] { "coin_drop", "coin_drop", "ui_click", "no_such_sound" })
            player.Play(name);
        Loop.Step(0.1f);
        player.Play("coin_drop");
        Assert.That(played, Is.EqualTo(["coin_drop", "ui_click", "coin_drop"]));

        Backend.Suspended = true;
        player.Play("ui_click");
        Assert.That(played, Has.Count.EqualTo(3), "a minimised game would sound later, all at once");
    }

    [Test]
    public void CategoriesHaveTheirVolume()
    {
        player.Categories[0].Volume = 0.5f;
        player.SetVolume(AudioPlayer.Effects, 0.25f);
        player.SetVolume("no such category", 1);
        player.Play("ui_click");
        Assert.That(voices[0].Volume, Is.EqualTo(0.125f));
        player.SetVolume(AudioPlayer.Effects, 1.7f);
        Assert.That(voices[0].Volume, Is.EqualTo(0.5f));
    }

    [Test]
    public void ASustainedSoundNeitherRunsDryNorPilesUp()
    {
        player.Sustain("ambience_sea", 0);
        Assert.That(voices[0].Queued, Is.Zero);
        player.SetVolume(AudioPlayer.Effects, 0.5f);
        for (int second = 0; second < 60; second++)
        {
            player.Sustain("ambience_sea", 0.5f);
            voices[0].Hear(1);
            Assert.That(voices[0].Queued, Is.InRange(1, 20));
        }

        player.StopAll();
        Assert.That((voices.Count, voices[0].Volume, voices[0].Closed), Is.EqualTo((1, 0.25f, true)));
    }

    [Test]
    public void OneTuneGivesWayToTheNext()
    {
        player.Playlist = ["morning", "no such tune", "evening"];
        player.PlayMusic();
        int first = 0;
        for (; voices.Count < 2 && first < 60 * 600; first++)
            Step();
        for (int i = 0; i < 60; i++)
            Step();
        Assert.Multiple(() =>
        {
            Assert.That(first / 60f, Is.GreaterThan(30), "seconds of the first tune");
            Assert.That(voices[0].Volume, Is.EqualTo(2 / 3f).Within(0.05f));
            Assert.That(voices[1].Volume, Is.EqualTo(1 / 3f).Within(0.05f));
            Assert.That(voices[1].Loudest, Is.InRange(0.05f, 1));
        });
        player.StopMusic();
        for (int i = 0; i < 200; i++)
            Step();
        Assert.That((player.MusicPlaying, voices.TrueForAll(voice => voice.Closed)), Is.EqualTo((false, true)));
    }

    private void Step()
    {
        foreach (var voice in voices)
            voice.Hear(1 / 60f);
        Loop.Step(1 / 60f);
    }

    private sealed class Voice : IVoice
    {
        private float samplesPerSecond;

        public float Queued { get; private set; }

        public float Volume { get; set; }

        public float Loudest { get; private set; }

        public bool Closed { get; private set; }

        public void Begin(int channels, int rate, float pitch) => (samplesPerSecond, Queued) = (channels * rate, 0);

        public void Put(ReadOnlySpan<float> samples)
        {
            Queued += samples.Length / samplesPerSecond;
            foreach (float sample in samples)
                Loudest = Math.Max(Loudest, Math.Abs(sample));
        }

        public void Hear(float seconds) => Queued = Math.Max(0, Queued - seconds);

        public void Finish()
        {
        }

        public void Dispose() => Closed = true;
    }
}
