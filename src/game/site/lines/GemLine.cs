using Engine.Scene;
using Shaftwell.Production;

namespace Shaftwell.Site;

/// <summary>All that a bought line has on the island.</summary>
public sealed class GemLine : SceneObject
{
    public GemLine(Line line)
        : base($"{line.Goods} Line")
    {
    }
}
