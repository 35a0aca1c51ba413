using Engine.Picture;
using Shaftwell.Production;
using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>
/// All that is seen of a vehicle: its model with what the player has added to it, its goods and whatever comes out of it. It leaps, and gets
/// larger the more it can carry.
/// </summary>
public sealed class Carriage : SceneObject
{
    /// <summary>By what share of its first size it can grow before it touches a hopper or the next in a queue.</summary>
    private const float RoomToGrow = 0.25f;

    private const double PopUpSeconds = 0.6;

    /// <summary>Is seen in the very frame of the purchase.</summary>
    private const float PopUpSize = 0.4f;

    /// <summary>What is shorter than that may grow lengthwise, too: a longer one would touch the next in a queue.</summary>
    private const float LongestBody = 5;

    /// <summary>What is wider only gets higher: two drones would touch in a bend.</summary>
    private const float WidestBody = 4;

    private const double SecondsToGrow = 0.6;

    /// <summary>How far it rears up, in degrees, and for how long.</summary>
    private const float Wheelie = -24;

    private const double SecondsOfWheelie = 0.9;

    private readonly Bounce bounce = new() { Height = 2.6f };
    private SwitchedModel? models;
    private Turbo? flames;

    internal Carriage()
        : base("Carriage") => Add(bounce);

    /// <summary>How much it can carry among all loads of its fleet, from 0 to 1. The more that is, the larger it stands.</summary>
    public float Bulk
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Grow();
            }
        }
    }

    /// <summary>How far below its way it is: a drone comes down to be served.</summary>
    public float Depth
    {
        get => bounce.Depth;
        set => bounce.Depth = value;
    }

    /// <summary>Its place in its fleet, from 0.</summary>
    public int Index { get; set; }

    /// <summary>What lets it carry more, and no other vehicle.</summary>
    public UpgradeTypes Size { get; set; }

    /// <summary>What its whole fleet learns.</summary>
    public IReadOnlyList<UpgradeTypes> Skills { get; set; } = [];

    /// <summary>All that the player can buy for it. One sees it on each model.</summary>
    public IReadOnlyList<UpgradeTypes> Upgrades => [Size, .. Skills];

    /// <summary>What one sees of the vehicle itself.</summary>
    public SceneObject? Model => models?.Shown;

    private Part? Body => (Model as Chassis)?.Body;

    /// <summary>How large all of it stands; 1 is as it was drawn.</summary>
    /// <param name="bulk">What it carries, as above.</param>
    public static float StatureFor(float bulk) => 1 + (RoomToGrow * bulk);

    /// <summary>Shows the model of a level, or of the nearest one that there is.</summary>
    /// <param name="level">From 0.</param>
    /// <param name="count">How many there are.</param>
    /// <param name="create">Makes the model of a level.</param>
    public void Show(int level, int count, Func<int, SceneObject> create)
    {
        models ??= new SwitchedModel(this, count, index => Equipped(create(index))) { Changed = Grow };
        models.Show(level);
        Grow();
    }

    /// <summary>Makes the model anew.</summary>
    public void Renew() => models?.Renew();

    /// <summary>Appears before the player's eyes.</summary>
    public void PopUp() =>
        this.AnimateScale(bounce.Size).From(new Vector3(PopUpSize)).Over(PopUpSeconds).With(Ease.OutBack);

    /// <param name="force">How far it leaps; a tap has 1.</param>
    public void Leap(float force = 1) => bounce.Begin(force);

    /// <summary>Its headlights shine for a moment.</summary>
    public void FlashLights() => Body?.Add(new Headlights(Body.Get<Model>()!.Mesh!.High));

    /// <summary>It rears up, and blows flames until they have gone out.</summary>
    public void BlowFlames()
    {
        if (!flames.IsAlive())
        {
            Add(flames = new Turbo(hasLights: false));
        }

        flames.Blow();
        this.AnimatePitch(0).From(Wheelie).Over(SecondsOfWheelie).With(Ease.InQuad);
    }

    /// <param name="isDriving">They push it: none are seen while it stands.</param>
    public void ShowFlames(bool isDriving) => flames?.Active = isDriving;

    /// <summary>While it leaps for joy, the player sees it getting larger.</summary>
    private void Grow()
    {
        var length = Body?.Get<Model>()!.Mesh is { } body ? body.High.Z - body.Low.Z : LongestBody;
        var stature = StatureFor(Bulk);
        var isWide = Model?.Get<Model>()?.Mesh is { } whole && whole.High.X - whole.Low.X > WidestBody;
        var size = new Vector3(isWide ? 1 : stature, stature, Math.Clamp(LongestBody / length, 1, stature));
        bounce.Animate("size", () => bounce.Size, value => bounce.Size = value, size).Over(SecondsToGrow).With(Ease.OutBack);

        if (Model?.GetAllBelow<LoadBed>().FirstOrDefault() is { } bed)
        {
            bed.AnimateScale(bed.SizeFor(Bulk)).Over(SecondsToGrow).With(Ease.OutBack);
        }
    }

    private SceneObject Equipped(SceneObject model)
    {
        RoofNumber.PutOn(model, Index);
        model.GetAllBelow<LoadBed>().ForEach(bed => bed.Scale = bed.SizeFor(Bulk));

        foreach (var part in model.GetAllBelow<Extra>())
        {
            // Without a size of its own to buy it never carries more.
            if (part.Upgrade == VehicleEquipment.Size && Size != UpgradeTypes.None)
            {
                part.Upgrade = Size;
            }
        }

        // First of all its bed becomes larger: at the start each purchase lets it carry several times as much.
        model.Add(new BoughtOutfit(Upgrades) { BeginsAnew = false });
        return model;
    }
}
