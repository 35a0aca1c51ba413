namespace Shaftwell.Attic;

/// <summary>How an ad is shown. The names stand in campaigns and saved records.</summary>
public enum CPAdFormat
{
    square = 0,
    interstitial = 1,
    native = 2,
    unknown = 3,
}
