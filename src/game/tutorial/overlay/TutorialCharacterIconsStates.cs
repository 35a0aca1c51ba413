using Shaftwell.Ui;

namespace Shaftwell.Tutorial;

/// <summary>The poses of the guide by the names that scripts give them.</summary>
internal static class TutorialCharacterIconsStates
{
    /// <summary>
    /// Poses with a hand beside her head, and the same mood without it: when she stoops, that hand would float there with no arm.
    /// </summary>
    private static readonly Dictionary<string, string> Stooping = new()
    {
        ["attention_01"] = "attention_02",
        ["attention_03"] = "attention_02",
        ["thumb_02"] = "thumb_01",
        ["welcome_01"] = "attention_02",
    };

    /// <summary>Poses with a hand on each side, and nearly the same with one: at the edge of an upright screen the other is cut off.</summary>
    private static readonly Dictionary<string, string> AtEdge = new()
    {
        ["attention_03"] = "attention_01",
        ["thumb_02"] = "thumb_01",
    };

    private static readonly string[] All =
    [
        "welcome_01", "basic_01", "basic_02", "basic_03", "attention_01", "attention_02", "attention_03", "thumb_01",
        "thumb_02",
    ];

    /// <summary>Finds the picture of a pose, if there is one.</summary>
    public static Sprite? Select(string? id, GuidePosture posture)
    {
        if (!All.Contains(id))
        {
            return null;
        }

        var others = posture == GuidePosture.Stooping ? Stooping : WideScreen.HasSides ? [] : AtEdge;
        return new Sprite("people", "guide-" + others.GetValueOrDefault(id!, id!));
    }
}
