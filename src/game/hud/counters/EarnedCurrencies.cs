using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Hud;

/// <summary>Shows the counters of gems and tokens as soon as the player has earned his first ones.</summary>
public sealed class EarnedCurrencies(Element gems, Element tokens) : StartedView
{
    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;

    protected override void Wake()
    {
        gems.Active = false;
        tokens.Active = false;
        gems.Add(new IconActivationAnimator());
        tokens.Add(new IconActivationAnimator());
    }

    protected override void InitHandler()
    {
        Follow(PlayerModel.Update, _ => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        gems.Active |= PlayerModel.Level > 1 || PlayerModel.Hard > MiningPlayerModel.FirstGems;
        tokens.Active |= PlayerModel.PrestigeCurrency > 0;
    }
}
