/*
 * Appends the JSON text of transactions to a fresh TransactionManager under a name and checks
 * which entries GetEntries gives back, with what items and text.
 */
namespace Vorn.Model.Tests;

public class TransactionTest
{
    [Test]
    public void EntriesKeepTheirOwnText()
    {
        var transactions = new TransactionManager();
        transactions.Append("support", """[{"td":5,"ta":2,"ti":17,"P27":3}, {"td":6,"ta":1,"ti":0}]""", 9);

        var transaction = transactions.GetEntries("support").Single();
        Assert.That(transaction.TransactionId, Is.EqualTo(9));
        // The items take td, ti and ta in that order, and each keeps its own JSON object word for
        // word, P27 included.
        Assert.That(transaction.Items, Is.EqualTo(
        [
            new TransactionItem(5, 17, 2, """{"td":5,"ta":2,"ti":17,"P27":3}"""),
            new TransactionItem(6, 0, 1, """{"td":6,"ta":1,"ti":0}"""),
        ]));

        transactions.ClearEntries("support");
        Assert.That(transactions.GetEntries("support"), Is.Empty);
    }

    [TestCase("""[{"td":5,"ta":2}]""")]
    [TestCase("""[{"td":-1,"ta":2,"ti":0}]""")]
    [TestCase("no JSON")]
    public void AMalformedOneEndsItsSeries(string malformed)
    {
        const string Sound = """[{"td":5,"ta":2,"ti":0}]""";
        var transactions = new TransactionManager();
        transactions.Append("local", new Dictionary<long, string> { [1] = Sound, [2] = malformed, [3] = Sound });

        // Transaction 3 is sound but comes after the malformed one, so it must be missing.
        Assert.That(transactions.GetEntries("local").Select(one => one.TransactionId), Is.EqualTo([1]));
    }
}
