namespace Shaftwell.Scene;

/// <summary>Keeps a pin, on the same object, over a thing that may drive on meanwhile.</summary>
internal sealed class RidesAlong : Component, ILateUpdate
{
    /// <summary>Without one the pin stays where it is.</summary>
    public IImproved? Thing { get; set; }

    /// <summary>The way from the thing's top to the pin.</summary>
    public Vector3 FromTop { get; set; }

    /// <summary>Whether it stays above all that is seen of the thing, for words that would cover it.</summary>
    public bool CoversNothing { get; init; }

    public void LateUpdate()
    {
        if (Thing is Component { IsRunning: true })
        {
            ((WorldPin)SceneObject).Spot = Thing.Top + FromTop;
        }
    }

    /// <summary>By now the thing has what the player has just bought for it.</summary>
    protected override void Start()
    {
        if (CoversNothing && Thing is { } thing)
        {
            FromTop = Extent.Of(thing).HeadAt(thing.PlaceIn(0)) - thing.Top;
        }
    }
}
