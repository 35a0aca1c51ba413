using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// Once all missions are claimed: what the next rank brings, and the button that leads there. Its badge bears the arrow, as no purchase does
/// any more.
/// </summary>
public sealed class NextRankView : Row
{
    public static readonly TextStyle NewsStyle = Letters.Caption with { Size = 33 };

    private readonly NextRankBadge badge = new();
    private readonly Label title = new() { Style = Letters.Bright, Align = Placing.Start };
    private readonly Label news = new() { Style = NewsStyle, Align = Placing.Start };
    private readonly Column texts;

    public NextRankView()
    {
        Spacing = 24;
        Add(badge);
        Add(texts = new Column { Share = 1, Across = Placing.Stretch, Content = { title, news } });
        Add(Continue);
        Continue.Add(RankUp = new RankUpView(Continue.Control));
    }

    public CandyButton Continue { get; } = new() { Size = new Vector2(340, 98) };

    public RankUpView RankUp { get; }

    /// <summary>Whether it says no more than its badge and its button do.</summary>
    public bool IsBrief
    {
        get;
        set
        {
            field = value;
            texts.Active = !value;
            Continue.Share = value ? 1 : 0;
            NameButton();
        }
    }

    public void SetRank(int rank, string brings)
    {
        badge.Rank = rank;
        title.Text = Localization.GetTranslation("rank_up_title");
        news.Text = Localization.GetTranslation("rank_up_new", brings);
        news.Active = brings.Length > 0;
        NameButton();
    }

    private void NameButton() => Continue.Text = Localization.GetTranslation(IsBrief ? "rank_up_title" : "rank_up_button");
}
