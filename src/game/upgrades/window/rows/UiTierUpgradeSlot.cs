using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Sells one upgrade of a building, as far as the building's tier allows.</summary>
public sealed class UiTierUpgradeSlot(UpgradeRow row) : View
{
    private int targetTier;
    private bool isLocked;

    [Inject] public TiersModel TiersModel { get; set; } = null!;

    /// <summary>The player bought a level.</summary>
    public Event OnBuy => row.Sold;

    public UnitModel Model { get; private set; } = null!;

    public Element UpgradeButton => row.Button;

    private bool CanBeSold =>
        !Model.IsTierFinished(targetTier) && (targetTier == Model.State.Tier || targetTier == Model.State.Tier + 1);

    /// <summary>Says what it sells, before it joins the window.</summary>
    /// <param name="targetTier">The tier of the building.</param>
    /// <param name="model">The unit.</param>
    /// <param name="isLocked">Whether it only comes with the next tier.</param>
    public void Initialize(int targetTier, UnitModel model, bool isLocked)
    {
        this.targetTier = targetTier;
        this.isLocked = isLocked;
        Model = model;
        row.Title = UpgradeNames.Of(model);
        row.Icon = UpgradeIcons.Of(model);
    }

    protected override void Wake()
    {
        Follow(Model.Update, _ => Draw());
        Draw();
        row.Progressbar.Complete();
    }

    private void Draw()
    {
        // What comes with the next tier adds to all that he buys before.
        var before = isLocked ? Math.Max(0, Model.LevelsLeftIn(targetTier)) : 0;
        var step = Model.IsMax ? Model.Ability - Model.PrevAbility : Model.AbilityAfter(before + 1) - Model.AbilityAfter(before);
        var note = AbilityText.OfGain(Model, step);

        row.Description = note;

        if (isLocked)
        {
            row.Refuse("");
            return;
        }

        row.Note = AbilityText.InNumbers(Model, step);
        var last = Math.Max(Model.Level, Model.AmountInTiers(targetTier));
        row.Level = $"{Model.Level}/{last}";

        // It goes on where the last tier ended, as the number does: nobody shall think that he has lost his levels.
        row.Progressbar.Value = (float)Model.Level / last;
        row.Progressbar.Text = AbilityText.Of(Model);

        if (CanBeSold)
        {
            // Of what he does not have yet he reads what it is going to do: in a bar he would take it for his.
            row.Sell(Model, isNew: Model.Ability == 0);
        }
        else
        {
            row.Finish(Localization.GetTranslation(TiersModel.IsMaxTier(Model.Group)
                ? "upgrade_build_max_buttion"
                : "upgrade_build_nexttier_buttion"));
        }
    }
}
