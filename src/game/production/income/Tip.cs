namespace Shaftwell.Production;

/// <summary>What the player had best buy next.</summary>
/// <param name="Building">Where it is for sale.</param>
/// <param name="Unit">What it is; none if the building's next tier is.</param>
/// <param name="Gain">How many coins a minute it brings.</param>
/// <param name="Partner">Has to be bought as well before they come.</param>
public sealed record Tip(Building Building, UnitModel? Unit = null, double Gain = 0, UnitModel? Partner = null)
{
    /// <summary>Whether it brings nothing by itself, but opens the way for something that does.</summary>
    public bool OpensWay => Partner != null || Gain == 0;
}
