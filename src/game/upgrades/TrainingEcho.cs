using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Lets the site answer what managers have made better while their windows hid it. Whoever trains several of them sees all of it at
/// once, when he is back.
/// </summary>
public sealed class TrainingEcho : StartedView
{
    private readonly Dictionary<UnitModel, double> gains = [];

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;
    [Inject] public ImprovedThings Things { get; set; } = null!;
    [Inject] public SkillGainSignal SkillGainSignal { get; set; } = null!;

    protected override void InitHandler()
    {
        Follow(SkillGainSignal, (unit, gain) => gains[unit] = gains.GetValueOrDefault(unit) + gain);
        Follow(WindowService.OnWindowCountChanged, _ => Answer());
    }

    private void Answer()
    {
        if (!WindowService.IsSiteWatched)
        {
            return;
        }

        foreach (var (unit, gain) in gains)
        {
            if (gain > 0 && Things.Find(unit) is [var thing, ..])
            {
                thing.Rejoice(Feast.Large);
                Demonstration.Begin(thing, unit);
                Things.TellGain(thing, AbilityText.OfGain(unit, gain));
            }
        }

        gains.Clear();
    }
}
