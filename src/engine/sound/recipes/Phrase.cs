namespace Engine.Sound;

/// <summary>
/// One word of a recipe, played on one tone. "F4@70*.5~200" is the note F4 after 70 ms, half as strong, held for
/// 200 ms; "F4>C5" glides; "C5..A6:20@0..900" scatters 20 notes between C5 and A6 over 900 ms.
/// </summary>
internal sealed class Phrase
{
    private const string Marks = "@*~:";

    private readonly Tone tone;
    private readonly int note;
    private readonly int glideEnd;
    private readonly int highest;
    private readonly double start;
    private readonly double lastStart;
    private readonly double hold = 9;
    private readonly double level = 1;
    private readonly int count = 1;

    public Phrase(Tone tone, string word)
    {
        this.tone = tone;
        var end = EndOfPart(word, 0);
        var notes = word[..end].Split("..");
        var glide = notes[0].Split('>');
        note = Pitch.Parse(glide[0]);
        glideEnd = Pitch.Parse(glide[^1]);
        highest = Pitch.Parse(notes.Length > 1 ? notes[1] : glide[0]);

        while (end < word.Length)
        {
            var mark = word[end];
            var next = EndOfPart(word, end + 1);
            var (from, to) = RecipeLine.Range(word[(end + 1)..next]);
            end = next;

            switch (mark)
            {
                case '@':
                    (start, lastStart) = (from / 1000, to / 1000);
                    break;
                case '*':
                    level = from;
                    break;
                case '~':
                    hold = from / 1000;
                    break;
                default:
                    count = (int)from;
                    break;
            }
        }
    }

    /// <summary>When the last note has died away.</summary>
    public double End(int climb) => lastStart + tone.Seconds(Pitch.Climb(note, climb), hold);

    /// <param name="buffer">Where the notes are added.</param>
    /// <param name="climb">How many shared notes higher than written.</param>
    /// <param name="random">Makes each version as different as two strokes of a hand.</param>
    public void Play(Span<float> buffer, int climb, Random random)
    {
        var lowest = Pitch.Climb(note, climb);
        var top = Pitch.Climb(highest, climb);
        var glide = Pitch.Climb(glideEnd, climb) - lowest;

        for (var i = 0; i < count; i++)
        {
            var pitch = top > lowest ? Pitch.ToShared(random.Next(lowest, top)) : lowest;
            var time = start + ((lastStart - start) * (i + (random.NextDouble() * 0.8)) / count);
            var force = count > 1 ? 0.5 + (random.NextDouble() / 2) : 0.8 + (random.NextDouble() / 5);
            var mistuning = (random.NextDouble() - 0.5) / 10;
            var seed = (uint)random.Next();
            tone.Play(buffer, new Stroke(time, pitch + mistuning, hold, (float)(level * force), seed) { Glide = glide });
        }
    }

    private static int EndOfPart(string word, int from)
    {
        var end = word.AsSpan(from).IndexOfAny(Marks);
        return end < 0 ? word.Length : from + end;
    }
}
