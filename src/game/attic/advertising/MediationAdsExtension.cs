namespace Shaftwell.Attic;

/// <summary>Follows a network that tells everything in words. It never has a video to offer.</summary>
public sealed class MediationAdsExtension : AdvertisingExtension
{
    private Action<bool>? rewardedCallback;
    private bool hasReward;

    public override bool AvailableInterstitial() => throw new NotSupportedException();

    public override bool AvailableRewardedVideo(bool loadIfUnavailable) => false;

    public override void ShowInterstitial() => throw new NotSupportedException();

    public override void ShowRewardedVideo(Action<bool> callback, bool loadIfUnavailable)
    {
        rewardedCallback = callback;
        hasReward = false;

        if (!AvailableRewardedVideo(loadIfUnavailable))
        {
            Answer(false);
        }
    }

    /// <summary>Takes what the network says; what is not about rewards is for others.</summary>
    public void Hear(string message)
    {
        switch (message)
        {
            case "REWARDAPPROVEDINFO":
                hasReward = true;
                OnReward.Raise();
                break;
            case "LOADEDREWARDED":
                OnUpdate.Raise();
                break;
            case "LOADREWARDEDFAILED":
                Answer(false);
                break;
            case "HIDDENREWARDED":
                Answer(hasReward);
                break;
        }
    }

    private void Answer(bool isEarned)
    {
        var callback = rewardedCallback;
        rewardedCallback = null;
        callback?.Invoke(isEarned);
    }
}
