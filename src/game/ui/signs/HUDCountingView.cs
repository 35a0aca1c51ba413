using System.Numerics;
using Contexts.Injection;
using Engine.Canvas;
using Engine.Motion;
using Engine.Scene;

namespace Shaftwell.Ui;

/// <summary>
/// Tells what something has gained, above the plates that are there. It stays and counts while the player goes on buying, and
/// always as a whole in the free part of the site, wherever its thing drives.
/// </summary>
public abstract class HUDCountingView : HUDElementViewBase, IUpdate
{
    private const double SpringSeconds = 0.3;
    private const double CountSeconds = 0.12;
    private const double ReadSeconds = 0.5;

    private static readonly Vector2 Place = new(0, 30);

    private readonly NewsRoom room = new() { Margin = new Edges(10, 10) };
    private bool isThere;

    [Inject]
    public IMiningWindowService WindowService { get; set; } = null!;

    /// <summary>What he reads.</summary>
    protected abstract Element Sign { get; }

    /// <summary>Also the mission may come up above the window while he reads.</summary>
    private Area Free => SignMap.WithoutButtons(WindowService.FreeSite);

    public void Update() => room.StaysIn = Free;

    /// <summary>Springs up, or nods for each further gain, and waits until the player has read it.</summary>
    protected void Call()
    {
        Sign.StopAnimations();
        Sign.Alpha = 1;
        room.StaysIn = Free;
        var place = Place + room.Find(Place, Free);

        if (!isThere)
        {
            Sign.Offset = place;
        }

        Sign.AnimateScale(1).From(new Vector3(isThere ? 1.14f : 0.5f)).Over(isThere ? CountSeconds : SpringSeconds);
        Sign.Sequence().Then(Sign.AnimateOffset(place).Over(SpringSeconds)).Wait(ReadSeconds).Then(End);
        isThere = true;
    }

    /// <summary>The player has read it.</summary>
    protected abstract void End();

    protected override void Wake()
    {
        Sign.Add(room);
        SceneObject.Add(Sign);
    }
}
