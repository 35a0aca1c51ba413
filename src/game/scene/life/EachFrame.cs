namespace Shaftwell.Scene;

/// <summary>Does something in each frame, as long as its object is there.</summary>
internal sealed class EachFrame(Action run) : Component, IUpdate
{
    public void Update() => run();
}
