using System.Numerics;
using Engine;
using Engine.Time;
using Shaftwell;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Ui;
using Shaftwell.Upgrades;

namespace Player;

/// <summary>Holds the button of an upgrade in its window, as people do who have coins for many levels.</summary>
public sealed class HeldButton(Host host, GameRoot game)
{
    private const double SecondsUntilOpen = 0.5;
    private const double SecondsHeld = 3;

    /// <summary>Beyond the screen: otherwise the game goes on looking for what lies where his finger was last.</summary>
    private static readonly Vector2 Away = new(-1);

    public bool IsHeld { get; private set; }

    /// <summary>Does nothing for vehicles, whose window sells one after the other.</summary>
    public void Hold(UnitModel unit)
    {
        if (game.Get<TiersModel>().IsValid(unit.Group))
        {
            IsHeld = true;
            host.Routines.Start(OpenAndHold(unit));
        }
    }

    private IEnumerator<Wait> OpenAndHold(UnitModel unit)
    {
        var lessons = game.Get<ITutorialService>();
        game.Get<TiersModel>().CurrentUpgradeGroup = unit.Group;
        game.Get<OpenWindowSignal>().Dispatch<TierWindowView>(options: new TierWindowOptions());
        yield return Wait.Seconds(SecondsUntilOpen);

        if (host.Scene.All<UiTierUpgradeSlot>().FirstOrDefault(slot => slot.Model == unit) is { } slot)
        {
            var button = ((UpgradeRow)slot.SceneObject).Button;
            host.Input.TouchDown(0, host.MiddleOf(button));
            var end = host.Clock.Time + SecondsHeld;
            yield return Wait.Until(() => host.Clock.Time > end || lessons.IsRunning);
            host.Input.TouchUp(0);
        }

        // What he has bought may begin a lesson about this window.
        if (!lessons.IsRunning)
        {
            game.Get<CloseWindowSignal>().Dispatch(WindowLayers.Window);
        }

        yield return Wait.Seconds(SecondsUntilOpen);
        host.Input.TouchMove(0, Away);
        IsHeld = false;
    }
}
