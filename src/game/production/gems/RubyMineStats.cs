namespace Shaftwell.Production;

public sealed class RubyMineStats() : GemMine(Line.Ruby);
