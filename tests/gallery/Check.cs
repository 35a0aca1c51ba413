using Engine;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>Opens every flat page, makes its window wide, and tells what is wrong with it before and after that.</summary>
internal static class Check
{
    /// <summary>What nobody sees missing at the edge of the screen, in units of the canvas.</summary>
    private const float Unnoticed = 4;

    /// <summary>What moves to another place has arrived there by then.</summary>
    private const double SecondsToSettle = 0.6;

    public static int Run()
    {
        var faults = Exhibits.Flat
            .SelectMany(exhibit => FaultsOf(exhibit).Distinct().Select(fault => $"{exhibit.Name}: {fault}"))
            .ToList();
        faults.ForEach(Console.WriteLine);
        Console.WriteLine($"{Exhibits.Flat.Count()} pages, {faults.Count} faults");
        return faults.Count == 0 ? 0 : 1;
    }

    private static List<string> FaultsOf(Exhibit exhibit)
    {
        var faults = new List<string>();

        try
        {
            using var showing = new Showing(exhibit, new Options(exhibit.Name, ""), faults.Add);

            if (!exhibit.IsScenery)
            {
                faults.AddRange(LeavingTheScreen(showing));
                Widen(showing.Host);
                faults.AddRange(LeavingTheScreen(showing).Select(static fault => $"{fault} when it is made wide"));
            }
        }
        catch (Exception exception)
        {
            faults.Add($"does not open: {exception}");
        }

        return faults;
    }

    private static void Widen(Host host)
    {
        host.Screen.Resize(1920, 1080);

        for (var second = 0.0; second < SecondsToSettle; second += 0.05)
        {
            host.Step(0.05);
        }
    }

    private static IEnumerable<string> LeavingTheScreen(Showing showing)
    {
        var screen = showing.Host.Canvas.Size;
        var graphics = showing.Host.Scene.All<Graphic>().Where(graphic => graphic.IsActive);

        // What is larger than the screen is not meant to be seen as a whole, nor is light; and paper may fall out of it.
        return from graphic in graphics
               where graphic is not Rays && graphic.Parent is not FlyingPieces
               let area = SeenArea.Of(graphic)
               where !area.IsEmpty && area.Size.X <= screen.X && area.Size.Y <= screen.Y
               where !area.LiesIn(new SeenArea(-screen / 2, screen / 2), Unnoticed)
               select $"{Showing.ClassesOf(graphic)} leaves the screen";
    }
}
