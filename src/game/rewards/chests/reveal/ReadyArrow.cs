using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>Says beside the cards of a manager that his next level can be bought, if it can.</summary>
/// <param name="manager">Who he is.</param>
/// <param name="cards">How many there are.</param>
internal sealed class ReadyArrow(PersonModel manager, ProgressbarSliced cards) : View
{
    [Inject] public ManagersUpgradeService ManagersUpgradeService { get; set; } = null!;

    protected override void Wake()
    {
        if (ManagersUpgradeService.CanRise(manager))
        {
            cards.Flash();
            cards.Text = Localization.GetTranslation("Upgrade_manager_button");
            var arrow = new Image { Sprite = Icons.ArrowUp, Size = new Vector2(104), Offset = new Vector2(290, -338) };
            arrow.AnimateScale(1).From(Vector3.Zero).Over(0.25).With(Ease.OutBack);
            SceneObject.Add(arrow);
        }
    }
}
