using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Leads to the row that helps most while its price is out of sight: a sign at the edge of the list points there, and a tap takes the player. The
/// list never moves while he may still buy where his finger is, or he would get what he did not mean.
/// </summary>
/// <param name="list">The list.</param>
internal sealed class WayToRow(UpgradeList list) : View, IUpdate
{
    private const float Height = 74;

    /// <summary>It swells, and the list ends there.</summary>
    private const float Room = Height * Beckoning;

    /// <summary>It covers a part of a picture at the very edge, and none of the words beside it.</summary>
    private const float FromSide = 87;

    private const float Beckoning = 1.12f;

    private readonly Image arrow = new() { Sprite = Icons.ArrowUp, Size = new Vector2(48) };
    private readonly Image picture = new() { Size = new Vector2(60) };

    private readonly Row sign = new()
    {
        Size = new Vector2(140, Height),
        Box = Boxes.Button(Tones.Yellow, 6, BoxLook.Round),
        Padding = new Edges(0, 0, 0, 6),
        TapMargin = new Edges(20, 20),
        Spacing = 4,
        Along = Placing.Middle,
        Pivot = new Vector2(0.5f),
        TakesTaps = true,
        IsInLayout = false,
        Active = false,
    };

    public void Update()
    {
        var row = list.Advised is { } best && !list.ShowsPriceOf(best) ? best : null;
        sign.Active = row != null;

        if (row != null)
        {
            var isBelow = Area.Of(row).Centre.Y < Area.Of(list).Centre.Y;
            picture.Sprite = row.Icon;
            arrow.Roll = isBelow ? 180 : 0;
            sign.Anchor = isBelow ? Anchor.BottomLeft : Anchor.TopLeft;
            sign.Offset = new Vector2(FromSide, (isBelow ? Room : -Room) / 2);
        }
    }

    protected override void Wake()
    {
        sign.Add(arrow);
        sign.Add(picture);
        sign.Add(new Button(() =>
        {
            if (list.Advised is { } best)
            {
                list.ShowWhole(best);
                best.PointOut();
            }
        }));
        sign.Add(new Pulse { Scale = Beckoning, SwellTime = 0.5 });
        list.Add(sign);
    }
}
