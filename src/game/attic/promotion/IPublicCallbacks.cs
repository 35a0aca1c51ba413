namespace Shaftwell.Attic;

/// <summary>What a host hears of the kit.</summary>
public interface IPublicCallbacks
{
    void CPKitInitialized();

    void CPKitFailedInitialized();

    void InterstitialReady();

    void SquareVideoReady();

    void NativeAdReady();

    /// <summary>One is about to cover the screen.</summary>
    void InterstitialStart();

    void InterstitialShown();

    /// <summary>Here is what was asked for; the host gives it a place.</summary>
    void SquareVideoReceived(CPDisplaySquare asset);

    /// <inheritdoc cref="SquareVideoReceived"/>
    void NativeAdReceived(CPDisplayNative asset);

    void InterstitialFailed(string placement);

    void SquareVideoFailed(string placement);

    void NativeAdFailed(string placement);
}
