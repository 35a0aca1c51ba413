using System.Numerics;
using Contexts.Injection;
using Contexts.Views;
using Engine.Canvas;
using Engine.Scene;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>While the row with the arrow is scrolled out of sight, stands at that end of the list and leads there.</summary>
internal sealed class HiddenBest : View, IUpdate
{
    /// <summary>So near to an end the paper already covers the coins.</summary>
    private const float Covered = 36;

    private static readonly Vector2 Gap = new(0, 28);

    private readonly UpgradeList list;
    private readonly BetterPlace way = new() { IsInLayout = false, Active = false, Height = 96 };

    /// <param name="list">The list.</param>
    /// <param name="lead">Brings it into sight.</param>
    public HiddenBest(UpgradeList list, Action lead)
    {
        this.list = list;
        way.Control.Clicked.Add(lead);
        list.Add(way);
    }

    [Inject]
    public Advice Advice { get; set; } = null!;

    [Inject]
    public TiersModel Tiers { get; set; } = null!;

    public void Update()
    {
        var seen = Area.Of(list).Grow(-Covered);
        var height = list.Best?.Button.WorldPosition.Y;

        if (height < seen.Low.Y)
        {
            Lead(Anchor.Bottom, Gap, -MathF.PI / 2);
        }
        else if (height > seen.High.Y)
        {
            Lead(Anchor.Top, -Gap, MathF.PI / 2);
        }
        else
        {
            way.Active = false;
        }
    }

    private void Lead(Anchor end, Vector2 offset, float turn)
    {
        if (!way.Active && Advice.Best is { } best)
        {
            (way.Anchor, way.Offset, way.Turn, way.Active) = (end, offset, turn, true);
            way.Show(best, Tiers);
        }
    }
}
