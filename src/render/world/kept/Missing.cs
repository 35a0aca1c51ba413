namespace Render.World;

/// <summary>What the player misses in the kept picture, the worst last.</summary>
internal enum Missing
{
    Nothing,

    /// <summary>A part of what he sees is coarse.</summary>
    Sharpness,

    /// <summary>He sees nothing of a part, or of all of it while something covers the world.</summary>
    Parts,

    /// <summary>He has never seen the world, and waits for it.</summary>
    Everything,
}
