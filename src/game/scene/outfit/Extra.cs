using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>
/// What a machine or a building gets from the player. It comes too large, and shrinks into its place. With later turns there is more of it,
/// and what is there keeps its colours. When all its storeys stand, each turn brings another one in its place, which is more precious.
/// </summary>
public class Extra : Part
{
    private const float FirstSize = 2.4f;

    /// <summary>How much higher than in the end it is at first, at most: what is high already would hide everything around it.</summary>
    private const float MostAbove = 6;

    /// <summary>The same for how wide it is: it would cover the machine that gets it.</summary>
    private const float MostBeside = 2.5f;

    private const double SecondsToFit = 0.7;

    /// <summary>A prize hangs over its machine for so long, until what was bought last has taken its place.</summary>
    private const double SecondsToAdmire = 0.8;

    /// <summary>How much higher than in the end it is then: all of it shall be seen.</summary>
    private const float PrizeAbove = 3;

    /// <summary>By what share it is larger whenever its turns have doubled.</summary>
    private const float Growth = 0.16f;

    private readonly Func<int, Mesh> build;
    private readonly int storeys;
    private Animation? arrival;
    private int turns;

    /// <param name="order">Which of its machine's parts it is, from 1.</param>
    /// <param name="mesh">What it looks like.</param>
    /// <param name="position">Its joint.</param>
    /// <param name="isStanding">Whether it stands on the ground, and not on something that moves.</param>
    internal Extra(int order, Mesh mesh, Vector3 position = default, bool isStanding = false)
        : this(order, 1, _ => mesh, position, isStanding)
    {
    }

    /// <param name="order">Which of its machine's parts it is, from 1.</param>
    /// <param name="storeys">So many of its turns bring more of it.</param>
    /// <param name="build">What it looks like with so many storeys.</param>
    /// <param name="position">Its joint.</param>
    /// <param name="isStanding">Whether it stands on the ground, and not on something that moves.</param>
    internal Extra(int order, int storeys, Func<int, Mesh> build, Vector3 position = default, bool isStanding = false)
        : base("Extra", build(1), position, isStanding: isStanding)
    {
        Order = order;
        this.storeys = storeys;
        this.build = build;
        Active = false;
    }

    /// <summary>Which one of its machine's parts, or of its prizes, it is.</summary>
    public int Order { get; }

    /// <summary>Whether it is given for a tier that is complete.</summary>
    public bool IsPrize { get; init; }

    /// <summary>Whether each turn brings another thing in its place, and not more of the same.</summary>
    public bool IsReplaced { get; init; }

    /// <summary>Where it has room to grow: 1 in each of these directions, otherwise 0.</summary>
    public Vector3 Room { get; init; } = Vector3.One;

    /// <summary>How large it is when it fits.</summary>
    internal Vector3 Size { get; private set; } = Vector3.One;

    /// <summary>Whether the player sees it come.</summary>
    internal bool IsNew => this.IsAnimated();

    /// <param name="newTurns">How often it has been its turn. The first time it appears, and then it is larger each time.</param>
    public void Show(int newTurns)
    {
        if (newTurns == turns)
        {
            return;
        }

        var model = Get<Model>()!;
        var mesh = build(Math.Clamp(newTurns, 1, storeys)).Gild(Math.Max(newTurns - storeys, 0));
        Size = Vector3.One + (Growth * MathF.Log2(Math.Max(1, newTurns)) * Room);

        // What is there goes on from the size that the player knows. So he sees a pile grow, however fast he buys.
        var span = SpanOf(mesh);
        var begin = turns > 0 && newTurns <= storeys && !IsReplaced
            ? Scale * SpanOf(model.Mesh!) / span
            : MathF.Min(FirstSize, 1 + MathF.Min((IsPrize ? PrizeAbove : MostAbove) / span.Y, MostBeside / MathF.Max(span.X, span.Z))) * Size;
        this.StopAnimations();
        Scale = Size;

        if (newTurns > turns)
        {
            arrival = this.AnimateScale(Size).From(begin).Over(SecondsToFit).With(Ease.OutBack);
            WaitInTheAir(0);
        }

        turns = newTurns;
        Active = turns > 0;

        if (mesh.Attachments.Count == 0)
        {
            model.Mesh = mesh;
            return;
        }

        // What moves on it is made anew, since there may be more of it, and higher up.
        DestroyChildren();
        model.Destroy();
        Add(new Model { Mesh = mesh, IsStanding = model.IsStanding });
    }

    /// <summary>If it has just come, it goes to its place later, when the player looks there.</summary>
    internal void WaitInTheAir(double seconds) => arrival?.After(IsPrize ? seconds + SecondsToAdmire : seconds);

    /// <param name="draw">A static function that draws so many storeys.</param>
    /// <param name="look">Finds everything else that the drawing depends on, such as the colours of the rank. It is compared by value.</param>
    internal static Func<int, Mesh> Storeys<TLook>(Action<MeshBuilder, TLook, int> draw, Func<TLook> look) =>
        count => SharedMesh.Of(static (mesh, all) => all.draw(mesh, all.Look, all.count), (draw, Look: look(), count));

    private static Vector3 SpanOf(Mesh mesh) => mesh.High - mesh.Low;
}
