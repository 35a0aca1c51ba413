namespace Render.World;

/// <summary>
/// What the surfaces of a shape have in common. Without a graphics card each pixel tries the ways of all surfaces that its shader
/// knows, and most things that move need only a few. Shaders ask for it by its name.
/// </summary>
internal enum Finish
{
    /// <summary>There may be ground or water.</summary>
    Any,

    /// <summary>Made by hand, like vehicles and machines.</summary>
    Made,

    /// <summary>Dust and lights, on which no shadow falls.</summary>
    Glowing,
}
