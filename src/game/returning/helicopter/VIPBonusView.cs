using Engine.Contacts;
using Engine.Picture;
using Shaftwell.Scene;
using Shaftwell.Services;
using Shaftwell.Tutorial;
using Shaftwell.Vehicles;
using Wicker.Views;

namespace Shaftwell.Returning;

/// <summary>The helipad's guest: his helicopter, its ways through the air, and the player's tap on it.</summary>
public sealed class VIPBonusView : View, ITapped, IComponentView
{
    private const double SinkingTime = 0.35;
    private const float TouchedDown = 0.86f;
    private const int Coins = 30;

    /// <summary>How much of a way it slows down or speeds up. With this share its speed never leaps.</summary>
    private const float SlideShare = 0.2f;

    private static readonly Vector3 TapSize = new(6, 5, 8);

    /// <summary>Seen from where it stands. Its shadow crosses the pit before one sees it.</summary>
    private static readonly Vector3[] WayIn =
    [
        new(34, 20, -92), new(8, 19, -62), new(-6, 18, -36), new(4, 16, -12), new(17, 14, 6), new(12, 11.5f, 16),
        new(1, 10, 5), new(0, 8, 0), Vector3.Zero,
    ];

    /// <summary>Out to the sea.</summary>
    private static readonly Vector3[] WayOut =
    [
        Vector3.Zero, new(0, 8, 0), new(-3, 11, 10), new(-18, 14, 26), new(-48, 19, 38), new(-90, 26, 44),
    ];

    private readonly HelipadHighlightFXView highlight = new();
    private readonly Particles coins = Clouds.Coins(Palette.Gold);

    [Inject] public VIPBonusService Service { get; set; } = null!;
    [Inject] public GuestOffer Offer { get; set; } = null!;

    public Helicopter HelicopterView { get; } = new() { Active = false };

    public Track InPath { get; private set; } = null!;

    public Track OutPath { get; private set; } = null!;

    /// <summary>Where it has just flown past the helipad, looking as it will stand there: it floats back onto it.</summary>
    public Vector3 StartLandingPoint => InPath.PositionAt(InPath.Length * (1 - SlideShare));

    public Vector3 EndTakingOffPoint => OutPath.PositionAt(OutPath.Length * SlideShare);

    public Event OnClick { get; } = new();

    public bool Interactable => Service.HelicopterOnHelipad;

    public Vector3 Position => SceneObject.WorldPosition;

    /// <summary>Makes all that belongs to a helipad.</summary>
    public static SceneObject Create()
    {
        var view = new VIPBonusView();
        var dust = Clouds.Downwash();
        var stand = new SceneObject("Stand")
        {
            view.HelicopterView,
            view.highlight,
            dust,
            new Downwash(view.HelicopterView, dust),
            view.coins,
        };
        stand.Position = new Vector3(0, Helipad.Height, 0);
        var helipad = new SceneObject("VIP Bonus")
        {
            stand, new BoxCollider { Size = TapSize, Centre = new Vector3(0, TapSize.Y / 2, 0) }, view,
        };
        helipad.Layer = Haulage.TapLayer;
        helipad.Add(new TutorialItemTagView("vip_helipad"));
        helipad.Add(new TutorialItemTagView("vip_helicopter"));
        return helipad;
    }

    /// <summary>The guest pays.</summary>
    public void ThrowCoins() => coins.Burst(Coins);

    public void OnTap()
    {
        Offer.ShowPopUp(PopUpTrigger.View, RVParameter.Helicopter);
        OnClick.Raise();
    }

    protected override void Wake()
    {
        var stand = HelicopterView.WorldPosition;
        InPath = new Track([.. WayIn.Select(point => stand + point)]);
        OutPath = new Track([.. WayOut.Select(point => stand + point)]);
    }

    protected override void Start()
    {
        Follow(Service.OnHelicopterFlyInComplete, Land);
        Follow(Service.OnHelicopterFlyOutStart, highlight.Stop);
    }

    private void Land()
    {
        HelicopterView.AnimateHeight(1).From(TouchedDown).Over(SinkingTime).With(Ease.OutBack);
        highlight.Play();
    }
}
