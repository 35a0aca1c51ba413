using Contexts.Injection;
using Engine.Scene;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;

namespace Shaftwell.Scene;

/// <summary>Shows the model that belongs to the tier of a building, and changes it when the next one is bought.</summary>
public sealed class VisualUpgradeByTiers : StartedView
{
    private SwitchedModel? model;

    [Inject]
    public TiersModel TiersModel { get; set; } = null!;

    public required UpgradeGroups UpgradeTypeTarget { get; init; }

    /// <summary>Makes the model of a tier, from 1.</summary>
    public required Func<int, SceneObject> CreateModel { get; init; }

    protected override void InitHandler()
    {
        model = new SwitchedModel(SceneObject, TiersModel.MaxTierLevel, level => CreateModel(level + 1));
        ShowTierOf(UpgradeTypeTarget);
        TiersModel.OnTierLevelChange.Add(ShowTierOf);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        TiersModel.OnTierLevelChange.Remove(ShowTierOf);
    }

    private void ShowTierOf(UpgradeGroups group)
    {
        if (group == UpgradeTypeTarget)
        {
            model!.Show(TiersModel.GetTierLevel(group) - 1);
        }
    }
}
