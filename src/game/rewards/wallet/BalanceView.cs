using Contexts.Injection;
using Contexts.Views;
using Engine.Motion;
using Shaftwell.Production;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Rewards;

/// <summary>Shows on a plate how many gems the player has, in windows that sell something for gems.</summary>
public sealed class BalanceView(CounterPlate plate) : View
{
    private const double CountDuration = 0.2;

    private double shown;

    [Inject]
    public IMiningPlayerModel PlayerModel { get; set; } = null!;

    protected override void Start()
    {
        Show(PlayerModel.Hard);
        Follow(PlayerModel.Update, Count);
    }

    private void Count(string change)
    {
        if (PlayerModel.Hard != shown)
        {
            this.Animate("balance", () => shown, Show, PlayerModel.Hard).Over(CountDuration);
        }
    }

    private void Show(double gems)
    {
        shown = gems;
        plate.Number.Text = StringHelper.ToIdleFormat(gems);
    }
}
