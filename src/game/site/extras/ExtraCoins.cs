using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Site;

/// <summary>Pays coins beside what the lines earn. They rise before the building that pays.</summary>
/// <param name="unit">The upgrade that decides how much.</param>
public abstract class ExtraCoins(UpgradeTypes unit) : View
{
    /// <summary>Where the player sees them best: the sign hides what happens over the roof.</summary>
    private static readonly Vector3 BeforeDoor = new(0, 1, 7);

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;
    [Inject] public IRewardService RewardService { get; set; } = null!;
    [Inject] public IHUDService HudService { get; set; } = null!;

    /// <summary>The coins of each payment, which the player has in a moment.</summary>
    public Event<double> Paid { get; } = new();

    /// <summary>Where they rise.</summary>
    public virtual Vector3 PayPlace => SceneObject.WorldPosition + BeforeDoor;

    protected UpgradeTypes Unit => unit;

    protected double Ability => EnvironmentModel.GetAbility(unit);

    /// <param name="coins">How much.</param>
    /// <param name="text">What rises instead of the amount.</param>
    protected void Pay(double coins, string? text = null)
    {
        if (coins <= 0)
        {
            return;
        }

        Paid.Raise(coins);
        RewardService.AddCoins(coins);
        HudService.ShowIncome(PayPlace, coins, text ?? StringHelper.ToIdleFormat(coins));
        Sounds.Coin.Play();
    }
}
