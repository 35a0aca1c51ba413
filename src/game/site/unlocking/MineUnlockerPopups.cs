using Engine.Canvas;
using Shaftwell.Production;

namespace Shaftwell.Site;

// What sells each of the mines. They differ in nothing but the mine and its pictures.

public sealed class UndergroundMineUnlockerView() : MineUnlockerPopupView(UpgradeGroups.MiniMine, "mini_mine", "gold")
{
    public static Element Create() => Create(new UndergroundMineUnlockerView());
}

public sealed class DiamondMineUnlockerView() : MineUnlockerPopupView(UpgradeGroups.DiamondMine, "diamond_mine", "diamond")
{
    public static Element Create() => Create(new DiamondMineUnlockerView());
}

public sealed class RubyMineUnlockerView() : MineUnlockerPopupView(UpgradeGroups.RubyMine, "ruby_mine", "ruby")
{
    public static Element Create() => Create(new RubyMineUnlockerView());
}

public sealed class EmeraldMineUnlockerView() : MineUnlockerPopupView(UpgradeGroups.EmeraldMine, "emerald_mine", "emerald")
{
    public static Element Create() => Create(new EmeraldMineUnlockerView());
}
