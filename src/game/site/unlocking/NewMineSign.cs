using Shaftwell.Cameras;
using Shaftwell.Hud;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Site;

/// <summary>
/// Marks the padlock of a mine that a new rank has brought. A flag hangs there as long as the sign does; a plate tells what
/// the mine takes and earns, while the player is being shown it.
/// </summary>
internal sealed class NewMineSign : CanvasLayer
{
    /// <summary>The name of the mine comes first. The flag hangs where that rises, so it waits until it has been read.</summary>
    private const double PlateDelay = 0.8;

    private const double PlateSeconds = 2.2;
    private const double SpringSeconds = 0.35;

    /// <summary>Seen from the padlock: its shoulder, and the ground before it.</summary>
    private static readonly Vector3 Shoulder = new(2.1f, 5.2f, 0);

    private static readonly Vector3 Ground = new(0, 0, 3);

    private readonly Action tapped;

    /// <param name="mine">The mine.</param>
    /// <param name="income">Knows what it would earn.</param>
    /// <param name="padlock">What is marked.</param>
    /// <param name="tapped">What happens when the player taps the sign.</param>
    /// <param name="isTold">Whether the player is being shown the mine, and not only finds the sign at his next visit.</param>
    public NewMineSign(BuildingModel mine, SoftCurrencyIncomeModel income, SceneObject padlock, Action tapped, bool isTold)
        : base("New Mine")
    {
        this.tapped = tapped;
        Add(new HudEntrance());
        Hang(
            new Flag { Text = Localization.GetTranslation("shop_new"), Pivot = new Vector2(0.3f, 0) },
            padlock,
            Shoulder,
            isTold ? HUDNewsView.Seconds : PlateDelay);

        if (isTold)
        {
            ShowDeal(mine, MineWorth.Of(mine, income), padlock);
        }
    }

    private void ShowDeal(BuildingModel mine, (Sprite Picture, string Text) worth, SceneObject padlock)
    {
        var plate = new Row
        {
            Pivot = new Vector2(0.5f, 1), Spacing = 24, Padding = new Edges(22, 26, 28, 12), Across = Placing.Middle,
            Box = Boxes.Plate with { Radius = 34 },
            Content =
            {
                new Chip
                {
                    IsInLayout = false, Anchor = Anchor.Top, Pivot = new Vector2(0.5f, 0.35f), Height = 66,
                    Icon = worth.Picture, Text = worth.Text, Style = Letters.Income with { Size = 44 },
                },
            },
        };

        foreach (var (picture, amount) in mine.ListNeeds())
        {
            plate.Add(new Row
            {
                Spacing = 6,
                Content =
                {
                    new Image { Sprite = picture, Size = new Vector2(60) },
                    new Label(amount) { Style = Letters.Bright with { Size = 36 } },
                },
            });
        }

        Hang(plate, padlock, Ground, PlateDelay);
        plate.Sequence().Wait(PlateDelay + PlateSeconds)
            .Then(plate.AnimateScale(0).Over(SpringSeconds).With(Ease.InBack))
            .Then(plate.Parent!.Destroy);
    }

    private void Hang(Element part, SceneObject padlock, Vector3 place, double delay)
    {
        var button = new SWUIButton();
        button.Clicked.Add(tapped);
        part.Layer = UiDetector.SignLayer;
        part.Add(button);
        part.Add(new GivesWay(SignRank.Plate));
        part.Scale = Vector3.Zero;
        part.AnimateScale(1).After(delay).Over(SpringSeconds).With(Ease.OutBack);
        Add(new WorldPin { Target = padlock, Spot = place, Content = { part } });
    }
}
