using Common.Math;

namespace Vorn.Scenic;

/// <summary>A reward that is shown on the playfield.</summary>
public sealed record PlayfieldReward(Vector3F Position, string Asset, string Content);
