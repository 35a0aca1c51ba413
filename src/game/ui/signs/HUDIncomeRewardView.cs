namespace Shaftwell.Ui;

/// <summary>What has just been earned: it springs up, rises, fades and is gone.</summary>
public sealed class HUDIncomeRewardView : HUDElementViewBase
{
    private const float StartScale = 0.5f;
    private const double Duration = 1;

    /// <summary>How far it rises.</summary>
    private static readonly Vector2 LocalTravel = new(0, 130);

    /// <summary>A word rises below the amount that it speaks of.</summary>
    private static readonly Vector2 NextLine = new(0, -80);

    /// <summary>Beside a sum that is so many times as large nobody wants to read it.</summary>
    private const double Trifle = 10;

    /// <summary>So close to each other two sums would be a heap.</summary>
    private const float Closeness = 9;

    /// <summary>The edges of its letters reach out of its box, and right at the edge of the screen it would look cut off.</summary>
    private const float Edge = 40;

    private readonly Label label = new() { Style = Letters.Gain with { Size = 72 } };

    [Inject] public IMiningWindowService WindowService { get; set; } = null!;

    /// <summary>How much it tells. One that doesn't know leaves all others alone.</summary>
    public double Coins { get; set; }

    /// <summary>As large as it is going to be.</summary>
    private Area Place => Area.Around(Area.Of(label).Centre, label.ActualSize);

    /// <summary>Starts it with an amount of coins, or with a word such as "X2".</summary>
    public override void SetText(string text)
    {
        var isAmount = char.IsAsciiDigit(text.FirstOrDefault());
        label.Text = isAmount ? $"<sprite=2> +{text}" : text;
        label.StopAnimations();
        label.Offset += isAmount ? Vector2.Zero : NextLine;
        label.LayOut();
        label.Offset += FindWayInside();

        if (isAmount)
        {
            StandClear();
        }

        label.Scale = new Vector3(StartScale);
        label.Alpha = 1;
        label.AnimateScale(1).Over(Duration / 2);
        label.AnimateOffset(label.Offset + LocalTravel).Over(Duration);
        label.AnimateAlpha(0).After(Duration / 2).Over(Duration / 2).Then(SceneObject.Destroy);
    }

    /// <summary>It lies behind what the player has just bought, for there will be more of it.</summary>
    protected override void Wake()
    {
        label.Add(new GivesWay(SignRank.Coins));
        SceneObject.Add(label);
        SceneObject.SiblingIndex = 0;
    }

    /// <summary>How far it has to move for no window to cut it off.</summary>
    private Vector2 FindWayInside()
    {
        var (free, place) = (WindowService.SeenSite, Place.Grow(Edge));
        return free.Covers(place.Centre) ? place.WayInto(free) : Vector2.Zero;
    }

    /// <summary>Where several sums rise together the largest is read, and each stands above those that came before.</summary>
    private void StandClear()
    {
        var near = Host.Current.Scene.All<HUDIncomeRewardView>()
            .Where(other => Vector3.Distance(((WorldPin)other.SceneObject).Spot, ((WorldPin)SceneObject).Spot) < Closeness).ToList();
        var largest = near.Max(static other => other.Coins);

        foreach (var sum in near.Where(sum => sum.Coins > 0 && sum.Coins * Trifle < largest))
        {
            sum.label.Active = false;
        }

        while (near.Find(other => other != this && other.label.Active && other.Place.Common(Place) > 0) is { } covered)
        {
            label.Offset += new Vector2(0, covered.Place.High.Y - Place.Low.Y + 1);
        }
    }
}
