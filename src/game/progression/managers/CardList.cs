using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Brings a manager's card into sight by whole rows: above it no faces are cut.</summary>
internal sealed class CardList : PaperList
{
    protected override float FindWayTo(Element element, float margin = 0)
    {
        var way = base.FindWayTo(element, margin);
        var rows = (Distance + way) / StaffCards.BetweenRows;
        return way == 0 ? 0 : MathF.Min(Range, (way > 0 ? MathF.Ceiling(rows) : MathF.Floor(rows)) * StaffCards.BetweenRows) - Distance;
    }
}
