using Shaftwell.Scene;
using Shaftwell.Services;
using static Shaftwell.Cheats.CheatMethodTypes;

namespace Shaftwell.Cheats;

/// <summary>The excavators' speed, and films that pay.</summary>
[CheatClass("Other"), CheatSortingOrder(800)]
public sealed class OtherCheats
{
    private const float HighestSpeed = 100;

    [Inject] public SDKBundleService SDKBundleService { get; set; } = null!;

    [GoldMine, CheatMethod("gold_mine_speed_get", "", DataGetter), HideCheatView]
    public float GetDiggerSpeed(float value) => 0.5f;

    [GoldMine, CheatMethod("gold_mine_speed_set", "Gold Digger Speed", CheatMethodTypes.Range)]
    [CheatDependencies("gold_mine_speed_get")]
    public void SetDiggerSpeed(float value)
    {
        foreach (var excavator in Host.Current.Scene.All<ExcavatorController>())
        {
            excavator.Speed = value * HighestSpeed;
        }
    }

    [Ads, CheatMethod("init_advertising", "Init Advertising", Operation)]
    public void InitAdvertising() => SDKBundleService.Initialize();

    [Ads, CheatMethod("try_to_show", "Try To Show RV", Operation)]
    public void TryToShow() =>
        SDKBundleService.ShowAd("", static isEarned => Journal.Warning($"Advertising Reward : {isEarned}"));

    /// <summary>Keeps its place: whoever brings the films has nothing to look into here.</summary>
    [Ads, CheatMethod("debugging_max", "Debugging Madiation", Operation)]
    public void DebugMediation()
    {
    }

    private sealed class GoldMine() : CheatGroup("gold_mine", "Gold Mine");

    private sealed class Ads() : CheatGroup("ads", "ADS");
}
