namespace Shaftwell.Services;

/// <summary>What the player has told his system about advertisers. The names are kept.</summary>
public enum AuthorizationStatus
{
    NOT_DETERMINED,
    RESTRICTED,
    DENIED,
    AUTHORIZED,

    /// <summary>The system does not ask.</summary>
    NOT_ENABLED,
}
