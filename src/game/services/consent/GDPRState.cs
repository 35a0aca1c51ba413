namespace Shaftwell.Services;

/// <summary>Whether the player has to allow, and has allowed, that others learn something of him.</summary>
public enum GDPRState
{
    CONSENTED,
    NONCONSENTED,
    UNKNOWN,
    NOTCONCERNED,
}
