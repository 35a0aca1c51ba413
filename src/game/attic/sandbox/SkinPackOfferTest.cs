using Shaftwell.Shop;

namespace Shaftwell.Attic;

/// <summary>Lets the button beside it write into the log how long the Christmas look is cheaper.</summary>
public sealed class SkinPackOfferTest : View
{
    [Inject] public SkinPackOfferCalendar Calendar { get; set; } = null!;

    protected override void Start() =>
        Follow(SceneObject.Get<Button>()?.Clicked, () => Journal.Error($"{Calendar.GetRemainingTime()}"));
}
