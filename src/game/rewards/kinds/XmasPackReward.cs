using Shaftwell.Scene;

namespace Shaftwell.Rewards;

/// <summary>The site's Christmas look, for good.</summary>
public sealed class XmasPackReward() : RewardUnit<SkinPackName>(1, SkinPackName.Christmas);
