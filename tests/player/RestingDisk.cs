using Engine.Storage;

namespace Player;

/// <summary>
/// Gets what is new only when the player puts the game aside. Nobody ends a simulated fortnight between two purchases, and
/// a seventh of its work would be files that the next purchase replaces.
/// </summary>
public sealed class RestingDisk : Disk
{
    public override bool IsResting => true;
}
