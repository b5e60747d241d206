/*
 * Checks prices, rewards and offers on small worlds whose definitions are written inline as JSON.
 * Charges give fees, which CheckBalance adds up into invoices and holds against the stocks;
 * OfferProxy creates offer items and announces them in a notification; categories collect the
 * offers of a shop.
 */
namespace Vorn.Model.Tests;

public class OfferTest
{
    /// <summary>
    /// The first case is 7 * 3 * 0.5 = 10.5, which becomes 11, and the formula gives 5 * 3 * 2 =
    /// 30. A formula that can't be worked out costs 0, but one that grows without end costs
    /// int.MaxValue.
    /// </summary>
    [TestCase("""{"i":1,"P31":7}""", 3, 0.5f, 11, TestName = "Rounded up")]
    [TestCase("""{"i":1,"P31":5,"P196":"amount*count*2"}""", 3, 1f, 30, TestName = "A formula")]
    [TestCase("""{"i":1,"P31":5,"P196":"COUNT*5"}""", 3, 1f, 0, TestName = "Names are exact")]
    [TestCase("""{"i":1,"P196":"(("}""", 3, 1f, 0, TestName = "A broken formula costs nothing")]
    [TestCase("""{"i":1,"P196":"count + '"}""", 1, 1f, 0, TestName = "So does an unfinished text")]
    [TestCase("""{"i":1,"P196":"1e30 | count"}""", 1, 1f, 0, TestName = "So does a number without bits")]
    [TestCase("""{"i":1,"P31":9000000000}""", 1, 1f, int.MaxValue, TestName = "Beyond all bounds")]
    [TestCase("""{"i":1,"P196":"pow(10, 999)"}""", 1, 1f, int.MaxValue, TestName = "An endless price is no free gift")]
    public void FeesAreComputed(string charge, int count, float share, long expected)
    {
        var definition = new TestWorld((9, $"[{charge}]")).Content.Charges[1]!;
        Assert.That(definition.GetFeeAmount((ushort)count, share), Is.EqualTo(expected));
    }

    /// <summary>
    /// Here 10 * 0.25 = 2.5 becomes 3. A float can't hold 16777217, so 16777216 comes out, and an
    /// endless factor gives 0, unlike an endless price.
    /// </summary>
    [TestCase(10, 0.25f, 3)]
    [TestCase(10, 0f, 0)]
    [TestCase(16777217, 1f, 16777216)]
    [TestCase(1, float.PositiveInfinity, 0)]
    public void RewardsAreScaled(int amount, float factor, long expected) =>
        Assert.That(new RewardDefinition { GainAmount = amount }.GetTotalAmount(factor), Is.EqualTo(expected));

    [Test]
    public void InvoicesAddUpWhatIsPaidWithTheSameThing()
    {
        var world = new TestWorld(
            (3, """[{"i":1},{"i":2}]"""),
            (9, """[{"i":10,"P30":1,"P31":4},{"i":11,"P30":2,"P31":1,"P180":true},{"i":12,"P30":1,"P31":3,"P180":true}]"""),
            (14, """[{"i":20,"P16":[10,11,12]},{"i":21,"P16":[10]}]"""));
        world.Items.Resources.IncreaseStock(world.Content.Resources[1]!, 14);
        var offer = ItemManager.CreateMemory<OfferItem>(world.Content.Offers[20]!)!;
        // Count and share are not set yet, and without them the balance can't be checked.
        Assert.That(() => ChargeDefinition.CheckBalance(offer, world.Items), Throws.ArgumentException);

        (offer.OfferCount, offer.OfferShare) = (2, 1);
        // Charges 10 and 12 are both paid with resource 1: (4 + 3) * 2 = 14, which the stock of 14
        // just covers. Resource 2 needs 2 and has none.
        var invoices = ChargeDefinition.CheckBalance(offer, world.Items);

        Assert.That(
            invoices.Select(invoice => (invoice.FeeDefinition.Id, invoice.TotalFeeAmount, invoice.IsDeficiency, invoice.IsPublic)),
            Is.EqualTo([(1, 14, false, true), (2, 2, true, false)]));
    }

    [Test]
    public void OnlyOffersWithAKnownStateAreAnnounced()
    {
        var world = new TestWorld((14, """[{"i":1},{"i":2},{"i":3}]"""));
        var proxy = world.Connect(new OfferProxy());
        var offers = proxy.CreateOffers(
            world.Content.Offers.Entries,
            null,
            offer => offer.State = offer.DefinitionId == 2 ? OfferState.Unknown : OfferState.OK,
            this);

        Assert.That(offers.Select(offer => offer.DefinitionId), Is.EqualTo([1, 3]));
        var sent = (OfferCreatedNotification)world.TakeSent().Single();
        Assert.That(sent.OfferItems, Is.EqualTo(offers));
        Assert.That(sent.Owner, Is.SameAs(this));

        // Without a callback the state stays Unknown. The item is still returned, but the
        // notification goes out with an empty list.
        Assert.That(proxy.CreateOffer(world.Content.Offers[1]!, null, null, 0).State, Is.EqualTo(OfferState.Unknown));
        Assert.That(((OfferCreatedNotification)world.TakeSent().Single()).OfferItems, Is.Empty);
    }

    [Test]
    public void ACategoryShowsItsOwnOffersAndThoseOneLevelBelow()
    {
        var world = new TestWorld(
            (7, """[{"i":1,"P144":[2]},{"i":2,"P144":[3]},{"i":3}]"""),
            (10, """[{"i":5,"P113":0}]"""),
            (13, """[{"i":10}]"""),
            (14, """[{"i":20,"P14":[10],"P46":[2],"P15":[5]},{"i":21,"P14":[10],"P46":[3]}]"""));
        var shop = world.Content.Inherences[10]!;
        var categories = world.Content.Categories;

        // The categories form the chain 1, 2, 3. Offer 21 sits in category 3, two levels below 1,
        // and so is missing here; seen from 2 it counts.
        Assert.That(
            categories[1]!.GetOffersRecursively(shop).Select(pair => (pair.Key.Id, pair.Value.Count())),
            Is.EqualTo([(1, 0), (2, 1)]));
        Assert.That(categories[1]!.HasAnyOffer(shop, world.Items), Is.False, "its one offer has an open requirement");
        Assert.That(categories[2]!.HasAnyOffer(shop, world.Items), Is.True);
        Assert.That(categories.Entries.Select(category => category.HasParent()), Is.EqualTo([false, true, true]));
    }
}
