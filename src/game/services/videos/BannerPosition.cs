namespace Shaftwell.Services;

/// <summary>Where on the screen a banner lies.</summary>
public enum BannerPosition
{
    TOP,
    TOPLEFT,
    TOPRIGHT,
    CENTER,
    BOTTOM,
    BOTTOMLEFT,
    BOTTOMRIGHT,
}
