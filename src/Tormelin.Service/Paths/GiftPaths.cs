namespace Tormelin.Service;

/// <summary>What the content has to give away: festive days, codes and neighbours.</summary>
internal sealed class GiftPaths(Database database, Attempts attempts, Lazy<ServiceContent> content, TimeProvider clock)
{
    public ServiceAnswer Promos(Call _)
    {
        var today = DateOnly.FromDateTime(clock.GetLocalNow().DateTime);
        return ServiceAnswer.List(content.Value.Calendar.Where(days => days.Includes(today)).Select(days =>
        {
            var (first, end) = days.RunAround(today);
            // A world books a number once for ever, so each run of days has its own. News are not saved and must come at every start.
            long number = (days.Gift.Id * 100_000_000) + (first.Year * 10_000) + (first.Month * 100) + first.Day;
            var midnight = end.ToDateTime(TimeOnly.MinValue);
            long expiry = new DateTimeOffset(midnight, clock.LocalTimeZone.GetUtcOffset(midnight)).ToUnixTimeSeconds();
            return Booking(days.IsNews ? 0 : number, days.Gift, $"p{number}", (int)long.Min(expiry, int.MaxValue));
        }));
    }

    /// <summary>Once for each account: the world would not book the code again, but the game would say that it had.</summary>
    public ServiceAnswer Redeem(Call call)
    {
        string account = call.Account, code = call.Record.Text("code").ToUpperInvariant();
        var gift = attempts.Try(call.Request.Address, () => content.Value.Codes.GetValueOrDefault(code));
        return gift is not null && database.Execute("INSERT OR IGNORE INTO used_codes VALUES ($1, $2)", account, gift.Id) > 0
            ? ServiceAnswer.List([Booking(gift.Id, gift, $"s{gift.Id}", 0)])
            : ServiceAnswer.List([]);
    }

    public ServiceAnswer Friends(Call call) => ServiceAnswer.List(
        content.Value.Neighbours.Skip(call.Record.Count("off")).Take(call.Record.Count("lim")).Select(neighbour => new JsonObject
        {
            ["nw"] = "facebook",
            ["nid"] = neighbour.Name,
            ["cid"] = Secrets.ContactId(neighbour.Name),
            ["on"] = true,
            ["lv"] = neighbour.Level,
        }));

    private static JsonObject Booking(long number, Gift gift, string nonce, int expiry) =>
        new() { ["tid"] = number, ["tc"] = gift.Transaction, ["nc"] = nonce, ["ex"] = expiry };
}
