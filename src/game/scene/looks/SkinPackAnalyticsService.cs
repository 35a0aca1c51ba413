using Shaftwell.Core;
using Wicker.Models;

namespace Shaftwell.Scene;

/// <summary>Reports who lets his site wear its Christmas look.</summary>
public interface ISkinPackAnalytics
{
    void ActivatedSkinPack(SkinPackName skinPack, bool status);
}

/// <inheritdoc cref="ISkinPackAnalytics"/>
public sealed class SkinPackAnalyticsService(IPlayerModel playerModel) : ISkinPackAnalytics
{
    public void ActivatedSkinPack(SkinPackName skinPack, bool status)
    {
        if (skinPack == SkinPackName.Christmas)
        {
            SessionEventManager.OnEvent(
                "xmas_skin",
                new Dictionary<string, object> { ["rank"] = playerModel.Level, ["activated"] = status });
        }
    }
}
