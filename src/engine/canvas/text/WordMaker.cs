using System.Text;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>Splits a text where it may go on in a new line, and finds the glyphs of each word.</summary>
internal sealed class WordMaker(ScreenCanvas canvas)
{
    private const float Tracking = 0.03f;
    private const float SpriteSize = 1.2f;

    /// <summary>What must not stand at the beginning of a line, even where every letter may.</summary>
    private const string Closing = "、。，．！？：；）」』】》〉…ー々っッゃゅょャュョ!?,.:;)%";

    /// <summary>After these a new word begins.</summary>
    private const string Pauses = "、。，．！？：；）」』】》〉…・";

    private readonly HarfBuzzSharp.Buffer letters = new();

    /// <param name="text">What is written, with tags.</param>
    /// <param name="style">How the letters look.</param>
    /// <param name="words">Takes the words instead of those that it has.</param>
    public void Make(string text, TextStyle style, Words words)
    {
        words.Clear();

        if (text.Contains('<'))
        {
            foreach (var run in new TagReader(text, style.Size, canvas.Sprites).Read())
            {
                Add(run, style.IsHeavy, words);
            }
        }
        else
        {
            Add(new TextRun(text, 1, null), style.IsHeavy, words);
        }

        words.EndWord(0, true);
    }

    /// <summary>Whether a line may begin with this letter without a space before it.</summary>
    private static bool BreaksBefore(Rune letter) =>
        letter.Value is >= 0x2E80 and < 0xAC00 or >= 0xF900 and < 0xFB00 && !IsClosing(letter);

    /// <summary>
    /// Whether two letters belong to one Japanese word, so that a line that breaks between them is hard to read. It begins
    /// with signs or foreign letters and ends in the soft ones of hiragana, often with a particle; "o" closes it.
    /// </summary>
    private bool AreOneWord(char before, int letter) => letter switch
    {
        >= 0x3041 and <= 0x3096 => before != 'を' && !Pauses.Contains(before),
        >= 0x30A1 and <= 0x30FC and not 0x30FB => before is >= '\u30A1' and <= '\u30FC' and not '\u30FB',
        _ => before is 'お' or 'ご' || (before >= 0x4E00 && canvas.Language == "ja"),
    };

    private static bool IsClosing(Rune letter) => letter.IsBmp && Closing.Contains((char)letter.Value);

    private void Add(TextRun run, bool isHeavy, Words words)
    {
        if (run.Sprite != null)
        {
            words.AddLetters(SpriteSize * run.Size, run, null);
            return;
        }

        Face? face = null;
        var (begin, end) = (0, 0);

        foreach (var letter in run.Text.EnumerateRunes())
        {
            if (letter.Value is ' ' or '\n')
            {
                AddPart();
                words.EndWord(SpaceWidth(isHeavy) * run.Size, letter.Value == '\n');
                begin = ++end;
                continue;
            }

            var next = Fonts.For(letter, isHeavy, canvas.Language);

            if (next != face)
            {
                AddPart();
                face = next;
            }

            if (BreaksBefore(letter) && (end > begin || words.IsOpen)
                && !(end > begin && AreOneWord(run.Text[end - 1], letter.Value)))
            {
                AddPart();
                words.EndWord(0, false);
            }

            end += letter.Utf16SequenceLength;
        }

        AddPart();

        void AddPart()
        {
            if (end > begin)
            {
                Shape(run.Text.AsSpan(begin..end), face!, run, words);
                begin = end;
            }
        }
    }

    private void Shape(ReadOnlySpan<char> text, Face face, TextRun run, Words words)
    {
        letters.ClearContents();
        letters.AddUtf16(text);
        letters.GuessSegmentProperties();
        face.Shaper.Shape(letters);
        var glyphs = letters.GetGlyphInfoSpan();
        var places = letters.GetGlyphPositionSpan();
        var (unit, track) = (run.Size / Face.ShapedSize, Tracking * run.Size);
        var x = 0f;

        for (var i = 0; i < glyphs.Length; i++)
        {
            var place = new SKPoint(x + (places[i].XOffset * unit), -places[i].YOffset * unit);
            words.Add((ushort)glyphs[i].Codepoint, place);
            x += (places[i].XAdvance * unit) + track;
        }

        words.AddLetters(x, run, face);
    }

    private static float SpaceWidth(bool isHeavy) =>
        Fonts.Own(isHeavy).Font.MeasureText(" ") / Face.MeasuredSize + Tracking;
}
