namespace Shaftwell.Scene;

/// <summary>
/// Two belts of the ruby refinery: one takes ore in from the landing deck, the other brings rubies out to the gate, three
/// for each lump.
/// </summary>
public sealed class RubyFactory : SceneObject
{
    /// <summary>The first rubies of a batch are counted when its lump has been swallowed.</summary>
    private const float RawSeconds = 9;

    private const float GemSpeed = 5;
    private const int GemsPerLump = 3;

    private static readonly RubyConveyorLine FromDeck = new(new(140.7f, 2.3f, 13.4f), new(140.9f, 3, 20.8f));
    private static readonly RubyConveyorLine ToGate = new(new(133.5f, 3, 20.3f), new(125, 3.3f, 14.2f));

    private readonly Furnace furnace;
    private readonly RubyFactoryAnimator work;
    private readonly Belt rawBelt = FromDeck.CreateBelt();
    private readonly Belt rubyWarehouseConveyor = ToGate.CreateBelt();

    internal RubyFactory(Furnace furnace)
        : base("Ruby Factory")
    {
        this.furnace = furnace;
        RubyConveyorFirst = new PieceStream
        {
            Create = RawRubyConveyorPiece, Count = 8, Speed = FromDeck.Way.Length / RawSeconds, Way = FromDeck.Way,
        };
        RubyWarehouseSpawner = new PieceStream
        {
            Create = RubyPieceWarehouse, Count = 10, Speed = GemSpeed, Way = ToGate.Way,
        };
        work = new RubyFactoryAnimator(this);
        RubyConveyorFirst.OnDelivered.Add(work.SendGems);
        Add(rawBelt);
        Add(rubyWarehouseConveyor);
        Add(RubyConveyorFirst);
        Add(RubyWarehouseSpawner);
        Add(work);
    }

    private PieceStream RubyConveyorFirst { get; }

    private PieceStream RubyWarehouseSpawner { get; }

    /// <summary>A batch begins: one more lump sets off.</summary>
    public void StartProcessing()
    {
        furnace.Stoke(RawSeconds + GemsPerLump);
        RubyConveyorFirst.InstantiatePiece();
    }

    /// <summary>Takes everything off the belts.</summary>
    public void Clear()
    {
        work.StopRoutines();
        RubyConveyorFirst.Clear();
        RubyWarehouseSpawner.Clear();
    }

    private static SceneObject RawRubyConveyorPiece() => OreLumps.Raw();

    private static SceneObject RubyPieceWarehouse() => OreLumps.Gem();

    private void Run()
    {
        rawBelt.MovingSpeed = RubyConveyorFirst.UnderWay > 0 ? RubyConveyorFirst.Speed : 0;
        rubyWarehouseConveyor.MovingSpeed = RubyWarehouseSpawner.UnderWay > 0 ? GemSpeed : 0;
    }

    /// <summary>Runs the belts, and lets the rubies of each lump come out.</summary>
    private sealed class RubyFactoryAnimator(RubyFactory factory) : Component, IUpdate
    {
        private const float ShortestDelay = 0.875f;
        private const float DelayRange = 0.25f;

        public void Update() => factory.Run();

        public void SendGems() => StartRoutine(SendOneByOne());

        private IEnumerator<Wait> SendOneByOne()
        {
            for (var i = 0; i < GemsPerLump; i++)
            {
                factory.RubyWarehouseSpawner.InstantiatePiece();
                yield return Wait.Seconds(ShortestDelay + (DelayRange * Host.Current.Random.NextSingle()));
            }
        }
    }
}
