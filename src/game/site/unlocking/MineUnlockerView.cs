using Engine.Contacts;
using Engine.Input;
using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Sound;
using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace Shaftwell.Site;

/// <summary>
/// Stands on the padlock of a mine that is for sale. A tap opens the window that sells it; once that has happened it
/// opens the mine, gives it its first vehicles and takes the player there.
/// </summary>
/// <param name="mine">The mine.</param>
/// <param name="land">Its land, with the padlock.</param>
public sealed class MineUnlockerView(UpgradeGroups mine, LineLand land)
    : BaseBuildingView(mine), ITapped, IPointerDown, IPointerUp, IDrag
{
    /// <summary>With the ground before it, and with its shackle when that is up.</summary>
    private static readonly Vector3 LockSize = new(6, 8, 6);

    private static readonly Vector3 OverLock = new(0, 5, 0);

    private readonly BoxCollider collider = new() { Size = LockSize, Centre = new Vector3(0, LockSize.Y / 2, 0) };
    private bool isClickAllowed = true;
    private NewMineSign? sign;

    [Inject] public OpenWindowSignal OpenWindowSignal { get; set; } = null!;
    [Inject] public StartTutorialSignal StartTutorialSignal { get; set; } = null!;
    [Inject] public IHUDService HudService { get; set; } = null!;
    [Inject] public SoftCurrencyIncomeModel Income { get; set; } = null!;
    [Inject] public Unveiling Unveiling { get; set; } = null!;

    /// <summary>Raised after the window was asked for.</summary>
    public Event OnClick { get; } = new();

    /// <summary>Whether the player is shown that he can have the mine.</summary>
    public bool IsRevealed { get; private set; }

    public void PointerDown(Pointer pointer) => isClickAllowed = pointer.IsPrimary;

    public void Drag(Pointer pointer) => isClickAllowed = false;

    public void PointerUp(Pointer pointer)
    {
        if (isClickAllowed && Building != null && !Unveiling.IsScreenCleared)
        {
            OpenWindow();
        }
    }

    protected override void Wake() => SceneObject.Add(collider);

    protected override void InitHandler()
    {
        base.InitHandler();
        Follow(Building.Update, ChangeHandler);

        if (Building.IsNew)
        {
            Mark(isTold: false);
        }
    }

    protected override void Restore()
    {
        Unlock();
        StartTutorials();
    }

    protected override void CheckConditions()
    {
        if (IsOffered)
        {
            Reveal();
        }
        else if (Building.State == ItemState.LOCKED)
        {
            IsRevealed = false;
            land.Lock?.IsReady = false;
        }
    }

    private void OpenWindow()
    {
        if (Building.State == ItemState.LOCKED)
        {
            land.Lock?.Player.Trigger(LandLock.Rattle);
            Sounds.Denied.Play();
        }

        OpenWindowSignal.Dispatch(MineUnlockerPopupView.Request(Building));
        OnClick.Raise();
    }

    private void ChangeHandler(string change)
    {
        if (change == BuildingModel.Purchase)
        {
            Unlock();
            SceneObject.Add(new MineTour(Building));
        }
        else if (change == BuildingModel.News)
        {
            CallPlayer(Building.IsNew);
        }
    }

    /// <summary>Tells him what his rank has brought, and leaves a sign there until he has looked at it.</summary>
    private void CallPlayer(bool isNew)
    {
        land.Lock?.IsNew = isNew;
        sign?.Destroy();
        sign = null;

        if (isNew)
        {
            var name = Building.Mine.Look.Title;
            HudService.GetElement("news", Vector3.Transform(OverLock, SceneObject.WorldMatrix))?.SetText(name);
            Mark(isTold: true);
            Sounds.NewMine.Play();
        }
    }

    private void Mark(bool isTold)
    {
        land.Lock?.IsNew = true;
        SceneObject.Add(sign = new NewMineSign(Building, Income, SceneObject, OpenWindow, isTold));
    }

    private void Reveal()
    {
        if (!IsRevealed)
        {
            // A press that began before shall not open the window.
            isClickAllowed = false;
            IsRevealed = true;
            land.Lock?.IsReady = true;
        }

        StartTutorials();
    }

    private void StartTutorials()
    {
        foreach (var lesson in Building.TutorialMineIds)
        {
            StartTutorialSignal.AskFor(lesson);
        }
    }

    private void Unlock()
    {
        Building.UnlockMineEvent.Raise();
        EnvironmentModel.BringFirst(Building.VehicleTypes);
        collider.Enabled = false;

        foreach (var group in Building.Groups)
        {
            GameFlowModel.OnBuildingUnlocked.Raise(group);
        }
    }
}
