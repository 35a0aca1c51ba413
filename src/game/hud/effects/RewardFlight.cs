using System.Numerics;
using Contexts.Injection;
using Contexts.Views;
using Engine.Canvas;
using Engine.Motion;
using Shaftwell.Rewards;
using Shaftwell.Sound;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Hud;

/// <summary>Shows a currency that was granted and brings it to its counter, which counts it only then.</summary>
public sealed class RewardFlight : View
{
    private const double AppearDuration = 0.5;
    private const double FlightDuration = 1;

    private readonly Image icon = new() { Size = new Vector2(220) };
    private readonly Label amount = new() { Style = Letters.Gain, Offset = new Vector2(0, -170) };
    private CurrencyReward? reward;
    private string target = "";
    private SoundProfile? landing;

    [Inject]
    public AddUiCurrencySignal AddUiCurrencySignal { get; set; } = null!;

    [Inject]
    public RewardItemModel RewardItemModel { get; set; } = null!;

    public static Element Create()
    {
        var flight = new RewardFlight();
        var provider = new FXProvider();
        provider.RewardEvent.Add(flight.SetReward);
        provider.StartAnimate.Add(flight.Begin);
        return new Element { flight, provider, flight.icon, flight.amount };
    }

    private void SetReward(RewardUnitBase? granted)
    {
        reward = granted as CurrencyReward;
        (icon.Sprite, target, landing) = reward?.Subtype switch
        {
            CurrencyType.Soft => (Icons.Coin, "soft_currency", Sounds.Coin),
            CurrencyType.Hard => (Icons.Gem, "hard_currency", Sounds.RewardLanding),
            CurrencyType.Prestige => (Icons.Token, "prestige_currency", Sounds.RewardLanding),
            _ => (null, "", null),
        };
        amount.Text = StringHelper.ToIdleFormat(granted?.Quantity ?? 0);
    }

    private void Begin()
    {
        SoundManager.Instance?.PlaySound(Sounds.RewardFlight);
        SceneObject.Scale = Vector3.Zero;
        SceneObject.Sequence()
            .Then(SceneObject.AnimateScale(1).Over(AppearDuration).With(Ease.OutBack))
            .Then(SceneObject.AnimateWorldPosition(FindCounter()).Over(FlightDuration).With(Ease.InBack))
            .And(SceneObject.AnimateScale(0.3f).Over(FlightDuration).With(Ease.InQuad))
            .Then(Arrive);
    }

    private Vector3 FindCounter() =>
        RewardItemModel.RewardsPosition.GetValueOrDefault(target, SceneObject).WorldPosition;

    private void Arrive()
    {
        SoundManager.Instance?.PlaySound(landing);

        if (reward is { RefreshTypeUi: RefreshType.Deferred })
        {
            AddUiCurrencySignal.Dispatch(reward.Subtype, reward.Quantity, false);
        }

        SceneObject.Destroy();
    }
}
