using System.Numerics;
using Engine.Input;
using Engine.Picture;
using Engine.Scene;

namespace Engine.Canvas;

/// <summary>
/// The whole interface of a game, in front of its world. Its units stay the same on every screen: there are always at
/// least <see cref="LeastSize"/> of them, counted from the middle, and the tighter side sets the scale.
/// </summary>
public sealed class ScreenCanvas : IPointerSurface
{
    public static readonly Vector2 LeastSize = new(1080, 1800);

    private readonly Screen screen;
    private readonly List<CanvasLayer> layers = [];
    private readonly List<Element> stale = [];

    internal ScreenCanvas(Host host)
    {
        screen = host.Screen;
        screen.Resized.Add(PlaceRoots);
        host.Pointers.Add(this);
        Sprites = new SpriteBook(host.ResourceFolder);
        Words = new WordMaker(this);
    }

    /// <summary>Canvases lie in front of the world.</summary>
    public int Order => 0;

    /// <summary>How many pixels a unit has.</summary>
    public float Scale => MathF.Min(screen.Width / LeastSize.X, screen.Height / LeastSize.Y);

    /// <summary>The size of the screen in units.</summary>
    public Vector2 Size => screen.Size / Scale;

    public SpriteBook Sprites { get; }

    /// <summary>Such as "en" or "zh-Hant". Some languages write the same letters differently.</summary>
    public string Language { get; set; } = "en";

    internal WordMaker Words { get; }

    /// <summary>All layers that are on, the hindmost first.</summary>
    internal IReadOnlyList<CanvasLayer> Layers => layers;

    /// <summary>From pixels, counted from the top left corner, to the canvas.</summary>
    public Vector2 FromScreen(Vector2 screenPoint) => (screenPoint - screen.Size / 2) * new Vector2(1, -1) / Scale;

    /// <summary>Where a camera shows a place of the world.</summary>
    public Vector2 FromWorld(Vector3 place, Camera camera) => FromScreen(camera.ToScreen(place));

    /// <summary>From the canvas to pixels, counted from the top left corner.</summary>
    public Vector2 ToScreen(Vector2 canvasPoint) => canvasPoint * new Vector2(1, -1) * Scale + screen.Size / 2;

    public SceneObject? Find(Vector2 screenPoint)
    {
        LayOut();
        var point = FromScreen(screenPoint);

        for (var i = layers.Count - 1; i >= 0; i--)
        {
            if (layers[i].FindTapped(point) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>Gives all that has changed its size and place.</summary>
    internal void LayOut()
    {
        for (var i = 0; i < stale.Count; i++)
        {
            stale[i].LayOutAgain();
        }

        stale.Clear();
    }

    internal void ExpectLayout(Element element) => stale.Add(element);

    internal void Add(CanvasLayer layer)
    {
        var place = layers.Count;

        while (place > 0 && layers[place - 1].Order > layer.Order)
        {
            place--;
        }

        layers.Insert(place, layer);
    }

    internal void Remove(CanvasLayer layer) => layers.Remove(layer);

    private void PlaceRoots()
    {
        foreach (var layer in layers)
        {
            Element root = layer;

            while (root.Parent is Element parent)
            {
                root = parent;
            }

            // A layer can lie in an element that lies on no layer itself.
            if (root == layer || root is not CanvasLayer)
            {
                root.PlaceByAnchor();
            }
        }
    }
}
