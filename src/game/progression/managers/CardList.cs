using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>
/// Brings a manager's card into sight by whole rows: above it no faces are cut, but the lower edges of the row there tell that the list does not
/// begin here.
/// </summary>
internal sealed class CardList : PaperList
{
    private const float EdgeOfRowAbove = 56;

    protected override float FindWayTo(Element element, float margin = 0)
    {
        var way = base.FindWayTo(element, margin);
        var rows = (Distance + way + EdgeOfRowAbove) / StaffCards.BetweenRows;
        var place = ((way > 0 ? MathF.Ceiling(rows) : MathF.Floor(rows)) * StaffCards.BetweenRows) - EdgeOfRowAbove;
        return way == 0 ? 0 : Math.Clamp(place, 0, Range) - Distance;
    }
}
