using Shaftwell.Production;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Counts up in large golden figures what the player's site earns in the end, and bursts with joy when it is there.</summary>
internal sealed class ProudIncome : Element
{
    private const double SpringSeconds = 0.3;

    /// <summary>How much larger it is where the screen is wide.</summary>
    private const float WideScale = 1.3f;

    /// <summary>Of the longest line.</summary>
    private const float TextWidth = 1000;

    /// <summary>The same on a wide screen, before it is scaled.</summary>
    private const float WideTextWidth = 600;

    /// <summary>How far below the middle of the screen it stands, in shares of the canvas.</summary>
    private const float Depth = 0.3f;

    /// <summary>From the edge of a wide screen: there it hides nothing that the player passes, and has room to leap.</summary>
    private const float FromSide = 112;

    private static readonly Vector2 WordsPlace = new(0, -126);

    /// <summary>From there it rains over all that he sees.</summary>
    private static readonly Vector2 PaperPlace = new(0, 450);

    /// <summary>Larger figures would touch both edges of an upright screen.</summary>
    private static readonly Vector3 Leap = new(1.25f);

    private readonly double income;
    private readonly Label figures = new() { Style = Letters.Hero with { Size = 160 } };
    private readonly Confetti paper = new(90, speed: 2100);
    private readonly StarBurst stars = new(24, speed: 1500, weight: 900);

    /// <param name="income">All that it earns.</param>
    /// <param name="words">What stands below.</param>
    public ProudIncome(double income, string words)
    {
        this.income = income;
        var canvas = Host.Current.Canvas.Size;
        var (width, scale) = WideScreen.HasSides ? (WideTextWidth, WideScale) : (TextWidth, 1);
        var side = WideScreen.HasSides ? FromSide + (scale * width / 2) - (canvas.X / 2) : 0;
        Offset = new Vector2(side, -Depth * canvas.Y);
        paper.Offset = PaperPlace with { X = -side / scale };
        figures.Width = width;
        Add(paper);
        Add(stars);
        Add(figures);
        Add(new Label(words) { Style = Letters.Title, Width = width, Offset = WordsPlace });
        Show(0);
        this.AnimateScale(scale).From(Vector3.Zero).Over(SpringSeconds).With(Ease.OutBack);
    }

    /// <param name="share">How much of it is counted.</param>
    public void Show(float share) =>
        figures.Text = AbilityText.PerMinute(income * share);

    public void Rejoice(bool hasPaper)
    {
        Show(1);

        if (hasPaper)
        {
            paper.Burst();
        }

        stars.Burst();
        figures.AnimateScale(1).From(Leap).Over(SpringSeconds).With(Ease.OutBack);
        Sounds.NextTier.Play();
    }
}
