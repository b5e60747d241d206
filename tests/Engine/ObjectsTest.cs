using System.Numerics;

namespace Engine.Tests;

public sealed class ObjectsTest : SceneFixture
{
    [Test]
    public void WorldPlacesFollowEveryChangeAbove()
    {
        var root = new SceneObject("root");
        var arm = new SceneObject("arm", root);
        var hand = new SceneObject("hand", arm);
        hand.Transform.LocalPosition = new Vector3(1, 0, 0);
        Assert.That(hand.Transform.Position, Is.EqualTo(new Vector3(1, 0, 0)));
        root.Transform.LocalPosition = new Vector3(10, 0, 0);
        arm.Transform.LocalScale = new Vector3(2, 2, 2);
        int version = hand.Transform.Version;
        arm.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
        var mirrored = hand.Transform.Position;
        var back = hand.Transform.ToLocal(mirrored + new Vector3(0, 2, 0));
        Assert.Multiple(() =>
        {
            Assert.That(Vector3.Distance(mirrored, new Vector3(8, 0, 0)), Is.LessThan(1e-5f));
            Assert.That(Vector3.Distance(back, new Vector3(0, 1, 0)), Is.LessThan(1e-5f));
            Assert.That(hand.Transform.Version, Is.Not.EqualTo(version));
        });
    }

    [Test]
    public void ANewParentKeepsWhatIsSeenOnlyWhenAsked()
    {
        var shelf = new SceneObject("shelf");
        shelf.Transform.LocalPosition = new Vector3(5, 5, 0);
        shelf.Transform.LocalScale = new Vector3(2, 2, 1);
        var cup = new SceneObject("cup");
        cup.Transform.LocalPosition = new Vector3(7, 5, 0);
        cup.Transform.SetParent(shelf.Transform, keepWorld: true);
        Assert.That((cup.Transform.Position, cup.Transform.LocalPosition, cup.Transform.LocalScale),
            Is.EqualTo((new Vector3(7, 5, 0), new Vector3(1, 0, 0), new Vector3(0.5f, 0.5f, 1))));
        cup.Transform.SetParent(null);
        Assert.That(cup.Transform.Position, Is.EqualTo(new Vector3(1, 0, 0)));
        Assert.That(() => shelf.Transform.SetParent(shelf.Transform), Throws.InvalidOperationException);
    }

    [Test]
    public void SearchesGoItselfFirstThenDepthFirst()
    {
        var root = new SceneObject("root");
        var (left, right) = (new SceneObject("left", root), new SceneObject("right", root));
        var leaf = new SceneObject("leaf", left);
        foreach (var item in new[] { right, leaf, left, root })
            item.Add<Logger>();
        left.SetActive(false);
        Assert.Multiple(() =>
        {
            Assert.That(root.GetAllBelow<ILogger>(inactive: true).Select(l => l.Name), Is.EqualTo(["root", "left", "leaf", "right"]));
            Assert.That(root.GetAllBelow<Logger>().Select(l => l.Object.Name), Is.EqualTo(["root", "right"]));
            Assert.That(leaf.GetAbove<Logger>()!.Object, Is.SameAs(root));
            Assert.That(leaf.GetAbove<Logger>(inactive: true)!.Object, Is.SameAs(leaf));
            Assert.That(SceneObject.Find("right"), Is.SameAs(right));
            Assert.That(SceneObject.Find("leaf"), Is.Null);
            Assert.That(SceneObject.Find("root/left/leaf"), Is.SameAs(leaf));
        });
        right.Destroy();
        Assert.That((SceneObject.Find("right"), SceneObject.Find("root/right")), Is.EqualTo(((SceneObject?)null, (SceneObject?)null)));
    }
}
