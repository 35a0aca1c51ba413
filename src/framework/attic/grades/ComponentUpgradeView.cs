using Contexts.Injection;
using Contexts.Views;
using Wicker.Models;
using Wicker.Tools;

namespace Wicker.Grades;

/// <summary>Sells the grades of one place in the row of a shop that lies on the same object.</summary>
public abstract class ComponentUpgradeView<TModel> : View
    where TModel : class, IComponentModel
{
    private const string Unknown = "???";

    [Inject] public GameModel GameModel { get; set; } = null!;
    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;

    /// <summary>The number of the place.</summary>
    public required int Place { get; init; }

    protected override void Start()
    {
        if (GameModel.GetComponentModel<TModel>(Place) is { } model && SceneObject.Get<IUpgradeView>() is { } row)
        {
            row.TriggerAction = model.Upgrade;
            Follow(model.Update, name =>
            {
                if (IComponentModel.ChangesState(name))
                {
                    Fill(row, model);
                }
            });
            Fill(row, model);
        }
    }

    /// <summary>Adds what only this kind of thing has to say. Of locked ones nothing is told.</summary>
    protected abstract void ModelFilled(IUpgradeView row, TModel model);

    private void Fill(IUpgradeView row, TModel model)
    {
        row.State = model.State;
        row.Title = model.Component?.TitleId ?? Unknown;
        row.Level = model.Component?.Grade ?? -1;
        row.Interactable = model.State != PlaceState.Locked && !model.IsMax && PlayerModel.Coins >= model.UpgradeCost;

        if (model.State == PlaceState.Locked)
        {
            row.Properties = $"Level {model.AvailableConfig.ReachLevel}";
            return;
        }

        row.Properties = model.State == PlaceState.Unlocked ? "Available" : "";
        row.Cost = model.IsMax ? "Max" : StringHelper.ToIdleFormat((double)model.UpgradeCost);
        ModelFilled(row, model);
    }
}
