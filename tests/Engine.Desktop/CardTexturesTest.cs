namespace Engine.Desktop.Tests;

[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class CardTexturesTest
{
    // More than any texture here needs.
    private const int ManyFrames = 100;

    private static readonly Picture Pixels = new(1024, 1024, new byte[1024 * 1024 * 4]);

    private readonly Texture castle = new("castle", Pixels), hill = new("hill", Pixels);
    private readonly Texture cloud = new("cloud", new Picture(1, 1, new byte[4]));
    private readonly Card card = new();
    private readonly CardTextures textures;

    public CardTexturesTest() => textures = new CardTextures(card);

    [SetUp]
    public void ReadAtOnce() => Assets.ReadsAtOnce = true;

    [Test]
    public void WhatIsDrawnComesBeforeWhatMayComeIntoView()
    {
        textures.Expect(hill);
        Draw(castle);
        Assert.That((StateOf(castle), StateOf(hill)), Is.EqualTo((State.Whole, State.Absent)));
        Draw(castle, ManyFrames);
        Assert.That(StateOf(hill), Is.EqualTo(State.Whole));
    }

    [Test]
    public void WhatIsFreedNeverArrives()
    {
        textures.Expect(hill);
        Draw(cloud);
        Assert.That(card.Missing, Has.Count.EqualTo(2), "The hill is on its way.");
        textures.Free(hill);

        Assets.ReadsAtOnce = false;
        using var disk = new ManualResetEventSlim();
        var slow = new Texture("slow", Pixels.Width, Pixels.Height, () =>
        {
            disk.Wait();
            return Pixels;
        });
        textures.Expect(slow);
        textures.Free(slow);
        disk.Set();
        Assert.That(() => slow.Ready, Is.True.After(5000, 1));

        Draw(cloud, ManyFrames);
        Assert.That(card.Missing.Keys, Is.EqualTo([textures.NumberOf(cloud)]));
    }

    [Test]
    public void WhatNobodySeesShrinksAndReturnsWhole()
    {
        textures.Upload(hill);
        textures.Upload(castle);
        textures.LastFrame += 60_000_000_000;
        Draw(cloud, 2);
        Assert.That((StateOf(castle), StateOf(hill)), Is.EqualTo((State.Small, State.Small)));

        textures.Expect(hill);
        for (int i = 0; i < ManyFrames && StateOf(castle) == State.Small; i++)
            Draw(castle);
        Assert.That((StateOf(castle), StateOf(hill)), Is.EqualTo((State.Whole, State.Small)), "What is drawn comes first here too.");
        Draw(castle, ManyFrames);
        Assert.That(StateOf(hill), Is.EqualTo(State.Whole));
        Assert.That(card.Missing, Has.Count.EqualTo(3), "Nothing is left of the small copies.");
    }

    private void Draw(Texture texture, int frames = 1)
    {
        for (int i = 0; i < frames; i++)
            textures.Update([new Batch(texture, null, 0, 0, 0, 0)], complete: false);
    }

    private State StateOf(Texture texture) =>
        !card.Missing.TryGetValue(textures.NumberOf(texture), out int rows) ? State.Absent
        : rows == Card.Small ? State.Small
        : rows == 0 ? State.Whole
        : State.Torn;

    private enum State { Absent, Torn, Small, Whole }

    private sealed class Card : ITextureCard
    {
        public const int Small = -1;

        private uint last;

        /// <summary>By number: how many rows have not arrived yet.</summary>
        public Dictionary<uint, int> Missing { get; } = [];

        public uint Create(Texture texture, Mipmaps pixels) => Add(Enumerable.Range(0, pixels.Count).Sum(i => pixels.SizeOf(i).Height));

        public void Fill(uint number, Mipmaps pixels, int level, int firstRow, int rows) => Missing[number] -= rows;

        public uint Shrink(uint number, Texture texture)
        {
            Delete(number);
            return Add(Small);
        }

        public void Delete(uint number) => Assert.That(Missing.Remove(number));

        private uint Add(int rows)
        {
            Missing.Add(++last, rows);
            return last;
        }
    }
}
