using Shaftwell.Rewards;
using Shaftwell.Ui;
using SkiaSharp;

namespace Shaftwell.Progression;

/// <summary>The light in which a new rank begins. It has another colour each time.</summary>
internal sealed class FeastLight : Element
{
    /// <summary>From the middle outwards, for the first rank and those after it: gold, gems, helmets, and the grass above a mine.</summary>
    private static readonly Colour[][] Lights =
    [
        [0xFFE98A, 0xFFAE2E, 0xE8602C, 0x8A2350],
        [0xFFE0FA, 0xE59CFF, 0x8F52E6, 0x3B2191],
        [0xE2FFF4, 0x6FE0DC, 0x2B93DB, 0x1E3C8E],
        [0xFAFFB8, 0xB9E34F, 0x43AC57, 0x125C5A],
    ];

    /// <summary>Where it comes from, seen from the middle of the screen.</summary>
    public static readonly Vector2 Middle = new(0, -20);

    /// <summary>Seconds in which the chest begins to open before it. The site is not seen in between.</summary>
    private const double ChestDelay = 0.5;

    /// <param name="rank">Which one begins.</param>
    public FeastLight(int rank)
    {
        var colours = Lights[(rank - 1) % Lights.Length];
        Anchor = Anchor.Fill;

        // A plain colour behind it hides the world, which then need not be drawn: so there is time to paint the next land.
        Add(new Fill { Anchor = Anchor.Fill, Tint = colours[1] });
        Add(new Graphic { Anchor = Anchor.Fill, Look = new GlowLook(colours) });
        Add(new Rays(0xFFF8C8) { Offset = Middle });
    }

    public static bool IsShining => Host.Current.Scene.First<FeastLight>() != null;

    /// <summary>
    /// Lets it shine behind the road to the rank. The feast takes a moment to be painted; the old site is not seen in between.
    /// </summary>
    /// <param name="badge">Leaps from the road into the feast, in front of both.</param>
    /// <param name="rank">To which it leads.</param>
    public static void ShineAhead(Element badge, int rank) => Shine(WindowStage.CoverOrder - 1, new FeastLight(rank)
    {
        new Dawn(), new CanvasLayer("Leap") { Order = WindowStage.CoverOrder + 1, Content = { badge } },
    });

    /// <summary>Lets it shine on, before the feast that closes and behind all that opens, until the new land is there, whole at once.</summary>
    /// <param name="feast">What is left of it shines as well, and then flies past the player.</param>
    /// <param name="rank">Which one begins.</param>
    public static void Linger(Element feast, int rank) => Shine(WindowStage.CoverOrder, new FeastLight(rank) { feast, new Afterglow(feast) });

    private static void Shine(int order, FeastLight light) =>
        Host.Current.Scene.Add(new CanvasLayer("FeastLight") { Order = order, Content = { light } });

    private sealed class Dawn : Component
    {
        /// <summary>The road has ended, and the feast is there or will not come.</summary>
        private static bool IsOver =>
            Host.Current.Scene.First<PrestigeMapView>() == null
            && Host.Current.Scene.First<RankUpScreenView>() is not { Element.HasAppeared: false };

        protected override void Start() => StartRoutine(GiveWay());

        private IEnumerator<Wait> GiveWay()
        {
            yield return Wait.Until(static () => IsOver);
            SceneObject.Parent!.Destroy();
        }
    }

    private sealed class Afterglow(Element feast) : Component
    {
        protected override void Start() => StartRoutine(GoOut());

        private IEnumerator<Wait> GoOut()
        {
            // It may take seconds to paint a land, in which nothing else moves.
            feast.AnimateScale(1.07f).Over(0.35).With(Ease.InOutQuad).BackAndForth();
            yield return Wait.Seconds(ChestDelay);
            yield return Wait.Until(static () => Host.Current.Scene.First<ChestRewardCollectionWindowView>() is not { Element.Alpha: < 1 });
            yield return Host.Current.Screen.Painted(patience: 10);
            feast.StopAnimations();
            feast.AnimateScale(3).Over(0.3).With(Ease.InQuad);
            ((Element)SceneObject).AnimateAlpha(0).Over(0.3).Then(SceneObject.Parent!.Destroy);
        }
    }

    private sealed record GlowLook(Colour[] Colours) : Look
    {
        public override float Detail => 0.25f;

        public override void Paint(SKCanvas canvas, SKSize size)
        {
            using var shader = SKShader.CreateRadialGradient(
                new SKPoint(size.Width / 2, (size.Height / 2) - Middle.Y),
                MathF.Max(size.Width, size.Height) * 0.68f,
                Array.ConvertAll(Colours, colour => colour.ToSkia()),
                [0, 0.34f, 0.7f, 1],
                SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader };
            canvas.DrawRect(SKRect.Create(size), paint);
        }
    }
}
