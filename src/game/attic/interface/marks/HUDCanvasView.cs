using Shaftwell.Hud;
using Wicker.Toolbox;
using Wicker.Views;

namespace Shaftwell.Attic;

/// <summary>Shows marks over things of the world, coins that rise and effects by name, whoever asks for them.</summary>
public sealed class HUDCanvasView : View
{
    private const float Swing = 1.2f;
    private const float CoinsRise = 2;

    private readonly Dictionary<IComponentView, HudItemView> marks = [];

    [Inject] public HudSignal HudSignal { get; set; } = null!;
    [Inject] public HudCoinsSignal HudCoinsSignal { get; set; } = null!;
    [Inject] public FxHUDSignal FxHUDSignal { get; set; } = null!;
    [Inject] public HudCanvasOnStartSignal HudCanvasOnStartSignal { get; set; } = null!;

    /// <summary>Makes a mark.</summary>
    public required Func<HudItemView> HudItem { get; init; }

    /// <summary>Makes the coins that rise.</summary>
    public required Func<HudCoinsItem> HudCoins { get; init; }

    public TemplateReference? Effects { get; init; }

    protected override void Start()
    {
        Follow(HudSignal, ShowMark);
        Follow(HudCoinsSignal, ShowCoins);
        Follow(FxHUDSignal, ShowEffect);
        HudCanvasOnStartSignal.Dispatch();
    }

    private void ShowMark(IComponentView view, HudState state, Vector3 position)
    {
        var isKnown = marks.TryGetValue(view, out var mark);

        if (state == HudState.Destroy)
        {
            marks.Remove(view);
            mark?.Parent!.Destroy();
            return;
        }

        if (!isKnown)
        {
            marks[view] = mark = HudItem();
            Pin(mark, position);
        }

        mark!.Callback = view.OnTap;

        if (mark.Skin(state, position))
        {
            Call(mark, state);
        }
    }

    /// <summary>A mark that wants something swings without end.</summary>
    private static void Call(HudItemView mark, HudState state)
    {
        mark.StopAnimations();
        mark.Scale = Vector3.One;

        if (state != HudState.Hide)
        {
            mark.AnimateScale(Swing).Over(state == HudState.Unlocked ? 2 : 1).With(Ease.Punch).Repeat();
        }
    }

    private void ShowCoins(Vector3 position, int amount, string type)
    {
        var coins = HudCoins();
        coins.Show(type);
        var pin = Pin(coins, position);
        pin.Animate("spot", () => pin.Spot, spot => pin.Spot = spot, position + new Vector3(0, CoinsRise, 0))
            .Over(1).With(Ease.InExpo).Then(pin.Destroy);
    }

    private void ShowEffect(string label, Vector3 position)
    {
        if (Effects?.Find(label) is { } effect)
        {
            Pin((Element)effect.Skin.Create(), position);
        }
    }

    private WorldPin Pin(Element element, Vector3 position)
    {
        var pin = new WorldPin { Spot = position, Content = { element } };
        SceneObject.Add(pin);
        return pin;
    }
}
