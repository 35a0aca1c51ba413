using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Ui;
using Timer = Shaftwell.Ui.Timer;

namespace Shaftwell.Vehicles;

/// <summary>Hovers over a supply point and shows how far a transfer has come. It also answers whoever taps the vehicle meanwhile.</summary>
internal sealed class TransferBar(SupplyTriggerBase point) : StartedView
{
    private HUDRadialProgressbarView? ring;
    private HUDElementViewBase? answer;

    [Inject] public EnvironmentModel EnvironmentModel { get; set; } = null!;
    [Inject] public IHUDService HudService { get; set; } = null!;
    [Inject] public MainTutorial MainTutorial { get; set; } = null!;

    protected override void InitHandler()
    {
        ring = HudService.GetElement("radial_progressbar", SceneObject.WorldPosition) as HUDRadialProgressbarView;
        ring?.IsBusy = false;
        Follow(point.SupplyStartedAction, () => ring?.IsBusy = MainTutorial.IsOver);
        Follow(point.ShareChanged, share => ring?.FillAmount = point.SupplyAction == SupplyAction.Load ? share : 1 - share);
        Follow(point.OnSupplyFinished, () => ring?.IsBusy = false);
        Follow(point.TappedInVain, TellWhatHoldsIt);
    }

    /// <summary>Says it above the ring, and nods to each further tap. The seconds tell that no tap makes it quicker.</summary>
    private void TellWhatHoldsIt()
    {
        if (!answer.IsAlive())
        {
            answer = HudService.GetElement("goods_gain", SceneObject.WorldPosition);
        }

        answer?.SetText(point.LacksGoods
            ? NameDigging(Building.Of(point.SaveableStats.GetLoadingUpgradeGroup()))
            : $"{NameOf(point.DurationType)} {Icons.InText(Icons.Clock)} {Timer.FormatTime(Math.Max(1, Math.Ceiling(point.SecondsLeft)))}");
    }

    /// <summary>Only at a mine does a vehicle wait for goods.</summary>
    private string NameDigging(Building mine) => $"{NameOf(mine.Speed)} {Icons.InText(mine.Line!.Look.Ore)}";

    private string NameOf(UpgradeTypes work) => UpgradeNames.Of(EnvironmentModel.GetUnitModel(work)!);
}
