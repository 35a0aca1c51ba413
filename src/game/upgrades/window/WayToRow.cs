using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Points from the edge of a list to the row that helps most, while the player does not see its price. A tap takes him there.</summary>
/// <param name="list">The list.</param>
internal sealed class WayToRow(UpgradeList list) : View, IUpdate
{
    /// <summary>From the edge to its middle: it lies between names and prices, so that nobody takes it for a part of a row.</summary>
    private const float FromEdge = 50;

    private const float Beckoning = 1.2f;
    private const double BeckonSeconds = 0.5;

    private readonly Image arrow = new() { Sprite = Icons.ArrowUp, Size = new Vector2(54) };
    private readonly Image picture = new() { Size = new Vector2(76) };

    private readonly Row sign = new()
    {
        Size = new Vector2(196, 88),
        Box = Boxes.Button(Tones.White, 8, 42),
        Padding = new Edges(0, 0, 0, 8),
        Spacing = 10,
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
            sign.Anchor = isBelow ? Anchor.Bottom : Anchor.Top;
            sign.Offset = new Vector2(0, isBelow ? FromEdge : -FromEdge);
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
                list.PointOut(best);
            }
        }));
        arrow.AnimateScale(Beckoning).Over(BeckonSeconds).With(Ease.InOutQuad).BackAndForth();
        list.Add(sign);
    }
}
