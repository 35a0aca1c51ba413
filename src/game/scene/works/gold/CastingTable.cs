using Shaftwell.Production;
using Work = Shaftwell.Production.Foundry;

namespace Shaftwell.Scene;

/// <summary>
/// A table on which moulds move on, step by step, from one hood to the other. On their way a crane pours gold into them.
/// </summary>
public sealed class CastingTable : Part
{
    private const float Length = 8.2f;
    private const float Top = 0.7f;
    private const float Step = 1;
    private const int Count = 7;

    /// <summary>The place of the first mould, below the hood where they come from.</summary>
    private const float Begin = -3.4f;

    /// <summary>Which of those places lies below the ladle.</summary>
    private const int Spout = 2;

    private const float PourSeconds = 1.5f;

    /// <summary>The moment of pouring at which the mould is full.</summary>
    private const float FullSecond = 1.05f;

    private static readonly float MoveSeconds = (float)Line.Gold.Refinery.BatchSeconds;

    private readonly SceneObject chain = new("Moulds");
    private readonly PouringCrane crane;

    public CastingTable()
        : base("CastingTable", SharedMesh.Of(DrawTable), isStanding: true)
    {
        var moulds = new FoundryContainer[Count];

        for (var i = 0; i < Count; i++)
        {
            moulds[i] = AddMould(Begin + ((Spout + i) % Count * Step));
        }

        Moulds = moulds;
        crane = new PouringCrane(new Vector3(0, Top, Begin + (Spout * Step)));
        Add(chain);
        Add(crane);
        Add(new ClipPlayer
        {
            Clips =
            [
                new Clip(Work.Move, MoveSeconds, MoveOn)
                {
                    StartsOn = Work.Move, Moments = [(MoveSeconds, Work.MoveEnd)],
                },
                new Clip(Work.Pour, PourSeconds, crane.Pour)
                {
                    StartsOn = Work.Pour, Layer = 1, Moments = [(FullSecond, Work.PourEnd)],
                },
            ],
        });
    }

    /// <summary>In the order in which they come to the ladle, backwards.</summary>
    public IReadOnlyList<FoundryContainer> Moulds { get; }

    private FoundryContainer AddMould(float place)
    {
        var gold = new Casting { Active = false };
        var mould = new FoundryContainer
        {
            Gold = gold, Step = Step, StartPos = Begin, MaxPos = Begin + ((Count - 0.5f) * Step),
        };
        chain.Add(new Part("Mould", SharedMesh.Of(DrawMould), new Vector3(0, Top, place), castsShadow: false) { gold, mould });
        return mould;
    }

    /// <summary>They wait while gold is poured. Afterwards each takes the place of the next one.</summary>
    private void MoveOn(float second)
    {
        var share = second < MoveSeconds ? Smooth.Between(second, PourSeconds, MoveSeconds) : 0;
        chain.Position = new Vector3(0, 0, Step * share);
    }

    private static void DrawTable(MeshBuilder mesh)
    {
        mesh.Box(1.7f, Top, Length, Paint.DarkSteel);
        mesh.At(0, Top - 0.14f, 0).Box(1.9f, 0.12f, Length, Paint.Steel, 0);
        DrawHood(mesh.At(0, 0, Begin - 0.1f), 1.1f);
        DrawHood(mesh.At(0, 0, Begin + ((Count - 0.4f) * Step)), 1.9f);
    }

    private static void DrawHood(MeshBuilder hood, float length)
    {
        hood.Box(2.1f, 1.25f, length, Palette.Gold.Warm, 0.14f);
        hood.At(0, 1.2f, 0).Box(2.25f, 0.16f, length + 0.1f, Paint.White, 0.07f);
        hood.At(0, 0.65f, 0).Box(1.5f, 0.4f, length + 0.06f, Paint.Charcoal, 0);
    }

    private static void DrawMould(MeshBuilder mesh) => mesh.Box(1.5f, 0.2f, 0.84f, Paint.Charcoal, 0.05f);
}
