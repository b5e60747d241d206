/*
 * Checks figures, monsters and feed sprites: facing, animation, sorting by depth and what they
 * require. Animations are observed through TriggeredAnimationEvent, since Group gives each frame
 * an event with the animation's name and the frame's number. Only the depth test needs an item on
 * the field; the others work on bare scene objects.
 */
using System.Numerics;
using Common.Math;

namespace Vorn.Scenic.Tests;

/// <summary>What figures and monsters can do beyond what those of the game's content show.</summary>
public sealed class FiguresTest : PlayfieldFixture
{
    /// <summary>
    /// Each direction covers 45 degrees around its middle, so East gives way to NorthEast between
    /// 22.4 and 22.6. Full turns are taken off: 630 - 360 = 270 is South. The negative angle is
    /// expected as East.
    /// </summary>
    [TestCase(0, Direction.East)]
    [TestCase(22.4f, Direction.East)]
    [TestCase(22.6f, Direction.NorthEast)]
    [TestCase(90, Direction.North)]
    [TestCase(180, Direction.West)]
    [TestCase(630, Direction.South)]
    [TestCase(-45, Direction.East)]
    public void AFigureLooksInOneOfEightDirections(float degrees, Direction expected)
    {
        var figure = new SceneObject("figure").Add<CharacterDisplayObject>();
        figure.SetRotation(float.DegreesToRadians(degrees));
        Assert.That(figure.Direction, Is.EqualTo(expected));
    }

    [Test]
    public void WhatPlaysOnceInterruptsTheLoopWhichThenGoesOn()
    {
        var figure = new SceneObject("figure").Add<CharacterDisplayObject>();
        List<string> seen = [];
        figure.TriggeredAnimationEvent += seen.Add;
        figure.AddAnimation(Group("walk", AnimationWrapMode.Loop, 3));
        figure.AddAnimation(Group("bow", AnimationWrapMode.Once, 2));
        figure.Play("walk");
        Step(3);
        figure.Play("bow");
        // An unknown name is ignored and does not stop the bow. The length of 2 / 18 follows from
        // two frames at 18 a second.
        figure.Play("unknown");
        Assert.That((figure.IsAnimationPlaying("bow"), figure.GetAnimationLength("bow")), Is.EqualTo((true, 2 / 18f)));
        Step(10);
        // The loop had reached frame 1 when the bow began, and goes on with frame 2 instead of
        // starting over.
        Assert.That(string.Join(' ', seen), Is.EqualTo("walk0 walk1 bow0 bow1 walk2 walk0"));
        Assert.That(figure.IsAnimationPlaying("bow"), Is.False);

        // The bow is the second animation that was added. Once it is removed, asking for its
        // length gives 0 rather than an exception.
        Assert.That((figure.RemoveAnimation(figure.Animations[1]), figure.GetAnimationLength("bow")), Is.EqualTo((true, 0f)));
        var layer = new CharacterDisplayObject.Layer(figure.Object, 1);
        layer.Play(figure.Animations[0], Direction.East);
        layer.Pause();
        Assert.That(layer.IsPlaying(Direction.East), Is.False);

        // The same frames are repeated eight times, one animation for each direction, so the way
        // the figure faces does not matter here.
        static AtlasFrameAnimationGroup Group(string name, AnimationWrapMode wrapMode, int count)
        {
            var texture = new Texture(name, new Picture(1, 1, new byte[4]));
            int[] frames = [.. Enumerable.Range(0, count)];
            var atlas = new Atlas(
                name, [.. frames.Select(i => new AtlasSprite($"{i}", texture, new(0, 0, 1, 1), default, default, default, 1))]);
            return new()
            {
                Name = name,
                WrapMode = wrapMode,
                Animations = [.. Enumerable.Repeat(new AtlasFrameAnimation { Atlas = atlas }, 8)],
                EventFrames = frames,
                EventNames = [.. frames.Select(i => $"{name}{i}")],
            };
        }
    }

    [Test]
    public void AFigureIsSeenBeforeAllOfALongThingThatItPasses()
    {
        var table = Show(CreateItem(Table), x: 4, z: 0);
        var figure = new SceneObject("figure").Add<CharacterDisplayObject>();
        figure.SetScene(Field);
        // The table has one depth for its whole length, so a single comparison would prove little.
        // The figure is tried at 15 places from 0.25 to 3.75, on the near side at z -0.5 and on
        // the far side at z 1.5.
        for (float x = 0.25f; x < 4; x += 0.25f)
        {
            figure.SetPosition(new Vector3F(x, 0, -0.5f));
            Assert.That(figure.GetDepth(), Is.LessThan(table.Transform.Position.Z), $"before it at {x}");
            figure.SetPosition(new Vector3F(x, 0, 1.5f));
            Assert.That(figure.GetDepth(), Is.GreaterThan(table.Transform.Position.Z), $"behind it at {x}");
        }
    }

    [Test]
    public void AMonsterWithoutRoomForAStepRests()
    {
        var monster = new SceneObject("monster").Add<TileObjectMonsterAdvancedDisplayObject>();
        monster.Bounds = new Vector3(0.5f, 0, 0.5f);
        // Steps alone do not start the monster: its state stays None until one is set.
        Step(3);
        Assert.That(monster.State, Is.EqualTo(MonsterState.None));
        monster.ChangeState(MonsterState.Walk);
        // The bounds leave no room for a step, so the wish to walk ends in Idle and the monster
        // has not moved.
        Assert.That((monster.State, monster.Transform.LocalPosition), Is.EqualTo((MonsterState.Idle, Vector3.Zero)));
    }

    [Test]
    public void AFeedSpriteNeedsItsEnclosureAndTheView()
    {
        var sprite = new SceneObject("feed").Add<MonsterSpriteFeedDisplayObject>();
        // The item is asked for first: with empty data this message comes although the view proxy
        // is missing, too. With an item given, the missing proxy is what stops the call.
        Assert.That(() => sprite.SetCustomData([]), Throws.Exception.With.Message.Contains(", wrong custom data, no item!"));
        Assert.That(
            () => sprite.SetCustomData(new() { { "item", CreateItem(Table) } }), Throws.Exception.With.Message.Contains("no view proxy!"));
    }
}
