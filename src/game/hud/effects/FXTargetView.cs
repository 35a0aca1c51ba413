namespace Shaftwell.Hud;

/// <summary>Marks the place on the screen that the effects of a name fly to.</summary>
public sealed class FXTargetView(string targetName) : Component
{
    public string TargetName => targetName;
}
