namespace Shaftwell.Attic;

/// <summary>
/// Tries how gold could be cast: a row of buckets moves on without end, and with key G the middle one is filled before
/// it leaves.
/// </summary>
public sealed class GoldFoundry : Component, IUpdate
{
    private const double GoldAtOnce = 10;
    private const double CastingTime = 1;
    private const double TimeToReachTarget = 2;
    private const float BetweenBuckets = 2.5f;

    private Vector3 positionInitialOfBasketRoot;

    public enum State
    {
        Waiting = 0,
        Moving = 1,
        CastGold = 2,
    }

    public required SceneObject BasketsRoot { get; init; }

    public required FoundryGoldBucket MiddleBucket { get; init; }

    /// <summary>What the next bucket gets.</summary>
    public double GoldAmountToCast { get; private set; }

    public State StateCurrent { get; private set; }

    public void Update()
    {
        if (Host.Current.Input.Typed.Contains('g'))
        {
            GoldAmountToCast = GoldAtOnce;
        }

        if (StateCurrent != State.Waiting)
        {
            return;
        }

        if (GoldAmountToCast > 0)
        {
            StateCurrent = State.CastGold;
            MiddleBucket.Fill(GoldAmountToCast, CastingTime).Then(MoveBuckets);
            GoldAmountToCast = 0;
        }
        else
        {
            MoveBuckets();
        }
    }

    protected override void Wake() => positionInitialOfBasketRoot = BasketsRoot.Position;

    private void MoveBuckets()
    {
        StateCurrent = State.Moving;
        BasketsRoot.AnimatePosition(positionInitialOfBasketRoot + (BasketsRoot.Forward * BetweenBuckets))
            .Over(TimeToReachTarget).With(Ease.Linear).Then(BeginAgain);
    }

    /// <summary>One row looks like the next: nobody sees that it jumps back.</summary>
    private void BeginAgain()
    {
        BasketsRoot.Position = positionInitialOfBasketRoot;
        MiddleBucket.UnloadGold();
        StateCurrent = State.Waiting;
    }
}

/// <summary>A bucket, and the gold that rises in it.</summary>
public sealed class FoundryGoldBucket : Component
{
    public required SceneObject GoldBrick { get; init; }

    public double GoldAmountInBucket { get; private set; }

    public void UnloadGold()
    {
        GoldAmountInBucket = 0;
        ScaleGoldBrickY(0);
        GoldBrick.Active = false;
    }

    public void ScaleGoldBrickY(float y) => GoldBrick.Scale = GoldBrick.Scale with { Y = y };

    internal ValueAnimation<float> Fill(double amount, double seconds)
    {
        GoldAmountInBucket = amount;
        ScaleGoldBrickY(0);
        GoldBrick.Active = true;
        return GoldBrick.AnimateHeight(1).Over(seconds).With(Ease.Linear);
    }

    protected override void Wake() => UnloadGold();
}
