using System.Runtime.CompilerServices;

namespace Engine.Sound;

/// <summary>
/// Music. Its versions are takes: each has its own order of sections and its own leading tones, and all end alike, so
/// that any may follow any other.
/// </summary>
internal sealed class Song : SoundClip
{
    private const float RoomLevel = 0.2f;

    /// <summary>How long the last notes of a take may ring on, also into the next one, in seconds.</summary>
    private const int Overhang = 3;

    private readonly IReadOnlyDictionary<string, Tone> tones;
    private readonly Dictionary<string, int[]> chords = [];
    private readonly Dictionary<string, SongPart> parts = [];
    private readonly Dictionary<string, SongSection> sections = [];
    private readonly List<SongSection[]> takes = [];
    private SongSection? section;
    private double secondsPerBeat;
    private double beatsInBar;
    private double swing;
    private (double From, double To) rest;

    public Song(string name, IReadOnlyDictionary<string, Tone> tones)
        : base(name, SoundKind.Music)
    {
        this.tones = tones;
        Versions = 0;
    }

    public override bool IsLong => true;

    private SongSection Section => section ?? throw new FormatException("no section stands before it");

    /// <summary>Reads the next line of the song's text.</summary>
    public void Read(RecipeLine line)
    {
        switch (line.Name)
        {
            case "song":
                secondsPerBeat = 60 / line.Take("tempo", 100);
                beatsInBar = line.Take("beats", 4);
                swing = line.Take("swing", 0);
                rest = RecipeLine.Range(line.Take("rest", "0"));
                break;
            case "part":
                parts[line.Word(0)] = new SongPart(line, tones);
                break;
            case "chord":
                chords[line.Word(0)] = Array.ConvertAll(line.Words[1..], Pitch.Parse);
                break;
            case "section":
                section = new SongSection(beatsInBar);
                sections[line.Word(0)] = section;
                break;
            case "chords":
                Section.ReadChords(line, chords);
                break;
            case "take":
                takes.Add(Array.ConvertAll(line.Words, name => RecipeLine.Known(sections, name)));
                Versions = takes.Count;
                break;
            default:
                Section.ReadPart(line, RecipeLine.Known(parts, line.Name));
                break;
        }
    }

    public override double Seconds(int version) =>
        takes[version].Sum(section => section.Bars) * beatsInBar * secondsPerBeat;

    public override Waveform Make(int version)
    {
        var length = (int)((Seconds(version) + Overhang) * Waveform.Rate);
        using var lines = new SongLines(3 * length);
        var left = lines.Samples[..length];
        var right = lines.Samples[length..(2 * length)];
        var line = lines.Samples[(2 * length)..];

        foreach (var part in parts.Values)
        {
            line.Clear();
            Play(part, version, line);
            var gain = Loudness.Gain(Loudness.Energy(line), part.Loudness);
            var (toRight, toLeft) = Math.SinCos((part.Pan + 1) * Math.PI / 4);
            Mix(line, left, (float)toLeft * gain);
            Mix(line, right, (float)toRight * gain);
        }

        new Room().Add(left, right, RoomLevel);
        var samples = new short[2 * length];
        Mastering.Write(left, 1, samples, channels: 2);
        Mastering.Write(right, 1, samples.AsSpan(1), channels: 2);
        return new Waveform(samples, 2);
    }

    internal override int Choose(int? last, double secondsAgo, Random random) =>
        last is { } take ? (take + 1) % Versions : random.Next(Versions);

    internal override double Rest(int passes, Random random) =>
        passes % 2 == 0 ? rest.From + (random.NextDouble() * (rest.To - rest.From)) : 0;

    private void Play(SongPart part, int take, Span<float> line)
    {
        const double StrumDelay = 0.016;
        const double Unevenness = 0.008;
        var tone = part.ToneOf(take);
        var random = new Random(part.Name.Length + take);
        var firstBeat = 0.0;

        foreach (var section in takes[take])
        {
            foreach (var note in section.NotesOf(part))
            {
                var time = ((firstBeat + Swing(note.Beat)) * secondsPerBeat) + (random.NextDouble() * Unevenness);
                var force = (float)(Accent(note.Beat) * (0.9 + (random.NextDouble() / 5)));

                foreach (var pitch in note.Pitches)
                {
                    var hold = note.Length * secondsPerBeat;
                    tone.Play(line, new Stroke(time, pitch, hold, force, (uint)random.Next()));
                    time += StrumDelay;
                }
            }

            firstBeat += section.Bars * beatsInBar;
        }
    }

    /// <summary>The first beat of a bar is the strongest, and what falls between beats is light.</summary>
    private double Accent(double beat) => beat % beatsInBar == 0 ? 1 : beat % 1 == 0 ? 0.9 : 0.78;

    /// <summary>Lets the second half of each beat come a little late.</summary>
    private double Swing(double beat)
    {
        var whole = Math.Floor(beat);
        var part = beat - whole;
        return whole + (part < 0.5 ? part * (1 + swing) : part + (swing * (1 - part)));
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Mix(ReadOnlySpan<float> line, Span<float> target, float gain)
    {
        for (var i = 0; i < line.Length; i++)
        {
            target[i] += line[i] * gain;
        }
    }
}
