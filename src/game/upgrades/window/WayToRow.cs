using System.Numerics;
using Contexts.Views;
using Engine.Canvas;
using Engine.Motion;
using Engine.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Points from the edge of a list to the row that helps most, while the player does not see its price. A tap takes him there.</summary>
/// <param name="list">The list.</param>
internal sealed class WayToRow(UpgradeList list) : View, IUpdate
{
    /// <summary>From the corner to the middle of the arrow: it lies on the pictures of the rows, and covers nothing that is read.</summary>
    private static readonly Vector2 FromCorner = new(91, 56);

    private const float Beckoning = 1.1f;
    private const double BeckonSeconds = 0.5;

    private readonly Image arrow = new()
    {
        Sprite = Icons.ArrowUp, Size = new Vector2(104), Pivot = new Vector2(0.5f), IsInLayout = false, TakesTaps = true, Active = false,
    };

    public void Update()
    {
        var row = list.Advised is { } best && !list.ShowsPriceOf(best) ? best : null;
        arrow.Active = row != null;

        if (row != null)
        {
            var isBelow = Area.Of(row).Centre.Y < Area.Of(list).Centre.Y;
            arrow.Roll = isBelow ? 180 : 0;
            arrow.Anchor = isBelow ? Anchor.BottomLeft : Anchor.TopLeft;
            arrow.Offset = isBelow ? FromCorner : FromCorner with { Y = -FromCorner.Y };
        }
    }

    protected override void Wake()
    {
        arrow.Add(new Button(() =>
        {
            if (list.Advised is { } best)
            {
                list.PointOut(best);
            }
        }));
        arrow.AnimateScale(Beckoning).Over(BeckonSeconds).With(Ease.InOutQuad).BackAndForth();
        list.Add(arrow);
    }
}
