using Contexts.Injection;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>Shows the model that belongs to the tier of a building, and changes it when the next one is bought.</summary>
public sealed class VisualUpgradeByTiers : Growth
{
    [Inject]
    public TiersModel TiersModel { get; set; } = null!;

    [Inject]
    public Prospects Prospects { get; set; } = null!;

    public required BuildingAssetsPack AssetsPack { get; init; }

    protected override int LastLevel => AssetsPack.IndexFor(TiersModel.PeekTier(Group));

    protected override ISkinPackAsset Asset => AssetsPack;

    protected override void InitHandler()
    {
        ShowTierOf(Group);
        Follow(TiersModel.OnTierLevelChange, ShowTierOf);
    }

    /// <summary>A tier brings no coins itself. The first upgrade that does is named, or else what nobody could buy before.</summary>
    protected override string? FindPromise()
    {
        var offers = Prospects.Steps.FindAll(step => step.Tip.Building.Group == Group);
        var next = offers.Where(static step => step.Tip.Gain > 0).MaxBy(static step => step.Tip.Gain / step.Price)
            ?? offers.Find(step => step.Tip.Unit!.StartTier() + 1 == TiersModel.GetTierLevel(Group));
        return next?.Tip is { Unit: { } unit, Gain: var gain }
            ? Localization.GetTranslation("upgrade_then", $"{UpgradeNames.Of(unit)} {AbilityText.OfIncome(gain)}".TrimEnd())
            : null;
    }

    private void ShowTierOf(UpgradeGroups group)
    {
        if (group == Group)
        {
            Show(AssetsPack.IndexFor(TiersModel.GetTierLevel(group)));
        }
    }
}
