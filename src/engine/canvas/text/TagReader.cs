/*
 * Splits a text into runs that each carry a size factor, a colour and perhaps a sprite. Read goes
 * from one bracket to the next and hands what stands inside to Apply, which changes a stack or
 * adds a sprite run, while AddText gives its runs the tops of both stacks. Runs and stacks live as
 * long as the reader, so a second Read would append to the same list.
 */
using System.Globalization;

namespace Engine.Canvas;

/// <summary>
/// Takes a text with tags apart: size, colour and sprites by number. Whatever is no tag is shown as it stands.
/// </summary>
internal sealed class TagReader(string text, float size, SpriteBook sprites)
{
    private static readonly Dictionary<string, Colour> ColourNames = new()
    {
        ["black"] = 0x000000, ["blue"] = 0x0000FF, ["green"] = 0x008000, ["grey"] = 0x808080, ["orange"] = 0xFFA500,
        ["purple"] = 0x800080, ["red"] = 0xFF0000, ["white"] = 0xFFFFFF, ["yellow"] = 0xFFFF00,
    };

    private readonly List<TextRun> runs = [];
    private readonly Stack<float> sizes = new([1f]);
    private readonly Stack<Colour?> colours = new([null]);

    public List<TextRun> Read()
    {
        var begin = 0;
        var open = text.IndexOf('<');

        while (open >= 0)
        {
            var close = text.IndexOf('>', open);

            if (close < 0)
            {
                break;
            }

            var before = runs.Count;
            // Must come before Apply, which changes the stacks that this text still needs.
            AddText(begin, open);

            if (Apply(text[(open + 1)..close]))
            {
                begin = close + 1;
                open = text.IndexOf('<', begin);
            }
            else
            {
                // Takes the text back and leaves begin alone, so "a<b>c" ends up as one run.
                runs.RemoveRange(before, runs.Count - before);
                open = text.IndexOf('<', open + 1);
            }
        }

        AddText(begin, text.Length);
        return runs;
    }

    private void AddText(int begin, int end)
    {
        if (end > begin)
        {
            runs.Add(new TextRun(text[begin..end], sizes.Peek(), colours.Peek()));
        }
    }

    private bool Apply(string tag)
    {
        var parts = tag.Split('=', 2);
        var value = parts.Length > 1 ? parts[1].Trim('"') : "";

        return parts[0] switch
        {
            "size" => TryPushSize(value),
            "/size" => TryPop(sizes),
            "color" => TryPushColour(value),
            "/color" => TryPop(colours),
            "sprite" => TryAddSprite(value),
            _ => false,
        };
    }

    /// <summary>"+15" and "-5" are added to the size of the text, "40" replaces it.</summary>
    private bool TryPushSize(string value)
    {
        if (!float.TryParse(value, CultureInfo.InvariantCulture, out var units))
        {
            return false;
        }

        // Relative to the text's own size, not to an enclosing tag: at 20, "+15" gives 1.75 and
        // "40" gives 2.
        sizes.Push(MathF.Max(1, value[0] is '+' or '-' ? size + units : units) / size);
        return true;
    }

    private bool TryPushColour(string value)
    {
        if (ColourNames.TryGetValue(value, out var colour))
        {
            colours.Push(colour);
            return true;
        }

        // Only six digits count; whatever follows them is ignored.
        if (value.Length < 7 || value[0] != '#'
            || !int.TryParse(value.AsSpan(1, 6), NumberStyles.HexNumber, null, out var rgb))
        {
            return false;
        }

        colours.Push(rgb);
        return true;
    }

    private bool TryAddSprite(string value)
    {
        if (!int.TryParse(value, out var number) || !sprites.Numbered.TryGetValue(number, out var sprite))
        {
            return false;
        }

        runs.Add(new TextRun("", sizes.Peek(), colours.Peek(), sprite));
        return true;
    }

    /// <summary>
    /// The bottom entry stays, so Peek cannot fail; a surplus closing tag is shown as text.
    /// </summary>
    private static bool TryPop<T>(Stack<T> values) => values.Count > 1 && values.TryPop(out _);
}
