using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Upgrades;

/// <summary>Sells one vehicle of a warehouse, and then its size.</summary>
public sealed class UiWarehouseUpgradesSlot(UpgradeRow row) : View
{
    public WarehouseUpgradeSlot? Data { get; private set; }

    public Element UpgradeButton => row.Button;

    public bool IsGobjectEnabled
    {
        set => row.Active = value;
    }

    public bool CanBeUpgraded => Data is { IsUnlocked: true, CanBuy: true };

    public double GetPrice => Data?.ActiveUnit.UpgradeCost ?? 0;

    private string Vehicle => VehicleLook.Of(Data!.VehicleType).Word;

    private Building Warehouse => Building.Of(Data!.UpgradeGroup);

    /// <summary>Says what it sells, before it joins the window.</summary>
    public void Refresh(WarehouseUpgradeSlot data) => Data = data;

    protected override void Wake()
    {
        Follow(Data!.OnUpdate, OnModelUpdate);
        row.Add(new Button(OnRowClick));
        OnModelUpdate(Data);
        row.Progressbar.Complete();
    }

    private void OnModelUpdate(WarehouseUpgradeSlot data)
    {
        (row.Title, row.Icon) = (UpgradeNames.Of(data.ActiveUnit), UpgradeIcons.Of(data.ActiveUnit));
        RefreshButtonState();
        BuildText(data);
    }

    private void BuildText(WarehouseUpgradeSlot data)
    {
        if (data.IsAmountPurchased)
        {
            DescribeVehicle(data);
        }
        else
        {
            DescribeOffer(data);
        }
    }

    private void DescribeVehicle(WarehouseUpgradeSlot data)
    {
        var size = data.UnitModelCapacityAndLevel;
        var growth = Math.Round(size.NextAbility - size.Ability, 2);
        row.Level = WriteForAll("car_level", data.SublevelCurrent, data.SublevelMax);
        row.Progressbar.Value = (float)data.SublevelCurrent / data.SublevelMax;
        row.Progressbar.Text = UpgradeNames.OfLoad(Warehouse, size.Ability);
        row.Note = growth > 0 ? WriteForAll("bought_car_next_level_info", StringHelper.ToIdleFormat(growth)) : "";
    }

    private void DescribeOffer(WarehouseUpgradeSlot data)
    {
        row.Description = data.IsUnlocked
            ? Write($"not_bought_{Vehicle}_next_level_info", Capacity(data))
            : Write($"{Vehicle}_unlock_condition", data.Index - data.UnitModelVehiclesCount.Level);
    }

    /// <summary>What the vehicle carries, or will as soon as it is bought.</summary>
    private static string Capacity(WarehouseUpgradeSlot data) =>
        StringHelper.ToIdleFormat(Math.Round(data.UnitModelCapacityAndLevel.Ability, 2));

    private void RefreshButtonState()
    {
        if (!Data!.IsUnlocked)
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
        }
    }

    /// <summary>A text that all vehicles of the warehouse share.</summary>
    private string WriteForAll(string text, params ReadOnlySpan<object?> values) =>
        Localization.GetTranslation($"UpgradeDescription/{Warehouse.Name}_{text}", values);

    /// <summary>A text for this kind of vehicle.</summary>
    private string Write(string text, params ReadOnlySpan<object?> values) =>
        Localization.GetTranslation(UpgradeNames.KeyOfVehicle(Warehouse, text), values);
}
