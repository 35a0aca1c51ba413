using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// The chest of a new rank. It comes last, when all else in the feast has been seen, and begs from near until the player taps.
/// </summary>
internal sealed class FeastChest : Element
{
    private const double SecondsForward = 0.4;
    private const float ScaleForward = 0.85f;

    /// <summary>What is new then makes room for it.</summary>
    private const float NewsBehind = 0.66f;

    /// <summary>A wide screen has room for both, at equal distances from the badge and its name.</summary>
    private const float WayAside = 560;

    /// <summary>Its lid leaps up to the middle of what is new.</summary>
    private const float DepthAside = 85;

    /// <summary>There it is about as large as what is new.</summary>
    private const float ScaleAside = 1.15f;

    private static readonly Vector2 PlaceForward = new(0, 380);

    private readonly Element news;
    private readonly Vector2 newsPlace;
    private readonly Label hint = new()
    {
        Text = Localization.GetTranslation("chest_tap_continue"),
        Style = Letters.Bright with { Size = 60 }, Anchor = Anchor.Bottom, Offset = new Vector2(0, 32), Alpha = 0,
    };

    /// <param name="news">What is new at the rank.</param>
    public FeastChest(Element news)
    {
        (this.news, newsPlace) = (news, news.Offset);
        Anchor = Anchor.Fill;
        Add(Render);
        Add(hint);
        Render.SwitchChest(ChestTypes.Prestige);
    }

    public ChestRender Render { get; } = new()
    {
        Anchor = Anchor.Bottom, Pivot = new Vector2(0.5f), Scale = Vector3.Zero,
    };

    public void Appear()
    {
        Render.Call();
        hint.AnimateAlpha(1).Over(SecondsForward);
        TakePlace();
    }

    /// <summary>Finds its place, on whatever screen.</summary>
    public void TakePlace()
    {
        if (WideScreen.HasSides)
        {
            var middle = newsPlace.Y + ((Host.Current.Canvas.Size.Y - news.ActualSize.Y) / 2);
            Part(newsPlace - new Vector2(WayAside, 0), 1, new Vector2(WayAside, middle - DepthAside), ScaleAside);
        }
        else
        {
            Part(newsPlace, NewsBehind, PlaceForward, ScaleForward);
        }
    }

    /// <summary>Comes to where it opens, in answer to the tap that has asked for it.</summary>
    public void ComeToOpen(double seconds)
    {
        Render.Rest();
        hint.AnimateAlpha(0).Over(0.15);
        Render.AnimateOffset(ChestStage.ClosedPlace).Over(seconds).With(Ease.InOutQuad);
        Render.AnimateScale(1).Over(seconds).With(Ease.InOutQuad);
    }

    /// <summary>What is new goes aside first: nobody shall have the chest before what he reads.</summary>
    private void Part(Vector2 placeOfNews, float scaleOfNews, Vector2 place, float scale)
    {
        news.AnimateOffset(placeOfNews).Over(SecondsForward).With(Ease.InOutQuad);
        news.AnimateScale(scaleOfNews).Over(SecondsForward).With(Ease.InOutQuad);
        Render.Offset = place;
        Render.AnimateScale(scale).After(SecondsForward).Over(SecondsForward).With(Ease.OutBack);
    }
}
