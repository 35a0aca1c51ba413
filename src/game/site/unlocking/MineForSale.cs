using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Site;

/// <summary>Tells a <see cref="MineUnlockerPopupView"/> which mine it sells.</summary>
internal sealed class MineForSale(Building mine) : WindowOptions
{
    public Building Mine => mine;
}
