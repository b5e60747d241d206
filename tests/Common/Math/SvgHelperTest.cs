using Common.Utility;
using Element = Common.Utility.SvgHelper.SvgPathElement;
using PathType = Common.Utility.SvgHelper.PathType;

namespace Common.Tests;

public sealed class SvgHelperTest
{
    [Test, SetCulture("de-DE")]
    public void OutlineIsReadInEveryCountry() => Assert.That(
        SvgHelper.ParsePath("M10-5 h10.5 v 5 h-10 z"),
        Is.EqualTo(new Element[]
        {
            new(PathType.MoveTo, false) { X = 10, Y = -5 },
            new(PathType.Horizontal, true) { X = 10.5f },
            new(PathType.Vertical, true) { Y = 5 },
            new(PathType.Horizontal, true) { X = -10 },
            new(PathType.Closepath, true),
        }));

    [Test]
    public void OnlyMovesRepeat() => Assert.That(
        SvgHelper.ParsePath(" m 1 2 3 4 L 1 2 3 4"),
        Is.EqualTo(new Element[]
        {
            default,
            new(PathType.MoveTo, true) { X = 1, Y = 2 },
            new(PathType.Line, true) { X = 3, Y = 4 },
            new(PathType.Line, false) { X = 1, Y = 2 },
        }));

    [Test]
    public void CurvesKeepTheirControlPoints() => Assert.That(
        SvgHelper.ParsePath("C1 2 3 4 5 6A 5 6 30 1 0 7 8"),
        Is.EqualTo(new Element[]
        {
            new(PathType.CurveTo, false) { X1 = 1, Y1 = 2, X2 = 3, Y2 = 4, X = 5, Y = 6 },
            new(PathType.EllipticalArch, false)
            {
                RX = 5, RY = 6, XAxisRotation = 30, LargeArchFlag = true, SweepFlag = "0", X = 7, Y = 8,
            },
        }));

    [Test]
    public void IncompletePathsFail()
    {
        Assert.That(() => SvgHelper.ParsePath("M 1 2 3"), Throws.TypeOf<ArgumentOutOfRangeException>());
        Assert.That(() => SvgHelper.ParsePath("h - 5"), Throws.TypeOf<FormatException>());
    }
}
