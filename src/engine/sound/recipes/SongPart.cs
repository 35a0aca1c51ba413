namespace Engine.Sound;

/// <summary>One player of a song.</summary>
internal sealed class SongPart
{
    private readonly Tone[] tones;

    /// <summary>Reads a line such as "part lead whistle/marimba loudness=-30 pan=.1 x=F2".</summary>
    public SongPart(RecipeLine line, IReadOnlyDictionary<string, Tone> tones)
    {
        Name = line.Word(0);
        this.tones = Array.ConvertAll(line.Word(1).Split('/'), name => RecipeLine.Known(tones, name));
        Loudness = line.Take("loudness", -30);
        Pan = line.Take("pan", 0);
        Stroke = Pitch.Parse(line.Take("x", "F4"));
    }

    public string Name { get; }

    /// <summary>In LUFS where the part is loudest.</summary>
    public double Loudness { get; }

    /// <summary>From -1, left, to 1, right.</summary>
    public double Pan { get; }

    /// <summary>The pitch of a stroke that is written without one.</summary>
    public int Stroke { get; }

    /// <summary>Parts change their tone from take to take.</summary>
    public Tone ToneOf(int take) => tones[take % tones.Length];
}
