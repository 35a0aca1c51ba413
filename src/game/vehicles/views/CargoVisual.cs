namespace Shaftwell.Vehicles;

/// <summary>How one sees how much a vehicle carries.</summary>
public enum CargoVisual
{
    /// <summary>One heap, which grows.</summary>
    Single,

    /// <summary>Pieces that appear one after another.</summary>
    Multiple,

    /// <summary>A liquid, whose level rises.</summary>
    Liquid,
}
