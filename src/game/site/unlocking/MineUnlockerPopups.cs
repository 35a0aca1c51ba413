using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Site;

// The windows of the mines that lessons speak of: those know a window by its class.

public sealed class UndergroundMineUnlockerView() : MineUnlockerPopupView(Line.Gold.MiniMine), IWindow
{
    public static new Element Create() => new UndergroundMineUnlockerView().Element;
}

public sealed class DiamondMineUnlockerView() : MineUnlockerPopupView(Line.Diamond.Mine), IWindow
{
    public static new Element Create() => new DiamondMineUnlockerView().Element;
}

public sealed class RubyMineUnlockerView() : MineUnlockerPopupView(Line.Ruby.Mine), IWindow
{
    public static new Element Create() => new RubyMineUnlockerView().Element;
}

public sealed class EmeraldMineUnlockerView() : MineUnlockerPopupView(Line.Emerald.Mine), IWindow
{
    public static new Element Create() => new EmeraldMineUnlockerView().Element;
}
