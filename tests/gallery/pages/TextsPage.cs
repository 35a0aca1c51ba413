using System.Numerics;
using Engine.Canvas;
using Shaftwell.Hud;
using Shaftwell.Ui;
using Shaftwell.Upgrades;

namespace Gallery;

/// <summary>The texts of one language in their typical places: on signs, buttons and rows, and in sentences.</summary>
internal sealed class TextsPage : Column
{
    private static readonly Vector2 ButtonSize = new(310, 108);

    public TextsPage()
    {
        Width = 1000;
        Spacing = 14;
        Add(new Row
        {
            Along = Placing.Middle,
            Content = { new TitleSign { Text = Say("emerald_warehouse_sign") } },
        });
        Add(Doors());
        Add(Line(
            Button("Assign_manager_buttion_2", Tones.Blue),
            Button("Upgrade_manager_button", Tones.Green),
            Button("mine_buy_button", Tones.Yellow)));
        Add(Upgrade("gold_refinery_skill_{0}_3", "description", Icons.Dumper));
        Add(Upgrade("gold_mine_skill_{0}_4", "descriprion", Icons.Speed));
        Add(Upgrade("exchange_skill_{0}_6", "descriprion", Icons.Coins, isFinished: true));
        Add(LockedVehicle());
        Add(Mission("upgrade_building", Say("upgrade_build_diamondwarehouse_title")));
        Add(Mission("speed_up_vehicles"));
        Add(Mission("managers_of_level", 4));
        Add(Skill());
        Add(Sentence("Auto_Assign_description_1"));
        Add(Sentence("VIPUpgrades/booster_gold_description", " 100%"));
    }

    private static string Say(string key, params ReadOnlySpan<object?> values) =>
        Localization.GetTranslation(key, values);

    private static Row Line(params Element[] parts)
    {
        var row = new Row { Spacing = 30, Along = Placing.Middle };
        Array.ForEach(parts, row.Add);
        return row;
    }

    private static HudBar Doors()
    {
        var bar = new HudBar();
        var doors = new (string Key, Sprite Icon)[]
        {
            ("shop_title", Icons.Shop),
            ("staff_title", Icons.Manager),
            ("daily_bonus_hud", Icons.Calendar),
            ("statpanel_title", Icons.Statistics),
            ("boosters_title", Icons.Rocket),
        };

        foreach (var (key, icon) in doors)
        {
            var door = new HudBarButton(icon, key);
            bar.Add(door);
            door.Arrive();
        }

        return bar;
    }

    private static CandyButton Button(string key, Tone tone) =>
        new() { Text = Say(key), Tone = tone, Size = ButtonSize };

    private static UpgradeRow Upgrade(string key, string description, Sprite icon, bool isFinished = false)
    {
        var row = new UpgradeRow
        {
            Icon = icon,
            Title = Say("UpgradeDescription/upgrade_" + string.Format(key, "tittle")),
            Level = "12/30",
            Note = Say("UpgradeDescription/upgrade_" + string.Format(key, description), 0.075),
        };
        row.Progressbar.Value = 0.4f;

        if (isFinished)
        {
            row.Finish(Say("upgrade_build_nexttier_buttion"));
        }
        else
        {
            row.ShowPrice(1250);
        }

        return row;
    }

    private static UpgradeRow LockedVehicle()
    {
        var row = new UpgradeRow
        {
            Icon = Icons.Lorry,
            Title = Say("UpgradeDescription/gold_warehouse_not_bought_lorry_title_1"),
            Description = Say("UpgradeDescription/gold_warehouse_lorry_unlock_condition_1", 2),
        };
        row.Refuse(Say("upgrade_build_lock_buttion"));
        return row;
    }

    private static Card Mission(string key, object? value = null) => new()
    {
        Padding = new Edges(22, 8, 22, 15),
        Content =
        {
            new Label(Say("PRESTIGE_MISSIONS/" + key, value))
            {
                Style = Letters.Name, Width = 526, Align = Placing.Start,
            },
            new ProgressbarSliced { Value = 0.4f, Text = "12/30", Share = 1 },
        },
    };

    private static Card Skill() => new()
    {
        Padding = new Edges(22, 8, 22, 15),
        Content =
        {
            new Portrait { Who = new Sprite("manager_avatar", "kira"), Size = new Vector2(90) },
            new Label(Say("ManagerName/managername_11")) { Style = Letters.Name },
            new Label(Say("ManagerSkills/managerskill_11")) { Style = Letters.Sentence, Share = 1 },
        },
    };

    private static Label Sentence(string key, string end = "") =>
        new(Say(key) + end) { Style = Letters.Sentence, IsSentence = true };
}
