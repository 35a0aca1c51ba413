namespace Render.Card;

/// <summary>How what is drawn mixes with what lies behind. Colours have premultiplied alpha.</summary>
internal enum Joining
{
    Replace,
    Cover,
    Add,

    /// <summary>Multiplies what lies behind.</summary>
    Darken,
}
