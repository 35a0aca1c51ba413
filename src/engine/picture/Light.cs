using Engine.Scene;

namespace Engine.Picture;

/// <summary>Lets its surroundings glow, as before the mouth of a furnace. Only a few can be seen at once.</summary>
public sealed class Light : Component
{
    public Colour Colour { get; init; } = Colour.White;

    /// <summary>Compared with the sun, which has 2.</summary>
    public float Strength { get; init; } = 1;

    /// <summary>Units after which little of it is left.</summary>
    public float Reach { get; init; } = 3;
}
