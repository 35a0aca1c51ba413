using Contexts.Injection;
using Contexts.Views;
using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Progression;
using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Upgrades;

/// <summary>Shows who works in a place of a building, and leads to the managers.</summary>
public sealed class PersonCardView(ManagerPlace place) : View
{
    /// <summary>The rank that brings the first managers.</summary>
    private const int FirstRank = 3;

    [Inject]
    public OpenWindowSignal OpenWindowSignal { get; set; } = null!;

    public void SetModel(PersonModel person)
    {
        place.Tone = RewardLook.OfKind(person.Rarity).Tone;
        place.Effect = StringHelper.Fill("× {0:0.##}", person.GetCurrentSkillEffect(true));
        place.Who = new Sprite("manager_avatar", person.SpriteKey);
    }

    /// <summary>Opens the place as soon as the player's rank allows.</summary>
    public void CheckStaffButton(int level) => place.IsOpen = level >= FirstRank;

    public void Clear() => place.Who = null;

    protected override void Start()
    {
        place.FreeText = Localization.GetTranslation("PopupComponents/manager_place_free");
        place.ClosedText = Localization.GetTranslation("PopupComponents/prestige_level", FirstRank);
        place.Button.Clicked.Add(OnClick);
    }

    private void OnClick() =>
        OpenWindowSignal.Dispatch(OpenWindowRequest.For<StaffCollectionView>(QueueOptions.Force));
}
