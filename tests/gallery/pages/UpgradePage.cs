using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using Shaftwell.Upgrades;
using static Gallery.Phrases;

namespace Gallery;

/// <summary>The window of a building with whatever a row can say, without a game behind it.</summary>
public sealed class UpgradePage : Element
{
    public UpgradePage()
    {
        Anchor = Anchor.Fill;
        var managers = new ManagerPlaces();
        managers.Places.ForEach(static place => (place.IsOpen, place.FreeText) = (true, Say("Manager")));
        managers.Places[0].Who = new Sprite("manager_avatar", "rosa");
        managers.Places[0].Tone = Tones.Purple;
        managers.Places[0].PersonName = "Rosa";
        managers.Places[0].Skill = Icons.Speed;
        managers.Places[0].Effect = "× 1.3";

        var advised = CreateRow("Melting speed", Icons.Speed, 37, "2.4K", "+120", 12.5e3);
        (advised.Button.Reason, advised.Button.Joy) = (new("+1.2K/min", Icons.Coin), Feast.Huge);
        advised.IsAdvised = true;
        var extra = CreateRow("Ore store", Icons.Capacity, 21, "800", "+60", 8.4e3);
        (extra.Button.Reason, extra.Button.Joy) = (new("+400/min", Icons.Coin), Feast.Small);
        var tooDear = CreateRow("Melting speed", Icons.Speed, 12, "100 %", "+2 %", 1.96e6, coins: 1e6);
        (tooDear.Button.Reason, tooDear.Button.Joy) = (new("+870/min", Icons.Coin), Feast.Small);
        tooDear.Wait = Icons.InText(Icons.Clock) + " ~12m";
        var finished = CreateRow("Loading time", Icons.LoadTime, 50, "0.8 s");
        finished.Finish(Say("Max"));
        var locked = new UpgradeRow
        {
            Title = Say("Overdrive"), Icon = Icons.Power, State = RowState.Locked, Description = Say("Comes with tier 3"),
        };
        locked.Refuse("");

        Add(new ShadingUI());
        Add(new WindowFrame(hasTabs: true)
        {
            Title = Say("Refinery"),
            Tabs =
            {
                new TabToggleResizeable { Icon = Icons.GoldBar, Text = Say("Gold"), IsChosen = true },
                new TabToggleResizeable { Icon = Icons.Diamond, Text = "Diamond" },
                new TabToggleResizeable { Icon = Icons.Ruby, Text = "Ruby" },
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
                    Tier = Say("Tier") + " 2",
                    Progressbar = { Value = 0.66f, Text = "120 / 180" },
                },
                new PaperList
                {
                    Share = 1,
                    Content =
                    {
                        advised, extra, CreateRow("Loading time", Icons.LoadTime, 3, "1.2 s", "−0.1 s", 640), tooDear, finished,
                        locked,
                    },
                },
                managers,
            },
        });
    }

    private static UpgradeRow CreateRow(
        string name, Sprite icon, int level, string now, string next = "", double price = 0, double coins = 1e5)
    {
        var row = new UpgradeRow
        {
            Title = Say(name), Icon = icon, Level = $"{level}/50", Note = next, Progressbar = { Value = level / 50f, Text = now },
        };
        row.ShowPrice(price, coins);
        return row;
    }
}
