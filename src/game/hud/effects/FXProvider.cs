using Shaftwell.Rewards;

namespace Shaftwell.Hud;

/// <summary>An effect that shows the player what he has got. It lies on the root of its template.</summary>
public abstract class FXProvider : View
{
    /// <summary>Begins to show it.</summary>
    public abstract void Apply(FXData data);
}
