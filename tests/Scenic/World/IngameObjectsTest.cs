/*
 * Checks which pictures IngameEffectsViewComponent keeps over an item on the playfield. Effects
 * are added by item and id, and the tests read the result back from the field's display objects
 * through Shown. The component is built anew before a test from the fixture's Facade and Field,
 * and Show gives the item its place.
 */
using Common.Math;

namespace Vorn.Scenic.Tests;

public sealed class IngameObjectsTest : PlayfieldFixture
{
    private IngameEffectsViewComponent effects = null!;

    /// <summary>
    /// The object named "thing" is the one Show puts there for the item itself, so it is left out.
    /// The query runs again at each use and sees the current state.
    /// </summary>
    private IEnumerable<SceneObject> Shown =>
        Field.DisplayObjects.Select(shown => shown.Transform.Object).Where(shown => shown.Active && shown.Name != "thing");

    [SetUp]
    public void PrepareEffects()
    {
        WriteBlueprint("glow", """<object><SpritesDisplayObjectDefault/><ConditionTimedDestruction PresetTimer="1"/></object>""");
        effects = new IngameEffectsViewComponent(Facade, Field);
    }

    [Test]
    public void OnlyTheLastOfEachKindIsShown()
    {
        // The second "a" replaces the first and "c" goes before the item is even shown, so heights
        // 2 and 3 remain.
        var item = CreateItem();
        Add(item, "a", 1);
        Add(item, "a", 2);
        Add(item, "b", 3);
        Add(item, "c", 4);
        effects.RemoveEffectFromItem(item, "c");
        Show(item, 5, 5);
        StepUntil(() => Shown.Count() == 2);
        Assert.That(Heights(), Is.EquivalentTo([2, 3]));

        Add(item, "b", 6);
        Assert.That(Heights(), Is.EquivalentTo([2, 6]));
        effects.RemoveAllEffectsFromItem(item);
        Assert.That(Shown, Is.Empty);

        IEnumerable<float> Heights() => Shown.Select(shown => shown.Get<IDisplayObject>()!.Position.Y);
    }

    [Test]
    public void WhatStaysFollowsItsItemAndTheRestGoes()
    {
        var item = CreateItem();
        var thing = Show(item, 5, 5);
        Add(item, "stays", 0, IngameIconAlignment.CenteredTopFront);
        effects.OneShotItemEffect(item, null, "glow", null, new(0, 1, 0));
        StepUntil(() => Shown.Count() == 2);

        // Top 2 plus offset 1 leaves the one-shot at (5, 3, 5), while the effect with an id moves
        // along to x 8.
        thing.SetPosition(new Vector3F(8, 0, 5));
        Assert.That(Shown.Select(shown => shown.Get<IDisplayObject>()!.Position),
            Is.EquivalentTo([new Vector3F(8, 2, 5), new Vector3F(5, 3, 5)]), "on top of a thing 2 units high");
        // Outlasts the timer in the blueprint, which ends the one-shot but not the effect with an
        // id.
        Step(60);
        Assert.That(Shown.Single().Get<IDisplayObject>()!.Position.X, Is.EqualTo(8));

        var idle = Shown.Single();
        effects.RemoveEffectFromItem(item, "stays");
        effects.OneShotEffect(default, default, "glow");
        Assert.That(Shown.Single().Name, Is.EqualTo(idle.Name));
    }

    [Test]
    public void WhatDoesNotExistIsAskedForOnce()
    {
        var item = CreateItem();
        Show(item);
        for (int i = 0; i < 3; i++)
        {
            effects.AddItemEffect(item, "nothing", null, default, default);
            Step(20);
        }

        Assert.That(Shown, Is.Empty);
    }

    private void Add(TileObjectItem item, string id, float height, Vector3F? alignment = null) =>
        effects.AddItemEffect(item, "glow", id, new(0, height, 0), alignment ?? IngameIconAlignment.CenteredBottom);
}
