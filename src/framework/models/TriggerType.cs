namespace Wicker.Models;

/// <summary>What a player can do that missions and tutorials count.</summary>
public enum TriggerType
{
    Nan = 0,
    Use = 1,
    Buy = 2,
    Collect = 3,
    Trigger = 4,
}
