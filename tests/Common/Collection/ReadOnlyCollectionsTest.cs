/*
 * Checks the read-only unions and list views, which read through to the collections they were
 * given rather than keep their own items. The tests change a source after the view is made and
 * read the view again. Writing through a view must throw NotSupportedException.
 */
using Common.Collection;

namespace Common.Tests;

public sealed class ReadOnlyCollectionsTest
{
    [Test]
    public void AUnionIsReadAsItsPartsAreNow()
    {
        List<int> first = [], second = [2, 3];
        // The three kinds are made while the first part is empty, so the later count of 3 can only
        // come from reading the parts anew.
        ICollection<int>[] unions =
        [
            new ReadOnlyUnionEnumerable<int>(first, second), new ReadOnlyUnionCollection<int>(first, second),
            new ReadOnlyUnionList<int>(first, second),
        ];
        Assert.That(unions.Select(union => union.Count), Is.All.EqualTo(2));
        first.Add(1);
        foreach (var union in unions)
        {
            Assert.That(union, Has.Count.EqualTo(3));
            Assert.That(union.Contains(1), Is.True);
            Assert.That(union.ToList(), Is.EqualTo([1, 2, 3]));
            Assert.That(union.OrderDescending(), Is.EqualTo([3, 2, 1]));
            Assert.That(() => union.Remove(1), Throws.TypeOf<NotSupportedException>());
        }
    }

    [Test]
    public void AUnionListCountsThroughItsParts()
    {
        var union = new ReadOnlyUnionList<int>([1, 2], [], [3, 4, 5]);
        // Index 2 passes the two items of the first part and the empty part, landing on the 3 that
        // opens the last. Index 5 equals the total count and is out of range.
        Assert.That(union[2], Is.EqualTo(3));
        Assert.That(() => union[5], Throws.TypeOf<ArgumentOutOfRangeException>());
    }

    [Test]
    public void AGrowingUnionTakesFurtherParts()
    {
        var union = new UnionEnumerable<int>([1, 2], [3]);
        // Parts are appended in the order given and repeated values stay, so 1 appears twice.
        union.AddRange([4], [1]);
        Assert.That(union, Is.EqualTo([1, 2, 3, 4, 1]));
        Assert.That(() => new UnionEnumerable<int>(-1), Throws.TypeOf<ArgumentOutOfRangeException>());
    }

    [Test]
    public void AListViewFollowsItsListAndACopyDoesNot()
    {
        List<int> list = [1];
        var view = new ReadOnlyList<int>(list);
        var copy = new ReadOnlyList<int>(list, createCopy: true);
        list.Add(2);
        // GetCopy hands out a separate list; the 3 added to it never reaches the view.
        view.GetCopy().Add(3);
        Assert.That(view, Is.EqualTo([1, 2]));
        Assert.That(copy, Is.EqualTo([1]));
        // The setter is reached through the IList interface, hence the cast.
        Assert.That(() => ((IList<int>)view)[0] = 5, Throws.TypeOf<NotSupportedException>());
    }
}
