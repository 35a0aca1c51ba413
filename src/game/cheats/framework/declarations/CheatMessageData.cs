namespace Shaftwell.Cheats;

public enum CheatMessageTypes
{
    /// <summary>There is nothing to say.</summary>
    None = 0,
    Info = 1,
    Warning = 2,
    Error = 3,
}

/// <summary>What a page has to tell the developer.</summary>
public sealed record CheatMessageData(CheatMessageTypes MessageType, string Message);
