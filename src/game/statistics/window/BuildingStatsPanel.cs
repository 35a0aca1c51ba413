using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Statistics;

/// <summary>Shows what one building achieves, or the rank that opens it.</summary>
public sealed class BuildingStatsPanel : View
{
    private readonly BuildingCard card;
    private readonly BuildingLook look;
    private readonly Label[] figures;
    private readonly string[] units;

    internal BuildingStatsPanel(Building building, BuildingCard card)
    {
        this.card = card;
        look = BuildingLook.Of(building.Group);
        BuildingType = building.Group;
        Type = BuildingUIData.Of(building);
        PanelLine[] lines = [Type.First, Type.Second, Type.Third];
        figures = [.. lines.Select(line => card.AddFigure(Localization.GetTranslation(line.Label)))];
        units = [.. lines.Select(static line =>
            line.Units == "" ? "" : Localization.GetTranslation(line.Units))];
        card.Title = look.Title;
    }

    public UpgradeGroups BuildingType { get; }

    public BuildingUIData Type { get; }

    /// <summary>The player wants to do something about its warning.</summary>
    public Event AlarmTapped => card.Alarm.Clicked;

    /// <summary>Which building its warning tells the player to improve; none if it only says that this one is full.</summary>
    public Building? Remedy
    {
        get;
        set
        {
            field = value;
            var isHere = value?.Group == BuildingType;
            card.AlarmIcon = value == null || isHere ? Icons.Warning : value.Look.Icon;
            card.AlarmText = value == null ? Localization.GetTranslation("statpanel_full_only")
                : isHere ? Localization.GetTranslation("statpanel_full")
                : Localization.GetTranslation("statpanel_full_first", value.Look.Title);
        }
    }

    /// <summary>The rank that opens it.</summary>
    public int UnlockRank
    {
        set => card.Rank = StringHelper.Fill(Localization.Capitalise(Localization.GetTranslation("prestige_rank")), value);
    }

    /// <summary>The mine that opens it, once the player has that rank.</summary>
    public BuildingModel? MineForSale
    {
        set => card.Needs = value?.ListNeeds() ?? [];
    }

    public void SetValues(BuildingStatsData data)
    {
        figures[0].Text = Write(StringHelper.ToIdleFormat(data.FirstField), units[0]);
        figures[1].Text = Write(StringHelper.ToIdleFormat(data.SecondField), units[1]);
        figures[2].Text = Write(StringHelper.Fill("{0}", data.ThirdField), units[2]);
        card.Progressbar.Value = data.TierProgressValue;
        card.Tier = WriteTier(data.TierLevel);
        card.Picture = look.PictureOf(data.TierLevel);
    }

    public void Activate() => card.IsLocked = false;

    public void Deactivate()
    {
        card.IsLocked = true;
        card.Progressbar.Value = 0;
        card.Tier = "";
    }

    public void ActivateAlert() => card.HasAlarm = true;

    public void DeactivateAlert() => card.HasAlarm = false;

    private static string Write(string figure, string units) => $"{figure} {units}".TrimEnd();

    private static string WriteTier(int tier) =>
        Localization.GetTranslation("upgrade_build_stage_bar", tier);
}
