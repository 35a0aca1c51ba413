using Engine.Canvas;

namespace Shaftwell.Tutorial;

/// <summary>The poses of the guide by the names that scripts give them.</summary>
public static class TutorialCharacterIconsStates
{
    private static readonly string[] All =
    [
        "welcome_01", "basic_01", "basic_02", "basic_03", "attention_01", "attention_02", "attention_03", "thumb_01",
        "thumb_02",
    ];

    public static Sprite? Select(string? id) => All.Contains(id) ? new Sprite("people", $"guide-{id}") : null;
}
