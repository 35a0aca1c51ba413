using System.Collections.Concurrent;
using System.Numerics;
using Engine.Log;
using SkiaSharp;

namespace Engine.Canvas;

/// <summary>
/// Finds and reads the sprites of a game. One that is missing or broken is reported once and shown as a placeholder.
/// </summary>
public sealed class SpriteBook
{
    private static readonly string[] Endings = [".svg", ".webp", ".png"];

    private readonly string folder;
    private readonly ConcurrentDictionary<(Sprite Sprite, float Edge), ISpriteDrawing?> drawings = [];
    private readonly ConcurrentDictionary<string, SpriteList?> lists = [];

    internal SpriteBook(string resourceFolder) => folder = Path.Combine(resourceFolder, "sprites");

    /// <summary>Pictures that texts call by number: &lt;sprite=2&gt;.</summary>
    public Dictionary<int, Sprite> Numbered { get; } = [];

    /// <summary>The sprite of that name, or none if the atlas has none.</summary>
    public Sprite? Find(string atlas, string name)
    {
        var sprite = new Sprite(atlas, name);
        return PathOf(sprite) != null || ListOf(atlas)?.Find(name) != null ? sprite : null;
    }

    public bool HasAtlas(string atlas) => Directory.Exists(Path.Combine(folder, atlas)) || ListOf(atlas) != null;

    /// <summary>The names of all sprites of an atlas, in alphabetical order.</summary>
    public IEnumerable<string> NamesIn(string atlas)
    {
        var path = Path.Combine(folder, atlas);
        var files = Directory.Exists(path) ? Directory.EnumerateFiles(path) : [];
        return files.Where(file => Endings.Contains(Path.GetExtension(file)))
            .Select(file => Path.GetFileNameWithoutExtension(file))
            .Concat(ListOf(atlas)?.Names ?? [])
            .Order(StringComparer.Ordinal);
    }

    /// <summary>Whether its drawing has been read, for a small picture of it.</summary>
    internal bool Knows(Sprite sprite) => drawings.ContainsKey((sprite, 1));

    /// <summary>How large the sprite was drawn.</summary>
    public Vector2 SizeOf(Sprite sprite) => Open(sprite, 1)?.Size ?? new Vector2(128);

    /// <summary>Paints a sprite into a box, as large as fits without bending it.</summary>
    public void Paint(SKCanvas canvas, Sprite sprite, SKRect box)
    {
        var drawing = Open(sprite, EdgeFor(MathF.Max(box.Width, box.Height)));
        canvas.Save();

        if (drawing == null)
        {
            canvas.Translate(box.Left, box.Top);
            new MissingLook().Paint(canvas, box.Size);
        }
        else
        {
            var scale = MathF.Min(box.Width / drawing.Size.X, box.Height / drawing.Size.Y);
            canvas.Translate(box.MidX - drawing.Size.X * scale / 2, box.MidY - drawing.Size.Y * scale / 2);
            canvas.Scale(scale);
            drawing.Paint(canvas);
        }

        canvas.Restore();
    }

    /// <summary>The ink edge must not grow with the picture: large ones get a thinner one.</summary>
    private static float EdgeFor(float size) => size switch
    {
        <= 110 => 1,
        <= 180 => 0.75f,
        <= 260 => 0.58f,
        _ => 0.42f,
    };

    private ISpriteDrawing? Open(Sprite sprite, float edge) => drawings.GetOrAdd((sprite, edge), Read);

    private ISpriteDrawing? Read((Sprite Sprite, float Edge) key)
    {
        try
        {
            if (PathOf(key.Sprite) is { } path)
            {
                return path.EndsWith(".svg", StringComparison.Ordinal)
                    ? new VectorDrawing(path, key.Edge)
                    : new PixelDrawing(path);
            }

            if (ListOf(key.Sprite.Atlas)?.Find(key.Sprite.Name) is not { } parts)
            {
                Journal.Error($"There is no sprite {key.Sprite}");
                return null;
            }

            var main = Open(parts[0], key.Edge);
            var mark = parts.Length > 1 ? Open(parts[1], 1) : null;
            return main != null && mark != null ? new MarkedDrawing(main, mark) : main;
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

    private SpriteList? ListOf(string atlas) => lists.GetOrAdd(atlas, atlas =>
    {
        var path = Path.Combine(folder, atlas + ".txt");
        return File.Exists(path) ? new SpriteList(path) : null;
    });
}
