using Engine;
using Engine.Canvas;
using Gallery;
using Shaftwell.Ui;

namespace Bench;

/// <summary>What the interface costs: painted for the first time, at rest, and while a number counts.</summary>
internal static class CanvasBench
{
    public static void Run()
    {
        Show("window, all code new");
        Show("window");
    }

    private static void Show(string name)
    {
        using var host = new Host(new HostOptions { DataFolder = Path.GetTempPath() });
        using var scope = host.Enter();
        Icons.Number(host.Canvas.Sprites);
        Element page = null!;
        Measure.Once($"{name}: make", () => page = new UpgradePage());
        Measure.Once($"{name}: first step", () =>
        {
            host.Scene.Add(new CanvasLayer { Content = { page } });
            host.Step(0.02);
        });
        using var painter = new CanvasPainter(host);
        Measure.Once($"{name}: paint everything", () => painter.Paint());
        Measure.Often($"{name}: step at rest", () => host.Step(0.02));
        Measure.Often($"{name}: painter at rest", () => painter.Paint());
        Console.WriteLine($"{name}: {painter.Paint().Length} quads");

        var label = page.GetAllBelow<Label>().First(label => label.Text.Contains("12"));
        var count = 0;
        Measure.Often($"{name}: a number counts", () =>
        {
            label.Text = $"{++count / 100f:0.00} M";
            host.Canvas.Find(default);
            painter.Paint();
        });
    }
}
