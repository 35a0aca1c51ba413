using Engine.Picture;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>
/// What a machine or a building gets from the player. It falls into its place from above. With later turns there is more of it,
/// and what is there keeps its colours.
/// </summary>
public class Extra : Part
{
    /// <summary>The order of a part that takes no turns with others, but grows with each purchase.</summary>
    public const int EachTime = 0;

    /// <summary>All of it is seen above what is there already.</summary>
    private const float LeastFall = 2;

    private const float MostFall = 6;
    private const double SecondsToFall = 0.8;
    private const double SecondsToGrow = 0.7;

    /// <summary>A prize comes down so much later: by then what was bought last has landed.</summary>
    private const double SecondsAfterOthers = 0.35;

    /// <summary>By what share it is larger whenever its turns have doubled.</summary>
    private const float Growth = 0.16f;

    /// <summary>Of its height. Less would hardly be seen.</summary>
    private const float LeastGrowth = 0.96f;

    private const float Swelling = 1.18f;

    /// <summary>The size of what unfolds, when it begins to.</summary>
    private const float Folded = 0.5f;

    private readonly Vector3 joint;
    private readonly Func<int, Mesh> build;
    private Animation? arrival;
    private int turns;

    /// <summary>How large it is in the end.</summary>
    private Vector3 size = Vector3.One;

    /// <param name="order">Which of its machine's parts it is, from 1.</param>
    /// <param name="build">What it looks like with so many storeys.</param>
    /// <param name="position">Its joint.</param>
    /// <param name="isStanding">Whether it stands on the ground, and not on something that moves.</param>
    internal Extra(int order, Func<int, Mesh> build, Vector3 position = default, bool isStanding = false)
        : base("Extra", build(1), position, isStanding: isStanding)
    {
        Order = order;
        joint = position;
        this.build = build;
        Active = false;
    }

    /// <summary>Which one of its machine's parts, or of its prizes, it is, or <see cref="EachTime"/>.</summary>
    public int Order { get; }

    /// <summary>What the player buys to get it. Without one it comes for whatever has no part of its own.</summary>
    public UpgradeTypes Upgrade { get; set; }

    /// <summary>Whether it is given for a tier that is complete.</summary>
    public bool IsPrize { get; init; }

    /// <summary>Whether each turn brings another thing in its place, and not more of the same.</summary>
    public bool IsReplaced { get; init; }

    /// <summary>Whether it comes out of what it covers, in place of falling: in the air it would hide that.</summary>
    public bool Unfolds { get; init; }

    /// <summary>So many of its turns bring more of it. Later ones bring the same once more.</summary>
    public int MostStoreys { get; init; } = int.MaxValue;

    /// <summary>Where it has room to grow: 1 in each of these directions, otherwise 0.</summary>
    public Vector3 Room { get; init; } = Vector3.One;

    /// <summary>Of what is seen of it, in its own space.</summary>
    internal Vector3 Middle => Get<Model>()!.Mesh is { } mesh ? (mesh.Low + mesh.High) / 2 : default;

    /// <summary>What the look of the site makes of whatever it looks like.</summary>
    internal Func<Mesh, Mesh> Clothes { get; set; } = static plain => plain;

    /// <summary>Leads to where it is in the end, from its own space to the world's.</summary>
    internal Matrix4x4 Goal =>
        Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(Rotation) * Matrix4x4.CreateTranslation(joint) * Parent!.WorldMatrix;

    /// <summary>Whether the player sees it come.</summary>
    internal bool IsNew => this.IsAnimated();

    /// <param name="newTurns">How often it has been its turn. The first time it appears, and then it is larger each time.</param>
    public void Show(int newTurns)
    {
        if (newTurns == turns)
        {
            return;
        }

        var shownMesh = Get<Model>()!.Mesh!;
        var mesh = Build(newTurns);
        size = Vector3.One + (Growth * MathF.Log2(Math.Max(1, newTurns)) * Room);
        var (span, knownSize) = (SpanOf(mesh), Scale * SpanOf(shownMesh));
        TakePlace();

        if (newTurns > turns)
        {
            var growsOn = turns > 0 && newTurns <= MostStoreys && !IsReplaced;
            arrival = growsOn || Unfolds
                ? this.AnimateScale(size).From(growsOn ? FindFirstSize(knownSize / span) : size * Folded).Over(SecondsToGrow).With(Ease.OutBack)
                : this.Animate("position", () => Vector3.Distance(Position, joint), height => Position = joint + (height * FindUp()), 0)
                    .From(MathF.Min(LeastFall + span.Y, MostFall)).Over(SecondsToFall).With(Ease.OutBounce);
            WaitInTheAir(0);
        }

        turns = newTurns;
        Active = turns > 0;
        Wear(mesh);
    }

    /// <summary>Its machine has another colour now.</summary>
    internal void Repaint() => Wear(Build(turns));

    /// <summary>It is where it belongs, at once.</summary>
    internal void TakePlace()
    {
        this.StopAnimations();
        (Scale, Position) = (size, joint);
    }

    /// <summary>If it has just come, it goes to its place later, when the player looks there.</summary>
    internal void WaitInTheAir(double seconds) => arrival?.After(IsPrize ? seconds + SecondsAfterOthers : seconds);

    /// <summary>
    /// What is there goes on from the size that the player knows. So he sees a pile grow, however fast he buys. What has become richer, but hardly
    /// higher, swells for a moment.
    /// </summary>
    private Vector3 FindFirstSize(Vector3 known) => known.Y < size.Y * LeastGrowth ? known : size * Swelling;

    /// <summary>The arm that holds it may point anywhere, and a drum turns on while it comes.</summary>
    private Vector3 FindUp() => Vector3.Transform(Vector3.UnitY, Quaternion.Inverse(Parent?.WorldRotation ?? Quaternion.Identity));

    private Mesh Build(int count) => Clothes(build(Math.Clamp(count, 1, MostStoreys)));

    private void Wear(Mesh mesh)
    {
        var model = Get<Model>()!;

        if (mesh == model.Mesh || mesh.Attachments.Count == 0)
        {
            model.Mesh = mesh;
            return;
        }

        // What moves on it is made anew, since there may be more of it, and higher up.
        DestroyChildren();
        model.Destroy();
        Add(new Model { Mesh = mesh, IsStanding = model.IsStanding });
    }

    private static Vector3 SpanOf(Mesh mesh) => mesh.High - mesh.Low;
}
