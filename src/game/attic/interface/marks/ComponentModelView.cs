using Wicker.Grades;
using Wicker.Toolbox;
using Wicker.Views;

namespace Shaftwell.Attic;

/// <summary>A place of the world in which something can be built. It shines when it gets a step further.</summary>
public abstract class ComponentModelView<TModel> : HudComponentView, IComponentView
    where TModel : class, IComponentModel
{
    private PlaceState known;

    [Inject] public GameModel GameModel { get; set; } = null!;
    [Inject] public FxHUDSignal FxHUDSignal { get; set; } = null!;

    /// <summary>The number of the place.</summary>
    public required int Place { get; init; }

    public bool Interactable => Model?.State > PlaceState.Locked;

    public Vector3 Position => SceneObject.WorldPosition;

    protected TModel? Model { get; private set; }

    public virtual void OnTap() => Journal.Info($"{SceneObject.Name} was tapped");

    /// <summary>Shows a mark. The first place of a kind that can be had is something new.</summary>
    public override void Hud(HudState state)
    {
        var isFirst = GameModel.GetComponentModels<TModel>().All(static model => model.Component == null);
        HudSignal.Dispatch(this, state == HudState.Unlocked && isFirst ? HudState.New : state, HudPosition);
    }

    protected override void Start()
    {
        base.Start();
        Model = GameModel.GetComponentModel<TModel>(Place);

        if (Model == null)
        {
            return;
        }

        Hud(HudState.Hide);
        known = Model.Component == null ? PlaceState.Locked : PlaceState.Build;
        Follow(Model.Update, ShowProgress);
        Follow(Model.Update, OnUpdatePropertyModel);
    }

    /// <summary>Hears of all that changes.</summary>
    protected virtual void OnUpdatePropertyModel(string name)
    {
    }

    private void ShowProgress(string name)
    {
        if (IComponentModel.ChangesState(name) && Model!.State > known)
        {
            known = Model.State;
            FxHUDSignal.Dispatch("Magic", Position);
        }
    }
}
