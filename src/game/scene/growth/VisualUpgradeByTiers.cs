using Contexts.Injection;
using Contexts.Views;
using Engine.Scene;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Progression;

namespace Shaftwell.Scene;

/// <summary>Shows the model that belongs to the tier of a building, and changes it when the next one is bought.</summary>
public sealed class VisualUpgradeByTiers : View
{
    private SwitchedModel model = null!;

    [Inject]
    public TiersModel TiersModel { get; set; } = null!;

    [Inject]
    public AppStateModel AppStateModel { get; set; } = null!;

    [Inject]
    public InitSignal InitSignal { get; set; } = null!;

    public required UpgradeGroups UpgradeTypeTarget { get; init; }

    /// <summary>Makes the model of a tier, from 1.</summary>
    public required Func<int, SceneObject> CreateModel { get; init; }

    /// <summary>Nobody sees the building before the game has started: it need not stand there in two forms.</summary>
    protected override void Start()
    {
        model = new SwitchedModel(SceneObject, TiersModel.MaxTierLevel, level => CreateModel(level + 1));

        if (AppStateModel.IsInitialized)
        {
            Initialise();
        }
        else
        {
            InitSignal.AddOnce(Initialise);
        }
    }

    protected override void Destroyed()
    {
        InitSignal.Remove(Initialise);
        TiersModel.OnTierLevelChange.Remove(TierChanged);
    }

    private void Initialise()
    {
        ShowTier();
        TiersModel.OnTierLevelChange.Add(TierChanged);
    }

    private void TierChanged(UpgradeGroups group)
    {
        if (group == UpgradeTypeTarget)
        {
            ShowTier();
        }
    }

    private void ShowTier() => model.Show(TiersModel.GetTierLevel(UpgradeTypeTarget) - 1);
}
