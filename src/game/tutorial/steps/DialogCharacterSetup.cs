namespace Shaftwell.Tutorial;

/// <summary>The guide beside the dialog.</summary>
public sealed record DialogCharacterSetup
{
    public const string Welcome = "welcome_01";

    /// <summary>Her pose; without one she is not there.</summary>
    public string? CharacterState { get; init; } = Welcome;

    public float PosX { get; init; } = 216;

    public float PosY { get; init; } = 20;

    /// <summary>Whether she looks the other way.</summary>
    public bool FlipSpriteX { get; init; }

    /// <summary>Whether she stands on the other side.</summary>
    public bool FlipPosX { get; init; }
}
