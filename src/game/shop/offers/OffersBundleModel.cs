using Contexts.Injection;
using Shaftwell.Rewards;

namespace Shaftwell.Shop;

/// <summary>Knows what offers are made of.</summary>
public sealed class OffersBundleModel
{
    [Inject]
    public RewardService RewardService { get; set; } = null!;

    public IReadOnlyList<BundleData> Bundles { get; private set; } = [];

    public void SetConfig(IEnumerable<BundlesDataRaw> document) => Bundles = [.. document.Select(ConvertBundleData)];

    public BundleData? GetBundleById(string bundleId) => Bundles.FirstOrDefault(bundle => bundle.BundleId == bundleId);

    public BundleData ConvertBundleData(BundlesDataRaw raw) => new(
        raw.Id,
        raw.BundleId,
        raw.Enable,
        Enum.TryParse<TargetPlayer>(raw.Target, ignoreCase: true, out var target) ? target : TargetPlayer.All,
        raw.Discount,
        [.. GenerateRewards(raw.Payloads)]);

    private IEnumerable<RewardUnitBase> GenerateRewards(IEnumerable<Payload> payloads)
    {
        foreach (var payload in payloads)
        {
            if (RewardService.TryGenerateReward(payload.Subtype, payload.Quantity, payload.Data, out var reward))
            {
                yield return reward;
            }
        }
    }
}
