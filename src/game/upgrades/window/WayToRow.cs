using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Points from the edge of a list to the row that helps most, while the player does not see its price. A tap takes him there.</summary>
/// <param name="list">The list.</param>
internal sealed class WayToRow(UpgradeList list) : View, IUpdate
{
    /// <summary>From the corner to the middle of the sign: it lies on the pictures of the rows, and covers nothing that is read.</summary>
    private static readonly Vector2 FromCorner = new(91, 94);

    private const float Size = 0.85f;

    private readonly PointerSign sign = new()
    {
        Pivot = new Vector2(0.5f), Scale = new Vector3(Size), IsInLayout = false, Active = false,
    };

    public void Update()
    {
        var row = list.Advised is { } best && !list.ShowsPriceOf(best) ? best : null;
        sign.Active = row != null;

        if (row != null)
        {
            var isBelow = Area.Of(row).Centre.Y < Area.Of(list).Centre.Y;
            sign.Picture = row.Icon;
            sign.Heading = isBelow ? -Vector2.UnitY : Vector2.UnitY;
            sign.Anchor = isBelow ? Anchor.BottomLeft : Anchor.TopLeft;
            sign.Offset = isBelow ? FromCorner : FromCorner with { Y = -FromCorner.Y };
        }
    }

    protected override void Wake()
    {
        sign.Add(new Button(() =>
        {
            if (list.Advised is { } best)
            {
                list.PointOut(best);
            }
        }));
        list.Add(sign);
    }
}
