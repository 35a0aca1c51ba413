using Engine;
using Engine.Picture;

namespace Render.World;

/// <summary>What changes the colours of everything at once: whatever was painted before fits no more.</summary>
internal readonly record struct WorldColours(DayColours Day, Colour Livery)
{
    public static WorldColours Now => new(SkyLight.Now, Engine.Picture.Livery.Now);
}
