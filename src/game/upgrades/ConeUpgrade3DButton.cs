using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Motion;
using Engine.Scene;
using Shaftwell.Boosters;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// The sign over a building. It nods while something can be bought there; the one where it pays most is large and hops.
/// </summary>
public sealed class ConeUpgrade3DButton : UpgradeColliderNotifier, IUpdate
{
    private const float UrgentSize = 1.2f;
    private const float OtherSize = 0.56f;
    private const float HopHeight = 32;
    private const float NodHeight = 8;

    /// <summary>By less than that of it nobody knows a building.</summary>
    private const float LeastShare = 0.2f;

    private const float TagLetters = 40;
    private const float TagHeight = 24;
    private const double NodDuration = 0.6;
    private const double GrowDuration = 0.3;

    /// <summary>Above it, and for its tip below.</summary>
    public static readonly Edges RoomToHop = new(4, HopHeight, 4, 34);

    private GivesWay way = null!;

    /// <summary>Where it hops: away from what it points at.</summary>
    private Vector2 up = Vector2.UnitY;

    private float height;
    private Animation? nodding;
    private UpgradeDiscountView discount = null!;

    public enum VisualStyle
    {
        GrayNoAnimation = 0,
        ColoredAnimated = 1,
    }

    public required IUpgradedBuilding Building { get; init; }

    /// <summary>The part of the screen that the site has to itself, unless something else leads the player now.</summary>
    public required Func<Area?> SeenSite { get; init; }

    public bool IsDisplaying
    {
        get => SceneObject.Active;
        set => SceneObject.Active = value;
    }

    /// <summary>Whether purchases here help the income most. Then it is seen wherever the player looks.</summary>
    public bool IsUrgent
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Sign.AnimateScale(value ? UrgentSize : OtherSize).Over(GrowDuration).With(Ease.OutBack);
                Nod();
            }
        }
    }

    private WorldSign Sign => (WorldSign)SceneObject;

    public void SetVisualStyle(VisualStyle style)
    {
        if (!Enum.IsDefined(style))
        {
            throw new ArgumentOutOfRangeException(nameof(style), style, "No such style.");
        }

        var isLit = style == VisualStyle.ColoredAnimated;

        if (Sign.IsLit != isLit)
        {
            Sign.IsLit = isLit;
            discount.IsForSale = isLit;
            Nod();
        }
    }

    /// <summary>Stays on the roof while the building grows, and waits for one that is still to come.</summary>
    public void Update()
    {
        var pin = (WorldPin)SceneObject.Parent!;
        pin.Spot = new Vector3(0, Building.Height, 0);
        pin.Scale = Building.Height > 0 ? Vector3.One : Vector3.Zero;
        StayInSight();
    }

    /// <summary>Keeps neighbours from nodding in step.</summary>
    public void SetRandomAnimationSpeed() =>
        nodding?.Speed = float.Lerp(1.2f, 1.5f, Host.Current.Random.NextSingle());

    protected override void Wake()
    {
        way = SceneObject.Get<GivesWay>()!;
        Sign.Scale = new Vector3(OtherSize);
        discount = new UpgradeDiscountView(Sign, TagLetters, TagHeight);
        Sign.Add(discount);
    }

    /// <summary>
    /// It stands on its roof, or leans aside there, as long as the player sees the building. Only when that is out of sight it
    /// waits at the edge of the screen and points there.
    /// </summary>
    private void StayInSight()
    {
        if (!IsUrgent || SeenSite() is not { } free)
        {
            way.StaysIn = null;
            PointTo(Vector2.Zero);
            return;
        }

        var seen = FreeCanvas.WithSeenEdges(free);
        var house = Area.Of(Building.SceneObject);
        var isSeen = house.Common(seen) > LeastShare * house.Common(house);
        way.StaysIn = isSeen ? seen : free;
        PointTo(isSeen ? Vector2.Zero : -way.WayFromThing);
    }

    /// <param name="heading">Where its building is, or zero if that is below it.</param>
    private void PointTo(Vector2 heading)
    {
        Sign.Heading = heading;
        up = heading == Vector2.Zero ? Vector2.UnitY : -Vector2.Normalize(heading);
        Lift(height);
    }

    private void Lift(float to)
    {
        height = to;
        Sign.Offset = height * up;
    }

    /// <summary>Begins anew, or comes to rest if there is nothing to buy.</summary>
    private void Nod()
    {
        nodding?.Stop();
        Lift(0);

        if (Sign.IsLit)
        {
            nodding = Sign.Animate("height", () => height, Lift, IsUrgent ? HopHeight : NodHeight)
                .Over(NodDuration).With(Ease.InOutQuad).BackAndForth();
            SetRandomAnimationSpeed();
        }
    }
}
