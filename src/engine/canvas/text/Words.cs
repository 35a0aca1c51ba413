using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>
/// A text taken apart into words, with the glyphs of each. Its lists serve the next text, too: numbers change all the time.
/// </summary>
internal sealed class Words
{
    private readonly List<Word> words;
    private readonly List<Letters> letters;
    private readonly List<ushort> glyphs;
    private readonly List<SKPoint> places;

    // The letters from here on belong to no word yet.
    private int open;

    public Words() => (words, letters, glyphs, places) = ([], [], [], []);

    /// <summary>Keeps a text for whoever needs it longer than until the next one.</summary>
    public Words(Words text) => (words, letters, glyphs, places) =
        ([.. text.words], [.. text.letters], [.. text.glyphs], [.. text.places]);

    public ReadOnlySpan<Word> All => CollectionsMarshal.AsSpan(words);

    /// <summary>Whether a word has begun.</summary>
    public bool IsOpen => letters.Count > open;

    public ReadOnlySpan<Letters> LettersOf(in Word word) => CollectionsMarshal.AsSpan(letters)[word.Letters];

    public ReadOnlySpan<ushort> GlyphsOf(in Letters part) => CollectionsMarshal.AsSpan(glyphs)[part.Glyphs];

    /// <summary>Where each glyph stands, seen from the first one.</summary>
    public ReadOnlySpan<SKPoint> PlacesOf(in Letters part) => CollectionsMarshal.AsSpan(places)[part.Glyphs];

    public int CountLetters()
    {
        var count = 0;

        foreach (var word in words)
        {
            count += word.Space > 0 ? 1 : 0;

            foreach (var part in LettersOf(word))
            {
                count += part.Count;
            }
        }

        return count;
    }

    /// <summary>Finds the end of a line that begins with a word and may not be wider than a limit.</summary>
    public int EndOfLine(int begin, float limit)
    {
        var used = 0f;

        for (var i = begin; ; i++)
        {
            if (used > 0 && used + words[i].Width > limit)
            {
                return i;
            }

            if (words[i].EndsLine)
            {
                return i + 1;
            }

            used += words[i].Width + words[i].Space;
        }
    }

    /// <summary>The width of some words on one line.</summary>
    public float WidthOf(Range line)
    {
        var width = 0f;

        foreach (var word in All[line])
        {
            width += word.Width + word.Space;
        }

        return width - words[line.End.Value - 1].Space;
    }

    public void Clear()
    {
        words.Clear();
        letters.Clear();
        glyphs.Clear();
        places.Clear();
        open = 0;
    }

    public void Add(ushort glyph, SKPoint place)
    {
        glyphs.Add(glyph);
        places.Add(place);
    }

    /// <summary>Adds letters to the open word: they have all glyphs that were added since the last ones.</summary>
    public void AddLetters(float width, TextRun run, Face? face)
    {
        var begin = letters.Count > 0 ? letters[^1].Glyphs.End : 0;
        letters.Add(new Letters(begin..glyphs.Count, width, run, face));
    }

    public void EndWord(float space, bool endsLine)
    {
        var width = 0f;

        foreach (var part in CollectionsMarshal.AsSpan(letters)[open..])
        {
            width += part.Width;
        }

        words.Add(new Word(open..letters.Count, width, space, endsLine));
        open = letters.Count;
    }
}
