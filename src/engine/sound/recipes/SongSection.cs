namespace Engine.Sound;

/// <summary>A few bars of a song with what each part plays in them.</summary>
internal sealed class SongSection(double beatsInBar)
{
    private readonly Dictionary<string, SongNote[]> lines = [];
    private int[][] chords = [];

    public int Bars => chords.Length;

    /// <summary>Sets the chord of each bar: its lowest note is for the bass.</summary>
    public void ReadChords(RecipeLine line, IReadOnlyDictionary<string, int[]> known) =>
        chords = Array.ConvertAll(BarsOf(line), bar => RecipeLine.Known(known, bar[0]));

    /// <summary>
    /// Reads the bars of a part, with | between them. The words of a bar share it equally: a note, a digit for one of
    /// the chord, * for all above its bass, x for a stroke, - to hold on, . for silence.
    /// </summary>
    public void ReadPart(RecipeLine line, SongPart part)
    {
        var bars = BarsOf(line);
        var notes = new List<SongNote>();

        for (var i = 0; i < Bars; i++)
        {
            // A line with fewer bars than the section starts again.
            var words = bars[i % bars.Length];

            for (var word = 0; word < words.Length; word++)
            {
                if (words[word] is "." or "-")
                {
                    continue;
                }

                var end = word + 1;

                while (end < words.Length && words[end] == "-")
                {
                    end++;
                }

                var beat = (i + ((double)word / words.Length)) * beatsInBar;
                var length = (double)(end - word) / words.Length * beatsInBar;
                notes.Add(new SongNote(beat, length, PitchesOf(words[word], chords[i], part)));
            }
        }

        lines[part.Name] = [.. notes];
    }

    public SongNote[] NotesOf(SongPart part) => lines.GetValueOrDefault(part.Name, []);

    private static string[][] BarsOf(RecipeLine line) =>
        Array.ConvertAll(
            string.Join(' ', line.Words).Split('|'),
            bar => bar.Split(' ', StringSplitOptions.RemoveEmptyEntries) is { Length: > 0 } words
                ? words
                : throw new FormatException("a bar is empty"));

    private static int[] PitchesOf(string word, int[] chord, SongPart part) => word switch
    {
        "x" => [part.Stroke],
        "*" => chord[1..],
        [>= '0' and <= '9' and var digit] when digit - '0' < chord.Length => [chord[digit - '0']],
        _ => [Pitch.Parse(word)],
    };
}

/// <summary>One or more notes that are struck together; times count in beats of the section.</summary>
internal readonly record struct SongNote(double Beat, double Length, int[] Pitches);
