namespace Vorn.Controller;

/// <summary>How one order was drawn, for those who balance them.</summary>
public sealed class Balancing
{
    public uint Level { get; internal set; }

    /// <summary>What the lines were to add up to.</summary>
    public double TotalScore { get; internal set; }

    public double MinScore { get; internal set; }

    public double MaxScore { get; internal set; }

    /// <summary>All that could have been ordered.</summary>
    public List<MarketPlaceOfferScore> Scores { get; } = [];

    public List<MarketPlaceOfferScore> SelectedScores { get; } = [];

    public double SelectedScoresTotalScore => SelectedScores.Sum(line => line.Score);

    public RewardDefinition? Reward { get; internal set; }
}
