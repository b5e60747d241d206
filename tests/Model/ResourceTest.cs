/*
 * Checks how stocks of resources are raised, lowered and read through the world's resource
 * manager. Changes go through IncreaseStock and DecreaseStock, which keep the limits P187 and P188
 * and the running totals on the item. GetStock also answers for resources that are computed from
 * two others.
 */
namespace Vorn.Model.Tests;

public class ResourceTest
{
    /// <summary>
    /// 90 plus 20 stops at 100, and only the 10 that fitted count as increase. 30 minus 100 stops
    /// at -50, yet only the 30 really held count as decrease.
    /// </summary>
    [TestCase(90, 20, 100, 100, 10, TestName = "Up to the limit")]
    [TestCase(30, -100, -50, 30, 0, TestName = "Overdrawn down to the limit")]
    [TestCase(30, -10, 20, 30, 0, TestName = "Taken from the stock")]
    public void StocksKeepTheirLimits(int stock, int change, int expected, int peak, int increased)
    {
        var world = new TestWorld((3, """[{"i":1,"P187":100,"P188":-50}]"""));
        var coins = world.Content.Resources[1]!;
        var item = world.Items.Resources.IncreaseStock(coins, stock);
        if (change > 0)
            world.Items.Resources.IncreaseStock(coins, change);
        else
            world.Items.Resources.DecreaseStock(coins, -change);

        Assert.That(
            (item.StockAmount, item.StockPeakAmount, item.StockTotalIncreasedAmount, item.StockTotalDecreasedAmount),
            Is.EqualTo((expected, peak, stock + increased, Math.Min(stock, Math.Max(0, -change)))));
    }

    [Test]
    public void ANewResourceIsOneItemEvenBeforeTheCommit()
    {
        var world = new TestWorld((3, """[{"i":1}]"""));
        var coins = world.Content.Resources[1]!;
        world.Items.Resources.IncreaseStock(coins, 10);
        world.Items.Resources.IncreaseStock(coins, 5);

        // A second item of the same definition joins while the first 15 are uncommitted. The
        // commit must leave one item holding 15 + 2 = 17.
        var loaded = new ResourceItem { Id = 77, DefinitionId = 1, StockAmount = 2 };
        loaded.SetManager(world.Items);
        world.Player.Commit();

        Assert.That(world.Items.Resources.GetStock(1), Is.EqualTo(17));
        Assert.That(world.Items.Roots.GetSnapshot(), Has.Length.EqualTo(1));
        Assert.That(() => world.Items.Resources.IncreaseStock(coins, -1), Throws.ArgumentException);
    }

    [Test]
    public void RatiosFollowTheirTwoResources()
    {
        // Resource 3 is the percentage of 1 to 2. With nothing of 2 it gives 100 instead of
        // dividing by zero, and 1 of 3 is cut to 33.
        var world = new TestWorld((3, """[{"i":1},{"i":2},{"i":3,"P95":1,"P96":2}]"""));
        var resources = world.Items.Resources;
        resources.IncreaseStock(world.Content.Resources[1]!, 1);
        Assert.That(resources.GetStock(3), Is.EqualTo(100));

        resources.IncreaseStock(world.Content.Resources[2]!, 3);
        Assert.That(resources.GetStock(3), Is.EqualTo(33));
    }
}
