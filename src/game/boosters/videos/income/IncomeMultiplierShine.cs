using Shaftwell.Core;
using Shaftwell.Scene;

namespace Shaftwell.Boosters;

/// <summary>While the exchange pays more it shines.</summary>
/// <param name="sign">Over the exchange.</param>
public sealed class IncomeMultiplierShine(PaysMoreSign sign) : StartedView
{
    private const float AroundExchange = 8.6f;

    private readonly RingOfLight ring = new("Shine", AroundExchange);

    [Inject] public IncomeMultiplierRVBonusService Service { get; set; } = null!;

    protected override void Wake() => SceneObject.Add(ring);

    protected override void InitHandler()
    {
        Follow(Service.OnBoosterActivated, Show);

        if (Service.IsBoosterActivated)
        {
            Show(true);
        }
    }

    private void Show(bool isHigher)
    {
        sign.Show(isHigher ? Service.Factor : null);
        ring.Show(isHigher);
    }
}
