using Shaftwell.Core;

namespace Shaftwell.Attic;

/// <summary>Shows what the rent has paid last, for as long as there is one.</summary>
public sealed class RentEarningsView : StartedView
{
    private const float Jump = 1.3f;
    private const double JumpDuration = 1;
    private const double GlowDuration = 1.3;

    [Inject] public RentModel RentModel { get; set; } = null!;
    [Inject] public RentService RentService { get; set; } = null!;

    public required Label EarningsText { get; init; }

    /// <summary>The colour of the number at rest.</summary>
    public Colour StartColor { get; init; } = Colour.White;

    /// <summary>Its colour at the moment of a payment.</summary>
    public Colour EndColor { get; init; } = 0xFFD23E;

    protected override void Start()
    {
        SceneObject.Active = false;
        base.Start();
    }

    protected override void InitHandler()
    {
        EarningsText.Text = "0";
        Follow(RentModel.Update, _ => ShowPayment());
        Follow(RentService.OnOffAction, isOn => SceneObject.Active = isOn);
        SceneObject.Active = RentService.IsOn;
    }

    private void ShowPayment()
    {
        EarningsText.Text = $"{RentModel.CurrentEarnings}";
        EarningsText.AnimateScale(Jump).Over(JumpDuration / 2).BackAndForth(2);
        EarningsText.AnimateTint(StartColor).From(EndColor).Over(GlowDuration);
    }
}
