using System.Collections.Concurrent;
using System.Numerics;
using Engine.Log;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>Finds and reads the sprites of a game. A missing or broken one is reported once and shown as a placeholder.</summary>
public sealed class SpriteBook
{
    private static readonly string[] Endings = [".svg", ".webp", ".png"];

    private readonly string folder;
    private readonly ConcurrentDictionary<(Sprite Sprite, float Outline), SpriteFile?> files = [];

    internal SpriteBook(string resourceFolder) => folder = Path.Combine(resourceFolder, "sprites");

    /// <summary>Pictures that texts call by number: &lt;sprite=2&gt;.</summary>
    public Dictionary<int, Sprite> Numbered { get; } = [];

    /// <summary>The sprite of that name, or none if the atlas has no such file.</summary>
    public Sprite? Find(string atlas, string name)
    {
        var sprite = new Sprite(atlas, name);
        return PathOf(sprite) == null ? null : sprite;
    }

    public bool HasAtlas(string atlas) => Directory.Exists(Path.Combine(folder, atlas));

    /// <summary>The names of all sprites of an atlas, in alphabetical order.</summary>
    public IEnumerable<string> NamesIn(string atlas) =>
        Directory.EnumerateFiles(Path.Combine(folder, atlas))
            .Where(file => Endings.Contains(Path.GetExtension(file)))
            .Select(file => Path.GetFileNameWithoutExtension(file))
            .Order(StringComparer.Ordinal);

    /// <summary>How large the sprite was drawn.</summary>
    public Vector2 SizeOf(Sprite sprite) => Open(sprite, 1)?.Size ?? new Vector2(128);

    /// <summary>Paints a sprite into a box, as large as fits without bending it.</summary>
    internal void Paint(SKCanvas canvas, Sprite sprite, SKRect box)
    {
        var file = Open(sprite, OutlineFor(MathF.Max(box.Width, box.Height)));

        if (file == null)
        {
            canvas.Save();
            canvas.Translate(box.Left, box.Top);
            new MissingLook().Paint(canvas, box.Size);
            canvas.Restore();
            return;
        }

        var scale = MathF.Min(box.Width / file.Size.X, box.Height / file.Size.Y);
        canvas.Save();
        canvas.Translate(box.MidX - file.Size.X * scale / 2, box.MidY - file.Size.Y * scale / 2);
        canvas.Scale(scale);
        file.Paint(canvas);
        canvas.Restore();
    }

    /// <summary>The ink edge must not grow with the picture: large ones get a thinner one.</summary>
    private static float OutlineFor(float size) => size switch
    {
        <= 110 => 1,
        <= 180 => 0.75f,
        <= 260 => 0.58f,
        _ => 0.42f,
    };

    private SpriteFile? Open(Sprite sprite, float outline) => files.GetOrAdd((sprite, outline), Read);

    private SpriteFile? Read((Sprite Sprite, float Outline) key)
    {
        var path = PathOf(key.Sprite);

        if (path == null)
        {
            Journal.Error($"There is no sprite {key.Sprite}");
            return null;
        }

        try
        {
            return SpriteFile.Read(path, key.Outline);
        }
        catch (Exception exception)
        {
            Journal.Error($"The sprite {key.Sprite} cannot be read", exception);
            return null;
        }
    }

    private string? PathOf(Sprite sprite) =>
        Array.ConvertAll(Endings, ending => Path.Combine(folder, sprite.Atlas, sprite.Name + ending))
            .FirstOrDefault(File.Exists);
}
