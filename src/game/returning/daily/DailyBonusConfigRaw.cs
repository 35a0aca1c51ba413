namespace Shaftwell.Returning;

/// <summary>What the daily bonus pays, day after day: the document "daily_bonus".</summary>
public sealed class DailyBonusConfigRaw
{
    public List<DailyBonusRaw> Rewards { get; set; } = [];

    public sealed class DailyBonusRaw
    {
        public string Name { get; set; } = "";

        public string Subtype { get; set; } = "";

        public int Quantity { get; set; }
    }
}
