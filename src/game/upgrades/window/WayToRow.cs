using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>
/// Leads to the row that helps most while its price is out of sight: a sign in the window's head points up or down to it, and a tap takes the
/// player there. The list never moves while he may still buy where his finger is, or he would get what he did not mean.
/// </summary>
/// <param name="list">The list.</param>
/// <param name="head">Has room for the sign, which would cover a row in the list.</param>
internal sealed class WayToRow(UpgradeList list, TierHead head) : View, IUpdate
{
    private readonly Image arrow = new() { Sprite = Icons.ArrowUp, Size = new Vector2(38) };
    private readonly Image picture = new() { Size = new Vector2(48) };

    private readonly Row sign = new()
    {
        Size = new Vector2(126, 56),
        Box = Boxes.Button(Tones.Yellow, 6, BoxLook.Round),
        Padding = new Edges(0, 0, 0, 6),
        TapMargin = new Edges(20, 20),
        Spacing = 4,
        Along = Placing.Middle,
        TakesTaps = true,
        IsInLayout = false,
        Anchor = Anchor.TopRight,
        Pivot = new Vector2(1, 0.5f),
        Offset = new Vector2(0, -23),
        Active = false,
    };

    public void Update()
    {
        var row = list.Advised is { } best && !list.ShowsPriceOf(best) ? best : null;
        sign.Active = row != null;

        if (row != null)
        {
            picture.Sprite = row.Icon;
            arrow.Roll = Area.Of(row).Centre.Y < Area.Of(list).Centre.Y ? 180 : 0;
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
        sign.Add(new Pulse { Scale = 1.1f, SwellTime = 0.5 });
        head.AddSign(sign);
    }
}
