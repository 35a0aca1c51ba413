using Shaftwell.Services;

namespace Shaftwell.Attic;

/// <summary>Would open the system's own popups. A desktop has none; the game asks for stars by itself.</summary>
public sealed class PopupManager
{
    public void ShowRatePopup() => SDKBundleLogs.NotAvailable(this);
}
