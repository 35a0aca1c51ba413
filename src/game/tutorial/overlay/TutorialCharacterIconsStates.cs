using Engine.Canvas;

namespace Shaftwell.Tutorial;

/// <summary>The poses of the guide by the names that scripts give them.</summary>
internal static class TutorialCharacterIconsStates
{
    /// <summary>Her finger is up, beside her head: when she stoops, only its sparks would look out behind her words.</summary>
    private const string Pointing = "attention_01";

    /// <summary>The same mood with her hands down.</summary>
    private const string Lively = "attention_02";

    private static readonly string[] All =
    [
        "welcome_01", "basic_01", "basic_02", "basic_03", "attention_01", "attention_02", "attention_03", "thumb_01",
        "thumb_02",
    ];

    /// <summary>Finds the picture of a pose, if there is one.</summary>
    public static Sprite? Select(string? id, GuidePosture posture) =>
        All.Contains(id) ? new Sprite("people", "guide-" + (posture == GuidePosture.Stooping && id == Pointing ? Lively : id)) : null;
}
