namespace Engine.Motion;

/// <summary>What the next round of an animated value does.</summary>
public enum RoundKind
{
    /// <summary>Begins once more where the first one began.</summary>
    Again,

    /// <summary>Goes back the way that the last one came.</summary>
    Back,

    /// <summary>Goes on from where the last one ended, just as far.</summary>
    Onward,
}
