using Shaftwell.Boosters;
using Shaftwell.Core;
using Shaftwell.Ui;
using Wicker.Services;

namespace Shaftwell.Attic;

/// <summary>
/// Shows how the sale stands, over everything else. Key 1 is as good as a film, key 2 as an upgrade. The game makes none.
/// </summary>
public sealed class BoosterSandboxService
{
    private const int InFrontOfEverything = 16000;
    private const float Height = 420;

    private readonly Label info = new()
    {
        Style = new TextStyle { Size = 30, IsHeavy = false }, Align = Placing.Start, Anchor = Anchor.TopLeft,
        Offset = new Vector2(28, -24),
    };

    private readonly Graphic plate = new()
    {
        Look = Boxes.Plate, Anchor = Anchor.AcrossTop, Height = Height, TakesTaps = false,
    };

    [Inject] public AppEventsProvider AppEvents { get; set; } = null!;
    [Inject] public AppStateModel AppState { get; set; } = null!;
    [Inject] public InitSignal InitSignal { get; set; } = null!;
    [Inject] public UpgradesSaleRvBonusService Bonus { get; set; } = null!;

    [PostConstruct]
    public void PostConstruct()
    {
        if (AppState.IsInitialized)
        {
            Init();
        }
        else
        {
            InitSignal.Add(Init);
        }
    }

    private void Init()
    {
        InitSignal.Remove(Init);
        var hide = new CandyButton
        {
            Text = "H\ni\nd\ne", Tone = Tones.Red, Anchor = Anchor.TopRight, Size = new Vector2(90, Height),
        };
        hide.Control.Clicked.Add(() => plate.Active = !plate.Active);
        plate.Add(info);
        Host.Current.Scene.Add(new CanvasLayer("Sandbox") { Order = InFrontOfEverything, Content = { plate, hide } });
        AppEvents.FrameEvent.Add(ReadKeys);
        AppEvents.GuiEvent.Add(OnGui);
    }

    private void ReadKeys()
    {
        foreach (var key in Host.Current.Input.Typed)
        {
            if (key == '1')
            {
                Bonus.Claim();
            }
            else if (key == '2')
            {
                Bonus.TryConsume(1);
            }
        }
    }

    private void OnGui() => info.Text =
        $"""
         IsBonusAvailable: {Bonus.IsBonusAvailable}
         IsBoosterActivated: {Bonus.IsBoosterActivated}
         AvailableUpgrades: {Bonus.AvailableUpgrades}
         DiscountCurrent: {Bonus.DiscountCurrent}
         IsBoostAvailableToTake: {Bonus.IsBoostAvailableToTake}
         IsCooldown: {Bonus.IsCooldown}
         CooldownCountdown: {Bonus.CooldownCountdown}
         ---
         Discounts: {string.Join("; ", Bonus.Discounts)}.
         MaximumUpgradesAmount: {Bonus.MaximumUpgradesAmount}
         """;
}
