namespace Shaftwell.Scene;

/// <summary>The looks that the site can wear. Records and lists of variants count with the numbers.</summary>
public enum SkinPackName
{
    Default = 0,
    Christmas = 1,
}
