using Shaftwell.Boosters;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// The sign over a building. It nods while something can be bought there; the one where it pays most is large and hops, unless the
/// player still saves for everything there.
/// </summary>
public sealed class ConeUpgrade3DButton : UpgradeColliderNotifier, IUpdate
{
    private const float AdvisedSize = 0.88f;
    private const float OtherSize = 0.56f;
    private const float HopHeight = 32;
    private const float NodHeight = 8;

    /// <summary>Upon the side of a roof that is seen, or it would hide what drives behind the building.</summary>
    private const float BeforeRidge = 2.4f;

    /// <summary>So low a roof it would hide itself. It stands upon its ridge.</summary>
    private const float LowRoof = 4.5f;

    private const float TagLetters = 40;
    private const float TagHeight = 24;
    private const double NodDuration = 0.6;
    private const double GrowDuration = 0.3;

    /// <summary>Above it, and for its tip below.</summary>
    public static readonly Edges RoomToHop = new(4, HopHeight, 4, 34);

    private GivesWay way = null!;

    private float height;
    private Animation? nodding;
    private UpgradeDiscountView discount = null!;

    public enum VisualStyle
    {
        GrayNoAnimation = 0,
        ColoredAnimated = 1,
    }

    public required UpgradedBuilding Building { get; init; }

    public bool IsDisplaying
    {
        get => SceneObject.Active;
        set => SceneObject.Active = value;
    }

    /// <summary>Whether the player looks elsewhere.</summary>
    public bool IsOutOfSight => IsDisplaying && way.IsCut;

    /// <summary>Where its building is on the canvas, also beyond the edge.</summary>
    public Vector2 Place => way.PinPlace;

    /// <summary>Whether purchases here help the income most.</summary>
    public bool IsAdvised
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Call();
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
            Call();
        }
    }

    /// <summary>Stays on the roof while the building grows, and waits for one that is still to come.</summary>
    public void Update()
    {
        var pin = (WorldPin)SceneObject.Parent!;
        pin.Spot = new Vector3(0, Building.Height, Math.Clamp(Building.Height - LowRoof, 0, BeforeRidge));
        pin.Scale = Building.Height > 0 ? Vector3.One : Vector3.Zero;

        // A new house is seen as a whole. And the tabs of a window have arrows of their own.
        way.IsNeedless = Building.IsBeingBuilt || way.WindowService.TierWindow?.LeadsTo(UpgradeGroup) == true;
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

    private void Lift(float to)
    {
        height = to;
        Sign.Offset = new Vector2(0, height);
    }

    /// <summary>Begins anew, or comes to rest if there is nothing to buy.</summary>
    private void Call()
    {
        Sign.AnimateScale(IsAdvised && Sign.IsLit ? AdvisedSize : OtherSize).Over(GrowDuration).With(Ease.OutBack);
        nodding?.Stop();
        Lift(0);

        if (Sign.IsLit)
        {
            nodding = Sign.Animate("height", () => height, Lift, IsAdvised ? HopHeight : NodHeight)
                .Over(NodDuration).With(Ease.InOutQuad).BackAndForth();
            SetRandomAnimationSpeed();
        }
    }
}
