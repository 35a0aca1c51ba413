using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// Holds a picture of each thing that the player buys in one go, so that he sees in one glance what it was. The more there are, the
/// smaller they get. A single purchase needs none.
/// </summary>
public sealed class Basket : Row
{
    private readonly List<BasketPicture> pictures = [];
    private readonly float room;

    /// <param name="hangs">Whether it hangs below its sign. Otherwise it stands on that.</param>
    /// <param name="room">How wide it may get.</param>
    public Basket(bool hangs, float room)
    {
        this.room = room;
        (Anchor, var end) = hangs ? (Anchor.Bottom, Anchor.Top) : (Anchor.Top, Anchor.Bottom);
        Pivot = end.Middle;
        IsInLayout = false;
        Spacing = 20;
        Padding = new Edges(24, 5, 24, 5);
        (AppearsWhole, ChangesWhole, Active) = (true, true, false);
        Add(new Graphic { Look = Boxes.Tile(Tones.Sky, radius: 40), Anchor = Anchor.Fill, IsInLayout = false });
        Add(new GivesWay(SignRank.News));
    }

    public void Put(Sprite thing)
    {
        var (picture, isNew) = (pictures.Find(picture => picture.Sprite == thing), !Active);

        if (picture == null)
        {
            pictures.Add(picture = new BasketPicture(thing));
            Add(picture);
            isNew = true;
        }

        picture.Count++;
        picture.SpringOrNod(isNew);
        Active = pictures.Count > 1 || picture.Count > 1;
        LayOut();
        Scale = new Vector3(MathF.Min(1, room / ActualSize.X));
    }
}
