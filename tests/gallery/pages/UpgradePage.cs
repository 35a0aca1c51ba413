using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using Shaftwell.Upgrades;
using static Shaftwell.Ui.Localization;

namespace Gallery;

/// <summary>The window of a building with whatever a row can say, without a game behind it.</summary>
public sealed class UpgradePage : Element
{
    public UpgradePage()
    {
        Anchor = Anchor.Fill;
        var managers = new ManagerPlaces();
        managers.Places.ForEach(static place => (place.IsOpen, place.FreeText) = (true, GetTranslation("manager_place_free")));
        managers.Places[0].Who = new Sprite("manager_avatar", "rosa");
        managers.Places[0].Tone = Tones.Purple;
        managers.Places[0].PersonName = "Rosa";
        managers.Places[0].Skill = Icons.Speed;
        managers.Places[0].Effect = "× 1.3";

        var advised = CreateRow(1, Icons.Speed, 37, "2.4K", "+120", 12.5e3);
        (advised.Button.Reason, advised.Button.Joy) = (new("+1.2K/min", Icons.Coin), Feast.Huge);
        advised.IsAdvised = true;
        var extra = CreateRow(4, Icons.Capacity, 21, "800", "+60", 8.4e3);
        (extra.Button.Reason, extra.Button.Joy) = (new("+400/min", Icons.Coin), Feast.Small);
        var tooDear = CreateRow(1, Icons.Speed, 12, "100 %", "+2 %", 1.96e6, coins: 1e6);
        (tooDear.Button.Reason, tooDear.Button.Joy) = (new("+870/min", Icons.Coin), Feast.Small);
        tooDear.Wait = Icons.InText(Icons.Clock) + " ~12m";
        var finished = CreateRow(2, Icons.LoadTime, 50, "0.8 s");
        finished.Finish(GetTranslation("upgrade_build_max_buttion"));
        var locked = new UpgradeRow
        {
            Title = GetTranslation("UpgradeDescription/gold_warehouse_not_bought_lorry_title_1"),
            Icon = Icons.Lorry,
            Description = GetTranslation("UpgradeDescription/gold_warehouse_lorry_unlock_condition_1", 2),
        };
        locked.Refuse("");

        Add(new ShadingUI());
        Add(new WindowFrame(hasTabs: true)
        {
            Title = GetTranslation("upgrade_build_goldrefinery_title"),
            Tabs =
            {
                new TabToggleResizeable { Icon = Icons.GoldBar, Text = GetTranslation("statpanel_gold"), IsChosen = true },
                new TabToggleResizeable { Icon = Icons.Diamond, Text = GetTranslation("statpanel_diamonds") },
                new TabToggleResizeable { Icon = Icons.Ruby, Text = GetTranslation("statpanel_rubies") },
            },
            Anchor = Anchor.Bottom,
            Offset = new Vector2(0, 36),
            Height = 1614,
            Content =
            {
                new TierHead
                {
                    Picture = new Sprite("pictures", "refinery-2"),
                    NextPicture = new Sprite("pictures", "refinery-3"),
                    Tier = GetTranslation("upgrade_build_tier_text", 2),
                    Progressbar = { Value = 0.66f, Text = "120 / 180" },
                },
                new RowList
                {
                    Share = 1,
                    Content =
                    {
                        advised, extra, CreateRow(2, Icons.LoadTime, 3, "1.2 s", "−0.1 s", 640), tooDear, finished,
                        locked,
                    },
                },
                managers,
            },
        });
    }

    /// <param name="skill">The upgrade's number among those of the refinery.</param>
    private static UpgradeRow CreateRow(
        int skill, Sprite icon, int level, string now, string next = "", double price = 0, double coins = 1e5)
    {
        var row = new UpgradeRow
        {
            Title = GetTranslation($"UpgradeDescription/upgrade_gold_refinery_skill_tittle_{skill}"),
            Icon = icon,
            Level = $"{level}/50",
            Note = next,
            Progressbar = { Value = level / 50f, Text = now },
        };
        row.ShowPrice(price);
        row.Button.Saved = Math.Min(1, coins / price);
        return row;
    }
}
