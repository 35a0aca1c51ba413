using System.Numerics;
using Contexts.Views;
using Engine.Canvas;
using Engine.Scene;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>While the row with the arrow is scrolled out of sight, stands at that end of the list and leads there.</summary>
internal sealed class HiddenBest : View, IUpdate
{
    /// <summary>So near to an end the paper already covers the coins.</summary>
    private const float Covered = 36;

    /// <summary>On the pictures, so that it hides nothing that is to be read.</summary>
    private static readonly Vector2 Place = new(62, 46);

    private readonly UpgradeList list;
    private readonly RoundButton way = new(84) { IsInLayout = false, Active = false, Tone = Tones.Sky, Icon = Icons.ArrowRight };

    /// <param name="list">The list.</param>
    /// <param name="lead">Brings it into sight.</param>
    public HiddenBest(UpgradeList list, Action lead)
    {
        this.list = list;
        way.Control.Clicked.Add(lead);
        list.Add(way);
    }

    public void Update()
    {
        var seen = Area.Of(list).Grow(-Covered);
        var height = list.Advised?.Button.WorldPosition.Y;

        if (height < seen.Low.Y)
        {
            Lead(Anchor.BottomLeft, Place, -MathF.PI / 2);
        }
        else if (height > seen.High.Y)
        {
            Lead(Anchor.TopLeft, Place * new Vector2(1, -1), MathF.PI / 2);
        }
        else
        {
            way.Active = false;
        }
    }

    private void Lead(Anchor end, Vector2 place, float turn) =>
        (way.Anchor, way.Offset, way.Turn, way.Active) = (end, place, turn, true);
}
