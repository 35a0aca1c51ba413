namespace Shaftwell.Production;

public sealed class EmeraldMineStats() : GemMine(Line.Emerald);
