namespace Shaftwell.Attic;

/// <summary>Shows a button to everybody, but only lets players of a rank use it.</summary>
public sealed class UnclickableContentView(Button button, int requiredPlayerLevel)
    : UnlockableContent(requiredPlayerLevel)
{
    protected override void SetAvailable(bool isAvailable) => button.IsUsable = isAvailable;
}
