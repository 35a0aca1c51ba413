namespace Shaftwell.Attic;

/// <summary>The ads among which the kit chooses, in the server's order.</summary>
public sealed record CPCampaign(int CappingDuration, string CampaignRetrievalDate, IReadOnlyList<CPAd> Ads);
