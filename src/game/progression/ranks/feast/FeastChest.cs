using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>The chest of a new rank. It springs up where it opens, and begs until the player taps.</summary>
internal sealed class FeastChest : Element
{
    private const double SpringSeconds = 0.4;

    private readonly Label hint = new()
    {
        Text = Localization.GetTranslation("chest_tap_open"),
        Style = Letters.Title with { Size = 96 }, Size = new Vector2(900, 120),
        Anchor = Anchor.Bottom, Pivot = new Vector2(0.5f), Offset = new Vector2(0, 300), Alpha = 0,
        Content = { new Pulse { Scale = 1.12f, SwellTime = 0.45 } },
    };

    public FeastChest()
    {
        Anchor = Anchor.Fill;
        Add(Render);
        Add(hint);
        Render.SwitchChest(ChestTypes.Prestige);
    }

    public ChestRender Render { get; } = new()
    {
        Anchor = Anchor.Bottom, Pivot = new Vector2(0.5f), Offset = ChestStage.ClosedPlace, Scale = Vector3.Zero,
    };

    /// <param name="delay">Until there is room for it.</param>
    public void Appear(double delay)
    {
        Render.Call();
        Render.AnimateScale(1).After(delay).Over(SpringSeconds).With(Ease.OutBack);
        hint.AnimateAlpha(1).After(delay).Over(SpringSeconds);
    }

    /// <summary>The player has asked for it.</summary>
    public void Answer()
    {
        Render.Rest();
        hint.AnimateAlpha(0).Over(0.15);
    }
}
