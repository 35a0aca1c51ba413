using System.Numerics;
using Contexts.Injection;
using Contexts.Views;
using Engine.Contacts;
using Engine.Input;
using Engine.Motion;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Site;

/// <summary>A mine that waits for a higher rank. When its padlock is tapped, that rattles and tells which.</summary>
public sealed class LockedMine(UpgradeGroups mine) : View, IPointerClick
{
    private static readonly Vector3 LockSize = new(5, 6, 4);
    private static readonly Vector3 AboveLock = new(0, 7, 0);

    [Inject]
    public GameFlowModel GameFlowModel { get; set; } = null!;

    [Inject]
    public IHUDService HUDService { get; set; } = null!;

    public void PointerClick(Pointer pointer)
    {
        var rank = GameFlowModel.GetBuilding(mine)!.TutorialLevelCondition;
        var place = Vector3.Transform(AboveLock, SceneObject.WorldMatrix);
        var text = "<sprite=11> " + Localization.GetTranslation("PopupComponents/prestige_level", rank);
        HUDService.GetElement("income_reward", place)?.SetText(text);
        SceneObject.Get<ClipPlayer>()!.Trigger(LandLock.Rattle);
        SoundManager.Instance?.PlaySound(Sounds.Denied);
    }

    protected override void Wake() =>
        SceneObject.Add(new BoxCollider { Size = LockSize, Centre = new Vector3(0, LockSize.Y / 2, 0) });
}
