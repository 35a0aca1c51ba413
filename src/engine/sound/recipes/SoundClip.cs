namespace Engine.Sound;

/// <summary>Something to be heard, as a recipe that is played when its samples are needed.</summary>
public abstract class SoundClip(string name, SoundKind kind)
{
    public string Name { get; } = name;

    public SoundKind Kind { get; } = kind;

    /// <summary>How many ways there are to play it; equal sounds in a row would tire.</summary>
    public int Versions { get; protected set; } = 1;

    /// <summary>Whether it is better made when it is needed than kept ready, as music and loops are.</summary>
    public abstract bool IsLong { get; }

    /// <summary>How long a version lasts; its last notes may ring on a little into whatever follows.</summary>
    public abstract double Seconds(int version);

    /// <summary>Makes the samples of a version. Takes its time; any thread may do it.</summary>
    public abstract Waveform Make(int version);

    /// <summary>The version to hear now.</summary>
    /// <param name="last">The one heard last, if any.</param>
    /// <param name="secondsAgo">How long ago that began.</param>
    /// <param name="random">Chance that has no effect on the game.</param>
    internal abstract int Choose(int? last, double secondsAgo, Random random);

    /// <summary>How many seconds a loop is silent before it begins again.</summary>
    /// <param name="passes">How often it has been played since the last silence.</param>
    /// <param name="random">Chance that has no effect on the game.</param>
    internal virtual double Rest(int passes, Random random) => 0;

    public override string ToString() => Name;
}
