using Shaftwell.Ui;

namespace Shaftwell.Boosters;

/// <summary>Golden light around the building that pays more, and how much more. Both are seen from afar, too.</summary>
public sealed class PaysMoreSign : Element
{
    private const double AppearDuration = 0.5;
    private const double BeatDuration = 0.7;
    private const float Beat = 1.1f;

    /// <summary>The building has to be seen in its light.</summary>
    private const float Brightness = 0.42f;

    /// <summary>How far below the building's middle its text is.</summary>
    private const float Depth = 120;

    /// <summary>Half the size of its widest text.</summary>
    private static readonly Vector2 Reach = new(150, 40);

    private readonly Chip factor = new()
    {
        Icon = Icons.Coin, Style = Letters.Gain with { Size = 48 }, Height = 68, Offset = new Vector2(0, -Depth),
    };

    /// <summary>What is gone in a moment hides others until it has been read.</summary>
    private readonly Element news = new()
    {
        Anchor = Anchor.Fill, IsInLayout = false, Active = false, Content = { new TakesRoom(SignRank.News) },
    };

    private string? lasting;

    public PaysMoreSign()
    {
        LetsTapsThrough = true;
        Active = false;
        Add(new Rays(0xFFC23A, 0xFF9A1E) { Size = new Vector2(760), Alpha = Brightness });
        factor.Add(new TakesRoom(SignRank.Plate));
        factor.Add(news);
        Add(factor);
    }

    /// <summary>What it takes of the canvas, with its building.</summary>
    public Area Room
    {
        get
        {
            var place = new Vector2(WorldPosition.X, WorldPosition.Y);
            return Area.Around(place - new Vector2(0, Depth), 2 * Reach).With(new Area(place, place));
        }
    }

    /// <param name="text">Stays, such as "×2"; without one the sign vanishes.</param>
    public void Show(string? text)
    {
        lasting = text;
        Say(text);
    }

    /// <summary>Says something else for a moment, such as "+80%".</summary>
    public void ShowFor(double seconds, string text)
    {
        Say(text);
        news.Active = true;
        this.Sequence().Wait(seconds).Then(() =>
        {
            news.Active = false;
            Say(lasting);
        });
    }

    private void Say(string? text)
    {
        if (text == null)
        {
            this.AnimateScale(0).Over(AppearDuration).With(Ease.InBack).Then(() => Active = false);
            return;
        }

        Active = true;
        factor.Text = text;
        this.AnimateScale(1).From(Vector3.Zero).Over(AppearDuration).With(Ease.OutBack);
        factor.AnimateScale(Beat).Over(BeatDuration).With(Ease.InOutQuad).BackAndForth();
    }
}
