namespace Shaftwell.Scene;

/// <summary>Lets its object follow the look of the site, from its start on.</summary>
public abstract class SkinPackSwitcher : View
{
    [Inject] public SkinPackModel Model { get; set; } = null!;
    [Inject] public ChangeSkinPackSignal ChangePackSignal { get; set; } = null!;

    protected override void Start()
    {
        Follow(ChangePackSignal, ChangeSkin);
        ChangeSkin();
    }

    /// <summary>Shows the object as the present pack wants it.</summary>
    protected abstract void ChangeSkin();
}
