using System.Numerics;
using Contexts.Views;
using Engine.Canvas;
using Engine.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Points from the edge of a list to the row that helps most, while the player does not see its price. A tap takes him there.</summary>
/// <param name="list">The list.</param>
internal sealed class WayToRow(UpgradeList list) : View, IUpdate
{
    /// <summary>From the left edge, where the rows have their pictures: it covers nothing that is read.</summary>
    private static readonly Vector2 Place = new(84, 64);

    private readonly PointerSign sign = new() { IsInLayout = false, Scale = new Vector3(0.8f), TakesTaps = true, Active = false };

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
            sign.Offset = Place with { Y = isBelow ? Place.Y : -Place.Y };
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
