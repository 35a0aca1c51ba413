using Engine;
using Engine.Canvas;
using Gallery;
using Shaftwell.Ui;

namespace Bench;

/// <summary>What the interface costs: painted for the first time, at rest, and while the coins are counting.</summary>
internal static class CanvasBench
{
    public static void Run()
    {
        Show("HUD, all code new", () => new HudPage());
        Show("HUD", () => new HudPage());
        Show("window", () => new UpgradePage());
    }

    private static void Show(string name, Func<Element> create)
    {
        using var host = new Host(new HostOptions { DataFolder = Path.GetTempPath() });
        using var scope = host.Enter();
        Icons.Number(host.Canvas.Sprites);
        Element page = null!;
        Measure.Once($"{name}: make", () => page = create());
        Measure.Once($"{name}: first step", () =>
        {
            host.Scene.Add(new CanvasLayer { Content = { page } });
            host.Step(0.02);
        });
        using var painter = new CanvasPainter(host);
        var quads = 0;
        Measure.Once($"{name}: paint everything", () => quads = painter.Paint().Length);
        Console.WriteLine($"{name}: {quads} quads");
        Measure.Often($"{name}: step at rest", () => host.Step(0.02));
        Measure.Often($"{name}: painter at rest", () => painter.Paint());

        var label = page.GetAllChildren().OfType<Label>().First(label => label.Text.Contains("12"));
        var count = 0;
        Measure.Often($"{name}: a number counts", () =>
        {
            label.Text = $"{++count / 100f:0.00} M";
            host.Canvas.Find(default);
            painter.Paint();
        });
    }

    private static IEnumerable<Element> GetAllChildren(this Element element) =>
        element.Children.OfType<Element>().SelectMany(child => child.GetAllChildren().Prepend(child));
}
