using Contexts.Injection;
using Wicker.Models;

namespace Wicker.Grades;

/// <inheritdoc cref="IComponentModel"/>
/// <param name="component">The grade that stands there already.</param>
/// <param name="place">What the place asks for.</param>
public abstract class ComponentModel<TComponent>(TComponent? component, AvailableConfig place) : Model, IComponentModel
    where TComponent : ComponentConfig
{
    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public GameDesign GameDesign { get; set; } = null!;
    [Inject] public SaveSignal SaveSignal { get; set; } = null!;

    public TComponent? Component { get; private set; } = component;

    public AvailableConfig AvailableConfig => place;

    public MicroGradeConfig? MicroGrade { get; set; }

    public PlaceState State => Component != null ? PlaceState.Build
        : PlayerModel.Level < place.ReachLevel || UnlockedGuard ? PlaceState.Locked
        : PlaceState.Unlocked;

    public bool IsMax => GetNextGrade() == null;

    public int UpgradeCost
    {
        get
        {
            if (Component == null && place.Cost > 0)
            {
                return place.Cost;
            }

            var next = GetNextGrade();
            return next == null ? -1 : next == Component ? next.GetNextMicroGrade(MicroGrade)!.Cost : next.Cost;
        }
    }

    ComponentConfig? IComponentModel.Component => Component;

    /// <summary>Whether the place stays locked at any level, such as until another one is built on.</summary>
    protected virtual bool UnlockedGuard => false;

    [PostConstruct]
    public void FollowPlayer() => ((IModel)PlayerModel).Update.Add(Update.Raise);

    public void Upgrade()
    {
        var cost = UpgradeCost;

        if (cost < 0 || cost > PlayerModel.Coins || GetNextGrade() is not { } next)
        {
            return;
        }

        MicroGrade = next == Component ? next.GetNextMicroGrade(MicroGrade) : null;
        Component = next;
        PlayerModel.Coins -= cost;
        InternalUpgrade();
        Update.Raise(IComponentModel.Config);
        SaveSignal.Dispatch(SaveType.All);
    }

    /// <summary>The grade that the next purchase leads to: the same one as long as it has steps left.</summary>
    public TComponent? GetNextGrade()
    {
        var grades = GameDesign.GetGradeConfig<TComponent>().Cast<TComponent>();
        return Component == null ? grades.FirstOrDefault()
            : Component.HasMicroGrade(MicroGrade) ? Component
            : grades.FirstOrDefault(grade => grade.Grade > Component.Grade);
    }

    /// <summary>What else a purchase changes.</summary>
    protected virtual void InternalUpgrade()
    {
    }
}
