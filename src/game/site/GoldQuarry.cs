using System.Numerics;
using Engine.Scene;
using Shaftwell.Scene;

namespace Shaftwell.Site;

/// <summary>The pit of the gold mine, which the excavator digs away layer by layer.</summary>
public sealed class GoldQuarry : SceneObject
{
    /// <summary>Half the width of the furrow that the bucket leaves.</summary>
    private const float BrushRadius = 1.7f;

    private const float RockDistance = 1.15f;

    public GoldQuarry()
        : base("Planes")
    {
        var quarry = Quarry.Gold;
        var stand = new ExcavatorStand(quarry, Palette.Gold);
        var excavator = stand.Excavator;
        var dust = Clouds.DiggingDust();
        var destroyer = new RockDestroyer((int)(BrushRadius * RocksPlane.MapSize / RocksPlane.SizeOf(quarry)));
        excavator.Bucket.Add(dust);
        var brush = new SceneObject("Brush") { destroyer };
        brush.Position = new Vector3(0, 0, -BrushRadius);
        excavator.Bucket.Add(brush);

        var levels = new List<Level>();

        for (var i = 0; i < Quarry.Layers; i++)
        {
            levels.Add(AddLevel(quarry, i, levels.LastOrDefault()?.Plane));
        }

        var drawing = new IndependentDrawController { Destroyer = destroyer, Dust = dust };
        Binder = new LevelBinder { Levels = levels, DrawController = drawing };
        Controller = new ExcavatorController
        {
            Cabin = excavator.House,
            Shoulder = excavator.Shoulder,
            DrawController = drawing,
            Binder = Binder,
        };
        Controller.CompleteEvent.Add(Binder.NextLevel);
        Binder.LevelChanged.Add(layer =>
        {
            Controller.MaxLength = Binder.MaxRadius;
            stand.GoTo(layer, Binder.MaxRadius);
            excavator.Goal = SiteMap.Origin + Places.OreTrough.PointOf(OreTrough.Cell(layer / Quarry.LayersInGroup));
            MakeRoom(drawing, Binder.Levels[layer].Plane.WorldPosition);
        });

        var survey = new SurveyMarks(quarry, levels[0].Plane);
        levels[0].Scanner.Scanned.Add(survey.Refresh);
        Add(survey);
        Add(new Bedrock(quarry));
        Add(stand);
        Add(new FlyingOre(excavator, Palette.Gold));
        Add(drawing);
        Add(Binder);
        Add(Controller);
    }

    public LevelBinder Binder { get; }

    public ExcavatorController Controller { get; }

    /// <summary>Clears the ground under the excavator's pillar, which later sinks through it.</summary>
    private static void MakeRoom(IndependentDrawController drawing, Vector3 middle)
    {
        foreach (var (distance, strokes) in (ReadOnlySpan<(float, int)>)[(0, 1), (1.5f, 8), (3.1f, 20)])
        {
            for (var i = 0; i < strokes; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / strokes);
                drawing.Dig(middle + (distance * new Vector3(sin, 0, cos)));
            }
        }
    }

    private Level AddLevel(Quarry quarry, int layer, RocksPlane? above)
    {
        var plane = new RocksPlane(quarry, layer, above);
        var pool = new Pool(plane.RockColour, Palette.Gold.Treasure);
        var scanner = new MapScanner(plane, pool, RockDistance, ScannerMode.Circle);
        plane.Add(scanner);
        Add(plane);
        Add(pool);
        return new Level(plane, scanner, new MaskStore(plane.Map, ""));
    }
}
