namespace Shaftwell.Ui;

/// <summary>A soft shadow below a box.</summary>
/// <param name="Colour">Its alpha says how dark it is.</param>
/// <param name="Drop">How far it lies below the box.</param>
/// <param name="Blur">How soft it is.</param>
public readonly record struct Shadow(Colour Colour, float Drop, float Blur);
