namespace Shaftwell.Attic;

/// <summary>What rises from something that has just paid: coins, or wool where sheep live.</summary>
public sealed class HudCoinsItem : Element
{
    private readonly Element coins;
    private readonly Element wool;

    public HudCoinsItem(Element coins, Element wool)
    {
        (this.coins, this.wool) = (coins, wool);
        Add(coins);
        Add(wool);
    }

    public void Show(string type)
    {
        coins.Active = type == "coins";
        wool.Active = type == "wool";
    }
}
