namespace Shaftwell.Production;

/// <summary>A lump of ore on the belt, or one that waits to be put there.</summary>
public sealed class ConveyorObject(SceneObject sceneObject)
{
    public SceneObject SceneObject { get; } = sceneObject;

    /// <summary>The ore that it stands for.</summary>
    public double LoadAmount { get; set; }

    /// <summary>How far along the belt it is.</summary>
    public float Distance { get; set; }
}
