namespace Shaftwell.Scene;

/// <summary>Keeps a pin, on the same object, over a thing that may drive on meanwhile.</summary>
internal sealed class RidesAlong : Component, ILateUpdate
{
    /// <summary>Without one the pin stays where it is.</summary>
    public IImproved? Thing { get; set; }

    /// <summary>The way from the thing's top to the pin.</summary>
    public Vector3 FromTop { get; set; }

    public void LateUpdate()
    {
        if (Thing is Component { IsRunning: true })
        {
            ((WorldPin)SceneObject).Spot = Thing.Top + FromTop;
        }
    }
}
