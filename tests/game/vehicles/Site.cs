using Engine.Scene;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Vehicles;

namespace GameTests.Vehicles;

/// <summary>The game without its island: vehicles drive between buildings that a test has filled.</summary>
public sealed class Site : IDisposable
{
    private readonly GameRun game = new();

    public Site(int dumpers = 1)
    {
        game.Start();
        Unit(UpgradeTypes.GoldRefineryDumperAmount).Level = dumpers;
    }

    public double Time => game.Host.Clock.Time;

    /// <summary>Stands in for the tutorials of all vehicle services that are opened later.</summary>
    public FakeTutorials? Tutorial { get; set; }

    public T Get<T>()
        where T : class => game.Get<T>();

    public UnitModel Unit(UpgradeTypes type) => game.Unit(type);

    public HaulageLine Open(Fleet fleet, Store from, Store to)
    {
        var line = new HaulageLine(fleet, from, to);
        Add(from, to, line);

        if (Tutorial != null)
        {
            Get<MainTutorial>().TutorialService = line.Spawner.TutorialService = Tutorial;
        }

        return line;
    }

    public void Add(params ReadOnlySpan<object> things)
    {
        var corner = new SceneObject("Corner");

        foreach (var thing in things)
        {
            if (thing is SceneObject child)
            {
                corner.Add(child);
            }
            else
            {
                corner.Add((Component)thing);
            }
        }

        game.Host.Scene.Add(corner);
    }

    public void Run(double seconds) => game.Play(seconds, 0.02);

    public void Dispose() => game.Dispose();
}
