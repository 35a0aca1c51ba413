using Engine.Canvas;

namespace Gallery;

/// <summary>Widgets and windows.</summary>
internal static partial class Exhibits
{
    private static readonly Exhibit[] OnCanvas =
    [
        Flat("letters", () => new LettersPage()),
    ];

    private static Exhibit Flat(string name, Func<Element> create) =>
        new(name, () => new CanvasLayer { Content = { create() } }, IsFlat: true);
}
