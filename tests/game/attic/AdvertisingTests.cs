using Engine.Scene;
using Shaftwell.Attic;

namespace GameTests.Attic;

/// <summary>The older way to videos is found wherever it stands in the scene, and never leaves anybody waiting.</summary>
public sealed class AdvertisingTests
{
    [Fact]
    public void NetworkWithoutVideosAnswersAtOnce()
    {
        using var game = new GameRun();
        var answers = new List<bool>();
        var heard = new List<string>();
        var scene = new SceneObject("Level") { new SceneObject("Ads") { new MediationAdsExtension() } };
        game.Host.Scene.Add(scene);
        var ads = (MediationAdsExtension)AdvertisingManager.Live!;
        scene.Destroy();
        ads.OnReward.Add(() => heard.Add("reward"));
        ads.OnUpdate.Add(() => heard.Add("update"));
        ads.ShowRewardedVideo(answers.Add, loadIfUnavailable: true);

        foreach (var message in (string[])["HIDDENINTERSTITIAL", "LOADEDREWARDED", "REWARDAPPROVEDINFO", "HIDDENREWARDED"])
        {
            ads.Hear(message);
        }

        Assert.Equal([false], answers);
        Assert.Equal(["update", "reward"], heard);
        Assert.Same(ads, AdvertisingManager.Live);
    }
}
