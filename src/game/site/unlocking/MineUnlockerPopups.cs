using Engine.Canvas;
using Shaftwell.Production;

namespace Shaftwell.Site;

// The windows of the mines that lessons speak of: those know a window by its class.

public sealed class UndergroundMineUnlockerView() : MineUnlockerPopupView(Line.Gold.MiniMine)
{
    public static new Element Create() => Create(new UndergroundMineUnlockerView());
}

public sealed class DiamondMineUnlockerView() : MineUnlockerPopupView(Line.Diamond.Mine)
{
    public static new Element Create() => Create(new DiamondMineUnlockerView());
}

public sealed class RubyMineUnlockerView() : MineUnlockerPopupView(Line.Ruby.Mine)
{
    public static new Element Create() => Create(new RubyMineUnlockerView());
}

public sealed class EmeraldMineUnlockerView() : MineUnlockerPopupView(Line.Emerald.Mine)
{
    public static new Element Create() => Create(new EmeraldMineUnlockerView());
}
