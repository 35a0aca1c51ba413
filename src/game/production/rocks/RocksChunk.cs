using Engine;
using Engine.Scene;
using Shaftwell.Scene;

namespace Shaftwell.Production;

/// <summary>A pile of rocks that is taken away from the top, and heaped up again when it is gone.</summary>
public sealed class RocksChunk : Component, IUpdate
{
    private double untilNextRock;
    private bool isGrowing;

    /// <summary>The pile, its rocks in the order in which they are heaped up.</summary>
    public required RockPile Pile { get; init; }

    /// <summary>Seconds that really go by from one new rock to the next.</summary>
    public float SpawnRocksDelaySec { get; init; } = 1.3f;

    /// <summary>How many rocks lie there.</summary>
    public int Count { get; private set; }

    public void DisableOneTopRock() => Show(Count - 1);

    public void DisableAllRocksAndResetStates() => Show(0);

    public void Update()
    {
        if (!isGrowing)
        {
            return;
        }

        untilNextRock -= Host.Current.Clock.UnscaledDelta;

        if (untilNextRock <= 0)
        {
            untilNextRock = SpawnRocksDelaySec;
            Show(Count + 1);
        }
    }

    protected override void Wake() => Show(0);

    private void Show(int count)
    {
        Count = Math.Clamp(count, 0, Pile.Children.Count);
        isGrowing = Count == 0 || (isGrowing && Count < Pile.Children.Count);

        for (var i = 0; i < Pile.Children.Count; i++)
        {
            Pile.Children[i].Active = i < Count;
        }
    }
}
