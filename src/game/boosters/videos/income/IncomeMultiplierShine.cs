using Shaftwell.Core;
using Shaftwell.Scene;

namespace Shaftwell.Boosters;

/// <summary>While the exchange pays more it shines, and the income is written in gold.</summary>
/// <param name="income">Where it is written.</param>
/// <param name="sign">Over the exchange.</param>
public sealed class IncomeMultiplierShine(Label income, PaysMoreSign sign) : StartedView
{
    private const float AroundExchange = 8.6f;

    private static readonly Colour Gold = 0xFFC92E;

    private readonly TextStyle usual = income.Style;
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
        income.Style = isHigher ? usual with { Colour = Gold } : usual;
        sign.Show(isHigher ? Service.Factor : null);

        if (isHigher)
        {
            ring.Play();
        }
        else
        {
            ring.Stop();
        }
    }
}
