using Engine.Scene;

namespace Shaftwell.Site;

/// <summary>The mine in the hill with its railway. Its ore goes to the gold refinery.</summary>
public sealed class MiniMineLine : SceneObject
{
    public MiniMineLine()
        : base("Mini Mine")
    {
    }
}
