namespace Engine.Sound;

/// <summary>One note as it is struck. Times are in seconds, pitches in semitones.</summary>
internal readonly record struct Stroke(double Start, double Pitch, double Hold, float Level, uint Seed)
{
    /// <summary>How far the pitch moves while the note is heard.</summary>
    public double Glide { get; init; }
}
