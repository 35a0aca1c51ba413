namespace Shaftwell.Attic;

/// <summary>An older way to bring in whoever plays videos: as a part of the scene that outlives it.</summary>
public abstract class AdvertisingExtension : Component
{
    public Event OnReward { get; } = new();

    /// <summary>There may be a video now.</summary>
    public Event OnUpdate { get; } = new();

    public abstract bool AvailableInterstitial();

    public abstract bool AvailableRewardedVideo(bool loadIfUnavailable);

    public abstract void ShowInterstitial();

    /// <param name="callback">Hears once whether the reward was earned.</param>
    /// <param name="loadIfUnavailable">Whether to load one if there is none.</param>
    public abstract void ShowRewardedVideo(Action<bool> callback, bool loadIfUnavailable);

    protected override void Wake() => SceneObject.MoveTo(null, keepPlace: true);
}
