using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>Tells the host of ads, of each format in its own words.</summary>
internal sealed class CreativeDelivery
{
    private readonly IPublicCallbacks callbacks;
    private readonly Dictionary<CPAdFormat, Action<CPDisplayAsset?, string>> displayAssetHandling;

    public CreativeDelivery(IPublicCallbacks callbacks)
    {
        this.callbacks = callbacks;
        displayAssetHandling = new()
        {
            [CPAdFormat.square] = SquareDisplay,
            [CPAdFormat.interstitial] = InterDisplay,
            [CPAdFormat.native] = NativeDisplay,
        };
    }

    /// <summary>Hands over what was asked for, or says that there is none.</summary>
    public void Deliver(CPAdFormat format, CPDisplayAsset? asset, string placement) =>
        displayAssetHandling.GetValueOrDefault(format)?.Invoke(asset, placement);

    public void AdReady(CPAd ad)
    {
        CPLog.Log($"Ad with id {ad.Id} is ready.");

        switch (ad.Format)
        {
            case CPAdFormat.square:
                callbacks.SquareVideoReady();
                break;
            case CPAdFormat.interstitial:
                callbacks.InterstitialReady();
                break;
            case CPAdFormat.native:
                callbacks.NativeAdReady();
                break;
        }
    }

    /// <summary>An ad was seen. Views may tell so; ours do not.</summary>
    public void AdShown(CPAd ad)
    {
        CPLog.Log($"Ad with id {ad.Id} has been shown.");

        if (ad.Format == CPAdFormat.interstitial)
        {
            callbacks.InterstitialShown();
        }
        else
        {
            CPLog.Log("Other format than Fullscreen does not need anything from 'Shown'");
        }
    }

    private void SquareDisplay(CPDisplayAsset? asset, string placement)
    {
        if (asset is CPDisplaySquare square)
        {
            callbacks.SquareVideoReceived(square);
        }
        else
        {
            callbacks.SquareVideoFailed(placement);
        }
    }

    private void NativeDisplay(CPDisplayAsset? asset, string placement)
    {
        if (asset is CPDisplayNative native)
        {
            callbacks.NativeAdReceived(native);
        }
        else
        {
            callbacks.NativeAdFailed(placement);
        }
    }

    private void InterDisplay(CPDisplayAsset? asset, string placement)
    {
        if (asset is CPDisplayInterstitial interstitial)
        {
            callbacks.InterstitialStart();
            ShowInterstitial(interstitial);
        }
        else
        {
            callbacks.InterstitialFailed(placement);
        }
    }

    private static void ShowInterstitial(CPDisplayInterstitial asset)
    {
        var view = new InterDisplayer { Order = WindowStage.SystemOrder };
        Host.Current.Scene.Add(view);
        view.Init(asset);
    }
}
