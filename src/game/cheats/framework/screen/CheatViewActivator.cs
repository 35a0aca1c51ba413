namespace Shaftwell.Cheats;

/// <summary>Knows when the developer wants the cheat screen. It is asked once a frame.</summary>
public abstract class CheatViewActivator
{
    public Event OnActivate { get; } = new();

    public abstract void Update();
}
