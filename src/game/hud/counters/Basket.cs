using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// Holds a picture of each thing that the player buys in one go, so that he sees in one glance what it was. The more there are, the
/// smaller they get. A single purchase needs none.
/// </summary>
public sealed class Basket : Grid
{
    private const float PictureSize = 96;

    private readonly List<BasketPicture> pictures = [];

    /// <summary>It is never higher than a row of large pictures.</summary>
    private readonly Vector2 room;

    public Basket()
    {
        Anchor = Anchor.Bottom;
        Pivot = Anchor.Top.Middle;
        IsInLayout = false;
        Cell = new Vector2(PictureSize);
        Spacing = new Vector2(20);
        Padding = new Edges(24, 5, 24, 5);
        room = new Vector2(IncomeSumPlace.Room, PictureSize + Padding.Height);
        (AppearsWhole, ChangesWhole, Active) = (true, true, false);
        Box = Boxes.Tile(Tones.Sky, radius: 40);
        Add(new TakesRoom(SignRank.News));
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
        Scale = new Vector3(ScaleIn(ScaleIn(rows: 2) > ScaleIn(rows: 1) ? 2 : 1));
    }

    /// <summary>How large its pictures can be in so many rows.</summary>
    private float ScaleIn(int rows)
    {
        Columns = (pictures.Count + rows - 1) / rows;
        LayOut();
        var share = room / ActualSize;
        return MathF.Min(1, MathF.Min(share.X, share.Y));
    }
}
