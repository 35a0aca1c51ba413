using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>Which fast-forward a popup is about.</summary>
public sealed class FastForwardPopupOptions : WindowOptions
{
    public required FastForwardProductData Data { get; init; }

    /// <summary>The coins that it has brought, once it is used.</summary>
    public double Earnings { get; init; }
}
