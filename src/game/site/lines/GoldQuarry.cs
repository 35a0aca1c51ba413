using Shaftwell.Production;
using Shaftwell.Scene;

namespace Shaftwell.Site;

/// <summary>The pit of the gold mine, which the excavator digs away layer by layer.</summary>
public sealed class GoldQuarry : OpenPit
{
    /// <summary>Half the width of the furrow that the bucket leaves.</summary>
    private const float BrushRadius = 1.7f;

    public GoldQuarry()
        : base("Planes", Quarry.Gold, BrushRadius, Clouds.DiggingDust())
    {
        var stand = new ExcavatorStand(Quarry.Gold, Palette.Gold);
        var excavator = stand.Excavator;
        excavator.Add(new MachinesJoy(Palette.Gold, Line.Gold.Mine.Speed, Line.Gold.Mine.GemChance)
        {
            Body = excavator.Body,
            RoomToGrow = new Vector3(0.55f),
            Work = excavator.Player,
        });
        excavator.Add(new TierMachine(UpgradeGroups.GoldMine));
        excavator.Bucket.Add(Drawing.Dust);
        excavator.Bucket.Add(Brush.At(0, 0, -BrushRadius));
        Controller = new ExcavatorController
        {
            Cabin = excavator.House,
            Shoulder = excavator.Shoulder,
            DrawController = Drawing,
            Binder = Binder,
        };
        Controller.CompleteEvent.Add(Binder.NextLevel);
        Binder.LevelChanged.Add(layer =>
        {
            Controller.MaxLength = Binder.MaxRadius;
            stand.GoTo(layer, Binder.MaxRadius);
            excavator.Goal = Places.OreTrough.PointOf(OreTrough.Cell(layer / Quarry.SubLevelCount));
            MakeRoom(Binder.Levels[layer].Plane.WorldPosition);
        });

        var ground = Binder.Levels[0];
        var survey = new SurveyMarks(Quarry.Gold, ground.Plane);
        ground.Scanner.Scanned.Add(survey.Refresh);
        Add(survey);
        Add(stand);
        Add(new FlyingOre(excavator, Palette.Gold));
        Add(Controller);
    }

    public ExcavatorController Controller { get; }

    /// <summary>Clears the ground under the excavator's pillar, which later sinks through it.</summary>
    private void MakeRoom(Vector3 middle)
    {
        foreach (var (distance, strokes) in (ReadOnlySpan<(float, int)>)[(0, 1), (1.5f, 8), (3.1f, 20)])
        {
            for (var i = 0; i < strokes; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / strokes);
                Drawing.Dig(middle + (distance * new Vector3(sin, 0, cos)));
            }
        }
    }
}
