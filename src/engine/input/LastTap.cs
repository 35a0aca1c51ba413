using System.Numerics;
using Engine.Scene;

namespace Engine.Input;

/// <summary>
/// What a pointer tapped last. Whoever taps on in haste still means that, even if something else has come to lie there
/// meanwhile.
/// </summary>
internal sealed class LastTap(Host host)
{
    /// <summary>Without a longer pause between two taps, the second one means what the first one did.</summary>
    private const double SecondsOfHaste = 1;

    private SceneObject? tapped;
    private Vector2 place;
    private double meantUntil = double.NegativeInfinity;

    /// <summary>Notes the next tap, unless that is still meant for the last thing and not for what lies there now.</summary>
    public bool LetsThrough(SceneObject? target, Vector2 position)
    {
        var now = host.Clock.RealTime;
        var isSamePlace = host.Pointers.AreNear(place, position);
        var isHasty = isSamePlace && tapped != target && now < meantUntil;
        meantUntil = Math.Max(now + SecondsOfHaste, isSamePlace ? meantUntil : 0);

        if (isHasty && target?.Get<IPointerClick>() is { IsWary: true })
        {
            return false;
        }

        (tapped, place) = (target, position);
        return true;
    }

    /// <summary>What was tapped goes. Taps on it may come late.</summary>
    public void Outlast(double seconds) => meantUntil = host.Clock.RealTime + seconds;

    /// <summary>Whoever has moved a list has tapped nothing.</summary>
    public void Forget() => meantUntil = double.NegativeInfinity;
}
