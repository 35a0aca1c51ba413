namespace Shaftwell.Attic;

/// <summary>Hides its object from players whose rank is too low for it.</summary>
public sealed class UnlockableContentView(int requiredPlayerLevel) : UnlockableContent(requiredPlayerLevel)
{
    protected override void SetAvailable(bool isAvailable) => SceneObject.Active = isAvailable;
}
