namespace Shaftwell.Core;

/// <summary>What missions and tutorials count beside purchases and uses.</summary>
public enum MissionTriggerKey
{
    Nan = 0,
    CompleteTutorial = 1,
    WelcomeBonus = 2,
    DailyBonus = 3,
    OpenPrestige = 4,
    FastForward = 5,
    OpenChest = 6,
}
