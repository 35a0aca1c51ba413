using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// A row for each thing that a building sells: its upgrades, and below them what comes with its next tier, or a warehouse's
/// vehicles.
/// </summary>
internal sealed class UpgradeList : RowList
{
    private const float PriceSwell = 1.15f;
    private const double RowDuration = 0.3;
    private const double RowDelay = 0.05;

    /// <summary>Whoever taps so soon again still means what was below his finger before.</summary>
    public const double SecondsOfHaste = 0.6;

    private static readonly Tone[] RowTones = [Tones.Sand, Tones.Sky, Tones.Leaf, Tones.Lilac];

    private readonly TierHead head;
    private readonly NextTierView nextTier;

    /// <summary>Lies over rows that have just come or moved. Whoever goes on tapping where he has shall buy nothing there that he does not mean.</summary>
    private readonly Element cover = new() { Anchor = Anchor.Fill, TakesTaps = true, Active = false };

    public UpgradeList(TierHead head, NextTierView nextTier)
    {
        (this.head, this.nextTier) = (head, nextTier);
        Add(cover);
        Add(new WayToRow(this, head));
    }

    /// <summary>The row with the arrow, if it is here.</summary>
    public UpgradeRow? Advised
    {
        get
        {
            // Others ask for this row in each frame.
            for (var i = 0; i < Content.Children.Count; i++)
            {
                if (Content.Children[i] is UpgradeRow { IsAdvised: true } row)
                {
                    return row;
                }
            }

            return null;
        }
    }

    /// <summary>How far the player has moved the list. Rows that are added below don't change that.</summary>
    public float Place
    {
        get => Distance;
        set => Distance = Math.Clamp(value, 0, Range);
    }

    private IEnumerable<UpgradeRow> Rows => Content.Children.OfType<UpgradeRow>();

    /// <summary>The row that sells a unit, if it is here.</summary>
    public UpgradeRow? Find(UnitModel unit) => Rows.FirstOrDefault(row => row.Offer == unit);

    /// <summary>Lists what a building sells in its tier, and below that what comes with the next one.</summary>
    public void ListUpgrades(UpgradeGroups building, EnvironmentModel units, TiersModel tiers)
    {
        var tier = tiers.GetTierLevel(building);
        var sold = units.GetUnitModelsByTier(building, tier, includeNextTier: true);
        Content.DestroyChildren();
        sold.ForEach(unit => AddUpgrade(unit, tier, isLocked: false));

        if (tier < TiersModel.MaxTierLevel)
        {
            var header = new UiTierHeaderSlot { TierLevelText = tier + 1 };
            var strip = new NextTierStrip(this, head, nextTier);
            header.Add(strip);
            Content.Add(header);

            foreach (var unit in units.GetUnitModelsByNextTier(building, tier + 1))
            {
                AddUpgrade(unit, tier, isLocked: true).Add(new Button(strip.Explain));
            }
        }

        ShowFromTop(new UpgradesWay(building, sold, tiers));
    }

    /// <summary>Lists a warehouse: a vehicle that brings ore and a lorry in turn.</summary>
    public void ListVehicles(
        UpgradeGroups warehouse, EnvironmentModel units, IReadOnlyDictionary<VehicleType, List<WarehouseUpgradeSlot>> slotsByType)
    {
        var kinds = slotsByType.Keys.ToList();
        List<WarehouseUpgradeSlot> slots = [.. kinds.SelectMany(kind => slotsByType[kind]).OrderBy(static slot => slot.Index)];
        Content.DestroyChildren();

        foreach (var slot in slots)
        {
            var row = new UpgradeRow { Tone = RowTones[kinds.IndexOf(slot.VehicleType)] };
            var offer = new UiWarehouseUpgradesSlot(row);
            offer.Refresh(slot);
            row.OfferFrom(offer);
            Content.Add(row);
            row.OfferChanged.Add(row.Button.Control.ChangeMeaning);
            offer.Refused.Add(() => ShowNext(slot.UnitModelVehiclesCount));
        }

        ShowFromTop(new VehiclesWay(warehouse, slots, units));
    }

    /// <summary>What a new tier sells is there at once, and springs up row by row: an empty list would look broken.</summary>
    public void BringInRows()
    {
        Cover();

        foreach (var (i, row) in Rows.Index())
        {
            row.AnimateScale(1).From(new Vector3(0.85f)).After(RowDelay * i).Over(RowDuration).With(Ease.OutBack);
        }
    }

    /// <summary>Brings the row with the arrow into sight. Without one any price will do.</summary>
    public void ShowBest()
    {
        if (Advised is { } best)
        {
            BringIntoSight(best);
        }
        else
        {
            ShowPrice();
        }
    }

    /// <summary>
    /// There may be a whole page of rows that have given all they had. Then the list goes on to the next price below them, or back to the closest one
    /// above.
    /// </summary>
    public void ShowPrice()
    {
        List<UpgradeRow> offers = [.. Rows.Where(static row => row.Offer != null)];

        if (!offers.Exists(ShowsPriceOf) && (offers.Find(IsBelow) ?? offers.LastOrDefault()) is { } next)
        {
            BringIntoSight(next);
        }

        bool IsBelow(UpgradeRow row) => Area.Of(row).Centre.Y < Area.Of(this).Centre.Y;
    }

    /// <summary>Whether the player sees all of a row's price.</summary>
    public bool ShowsPriceOf(UpgradeRow row) => Area.Of(row.Button).WayInto(Area.Of(this)) == Vector2.Zero;

    /// <summary>Answers a tap on the way to the next tier: the prices of all that is missing jump in turn.</summary>
    public void ShowWayToNextTier()
    {
        if (nextTier.WaitsForRank)
        {
            Content.GetBelow<NextTierStrip>()!.Explain();
            return;
        }

        List<UpgradeRow> missing = [.. Rows.Where(nextTier.NeedsMoreOf)];
        head.PointOut();

        foreach (var (i, row) in missing.Index())
        {
            row.Button.Jump(PriceSwell, RowDuration / 2).After(RowDelay * i);
        }

        if (missing.Count > 0)
        {
            ShowWhole(missing[0]);
        }
    }

    private void BringIntoSight(UpgradeRow row)
    {
        if (!ShowsPriceOf(row))
        {
            Cover();
            ShowWhole(row);
        }
    }

    private void Cover()
    {
        cover.Active = true;
        cover.Sequence().Wait(SecondsOfHaste).Then(() => cover.Active = false);
    }

    /// <summary>A vehicle that is still locked leads to the one that comes first.</summary>
    /// <param name="vehicles">All of its kind.</param>
    private void ShowNext(UnitModel vehicles)
    {
        if (Find(vehicles) is { } next)
        {
            ShowWhole(next);
            next.PointOut();
        }
    }

    private void ShowFromTop(TierWay way)
    {
        (Velocity, Scrolled) = (Vector2.Zero, 1);
        nextTier.Show(way);
    }

    private UpgradeRow AddUpgrade(UnitModel unit, int tier, bool isLocked)
    {
        var row = new UpgradeRow { Tone = RowTones[Content.Children.Count % RowTones.Length] };
        var slot = new UiTierUpgradeSlot(row);
        slot.Initialize(tier, unit, isLocked);
        row.OfferFrom(slot);
        Content.Add(row);
        return row;
    }
}
