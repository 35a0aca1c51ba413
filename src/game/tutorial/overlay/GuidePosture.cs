namespace Shaftwell.Tutorial;

/// <summary>How much of herself the guide shows beside her words.</summary>
internal enum GuidePosture
{
    Standing,

    /// <summary>Only her head looks over her name.</summary>
    Stooping,

    /// <summary>Her words are alone.</summary>
    Away,
}
