namespace Shaftwell.Attic;

/// <summary>Finds whoever plays videos in the older way.</summary>
public static class AdvertisingManager
{
    public static AdvertisingExtension? Live => Host.Current.Scene.First<AdvertisingExtension>();
}
