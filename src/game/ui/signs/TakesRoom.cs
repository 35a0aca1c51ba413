namespace Shaftwell.Ui;

/// <summary>
/// Keeps signs over the site clear of something: of a button, or of news, which is gone in a moment. It never moves for them; what
/// does has a <see cref="GivesWay"/>.
/// </summary>
public class TakesRoom(SignRank rank) : View, IUpdate
{
    /// <summary>News that has faded so far has been read.</summary>
    private const float Readable = 0.6f;

    /// <summary>How much more room it needs than its box.</summary>
    public Edges Margin { get; init; }

    /// <summary>Where the thing is over which a sign stands.</summary>
    public Vector2 PinPlace => new Vector2(Pin.WorldPosition.X, Pin.WorldPosition.Y) - Pin.Shift;

    internal SignRank Rank => rank;

    /// <summary>The room that it takes from others.</summary>
    internal Area Area { get; private set; }

    private protected Element Sign => (Element)SceneObject;

    /// <summary>What holds the sign over it.</summary>
    private protected WorldPin Pin => (WorldPin)SceneObject.Parent!;

    public void Update() => Area = FindRoom(WithMargin(Area.Of(Sign)));

    protected override void SwitchedOn() => SignMap.Add(this);

    protected override void SwitchedOff()
    {
        SignMap.Remove(this);
        Area = default;
    }

    /// <param name="box">Where it is seen now.</param>
    private protected virtual Area FindRoom(Area box) => rank == SignRank.News && Sign.Alpha < Readable ? default : box;

    private protected Area WithMargin(Area box) => new(
        box.Low - new Vector2(Margin.Left, Margin.Bottom), box.High + new Vector2(Margin.Right, Margin.Top));
}
