using Contexts.Injection;
using Engine.Canvas;
using Shaftwell.Core;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Boosters;

/// <summary>While the exchange pays more, a ring of light lies around it, and the income is written in gold.</summary>
/// <param name="income">Where it is written.</param>
public sealed class IncomeMultiplierShine(Label income) : StartedView
{
    private const float AroundExchange = 8.6f;

    private readonly TextStyle usual = income.Style;
    private readonly RingOfLight ring = new("Shine", AroundExchange);

    [Inject]
    public IncomeMultiplierRVBonusService Service { get; set; } = null!;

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
        income.Style = isHigher ? Letters.Gain with { Size = usual.Size } : usual;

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
