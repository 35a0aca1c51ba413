using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Upgrades;

/// <summary>Sells one vehicle of a warehouse, and then its size.</summary>
public sealed class UiWarehouseUpgradesSlot(UpgradeRow row) : View
{
    public WarehouseUpgradeSlot Data { get; private set; } = null!;

    public Element UpgradeButton => row.Button;

    public bool IsGobjectEnabled
    {
        set => row.Active = value;
    }

    public bool CanBeUpgraded => Data is { IsUnlocked: true, CanBuy: true };

    /// <summary>The player has tapped a vehicle that is still locked.</summary>
    public Event Refused { get; } = new();

    public double GetPrice => Data.ActiveUnit.UpgradeCost;

    private string Vehicle => VehicleLook.Of(Data.VehicleType).Word;

    private Building Warehouse => Building.Of(Data.UpgradeGroup);

    /// <summary>What the vehicle carries, or will as soon as it is bought.</summary>
    private string Capacity => StringHelper.ToIdleFormat(Math.Round(Data.UnitModelCapacityAndLevel.Ability, 2));

    /// <summary>Says what it sells, before it joins the window.</summary>
    public void Refresh(WarehouseUpgradeSlot data) => Data = data;

    protected override void Wake()
    {
        Follow(Data.OnUpdate, _ => OnModelUpdate());
        row.Add(new Button(OnRowClick));
        OnModelUpdate();
        row.Progressbar.Complete();
    }

    private void OnModelUpdate()
    {
        (row.Title, row.Icon) = (UpgradeNames.Of(Data.ActiveUnit), UpgradeIcons.Of(Data.ActiveUnit));
        RefreshButtonState();
        BuildText();
    }

    private void BuildText()
    {
        if (Data.IsAmountPurchased)
        {
            DescribeVehicle();
        }
        else
        {
            DescribeOffer();
        }
    }

    private void DescribeVehicle()
    {
        var size = Data.UnitModelCapacityAndLevel;
        var growth = Math.Round(size.NextAbility - size.Ability, 2);
        row.Level = WriteForAll("car_level", Data.SublevelCurrent, Data.SublevelMax);
        row.Progressbar.Value = (float)Data.SublevelCurrent / Data.SublevelMax;
        row.Progressbar.Text = UpgradeNames.OfLoad(Warehouse, size.Ability);
        row.Note = growth > 0 ? WriteForAll("bought_car_next_level_info", StringHelper.ToIdleFormat(growth)) : "";
    }

    private void DescribeOffer()
    {
        row.Description = Data.IsUnlocked
            ? Write($"not_bought_{Vehicle}_next_level_info", Capacity)
            : Write($"{Vehicle}_unlock_condition", Data.Index - Data.UnitModelVehiclesCount.Level);
    }

    private void RefreshButtonState()
    {
        if (!Data.IsUnlocked)
        {
            row.Refuse(Localization.GetTranslation("upgrade_build_lock_buttion"));
        }
        else if (Data.IsReachedMaxLevel)
        {
            row.Finish(Localization.GetTranslation("upgrade_build_max_buttion"));
        }
        else
        {
            row.Sell(Data.ActiveUnit, isNew: !Data.IsAmountPurchased);
        }
    }

    /// <summary>The row of a vehicle that is still locked says itself what comes first.</summary>
    private void OnRowClick()
    {
        if (row.State == RowState.Locked)
        {
            row.Shake();
            Refused.Raise();
        }
    }

    /// <summary>A text that all vehicles of the warehouse share.</summary>
    private string WriteForAll(string text, params ReadOnlySpan<object?> values) =>
        Localization.GetTranslation($"UpgradeDescription/{Warehouse.Name}_{text}", values);

    /// <summary>A text for this kind of vehicle.</summary>
    private string Write(string text, params ReadOnlySpan<object?> values) =>
        Localization.GetTranslation(UpgradeNames.KeyOfVehicle(Warehouse, text), values);
}
