using Engine;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// Holds a picture of each thing that the player buys in one go, so that he sees in one glance what it was. If there are many, the latest
/// ones are seen. A single purchase needs none.
/// </summary>
public sealed class Basket : Row
{
    private const int MostSeen = 6;

    /// <summary>What was bought last comes last.</summary>
    private readonly List<BasketPicture> pictures = [];

    private double flightEnd;

    /// <param name="hangs">Whether it hangs below its sign. Otherwise it stands on that.</param>
    public Basket(bool hangs)
    {
        (Anchor, var end) = hangs ? (Anchor.Bottom, Anchor.Top) : (Anchor.Top, Anchor.Bottom);
        Pivot = end.Middle;
        IsInLayout = false;
        Spacing = 28;
        Padding = new Edges(24, 5, 24, 5);
        Active = false;
        Add(new Graphic { Look = Boxes.Tile(Tones.Sky, radius: 40), Anchor = Anchor.Fill, IsInLayout = false });
        Add(new GivesWay(SignRank.News));
    }

    public void Put(Sprite thing)
    {
        var picture = pictures.Find(picture => picture.Thing == thing) ?? AddPicture(thing);
        var (isSeen, isEmpty) = (picture.IsActive, !Active);
        picture.Count++;
        pictures.Remove(picture);
        pictures.Add(picture);

        for (var i = 0; i < pictures.Count; i++)
        {
            pictures[i].Active = i >= pictures.Count - MostSeen;
        }

        Active = pictures.Count > 1 || picture.Count > 1;

        if (isSeen)
        {
            picture.SpringOrNod(isNew: false);
        }
        else if (isEmpty)
        {
            picture.SpringOrNod(isNew: true);
        }
        else
        {
            Show(picture);
        }
    }

    private BasketPicture AddPicture(Sprite thing)
    {
        var picture = new BasketPicture(thing);
        Add(picture);
        return picture;
    }

    /// <summary>It comes from the finger that has paid for it. Whoever buys faster than it flies has the next ones at once.</summary>
    private void Show(BasketPicture picture)
    {
        var now = Host.Current.Clock.Time;

        if (now < flightEnd)
        {
            picture.SpringOrNod(isNew: true);
        }
        else
        {
            flightEnd = now + BasketPicture.FlightSeconds;
            LayOut();
            picture.FlyFrom(Host.Current.Canvas.FromScreen(Host.Current.Input.MousePosition));
        }
    }
}
