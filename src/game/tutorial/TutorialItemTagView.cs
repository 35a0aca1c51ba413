namespace Shaftwell.Tutorial;

/// <summary>Makes a thing known to the steps of lessons: a part of the interface, or something in the world.</summary>
/// <param name="tutorialId">The only lesson that knows it; without one all do.</param>
/// <param name="itemId">What the steps call it.</param>
public sealed class TutorialItemTagView(string? tutorialId, string itemId) : Component
{
    public TutorialItemTagView(string itemId)
        : this(null, itemId)
    {
    }

    public string? TutorialId => tutorialId;

    public string ItemId => itemId;

    /// <summary>What the camera shall see in the middle when it looks at the thing, seen from there.</summary>
    public Vector3 OffsetFromLocation { get; init; }

    /// <summary>What lies behind the thing while it is lifted out of the shade, if its letters are too dark for that.</summary>
    public Look? Paper { get; init; }

    /// <summary>What the camera looks at. A sign counts as the thing over which it hovers.</summary>
    public Vector3 Place => (WorldPin.FindTarget(SceneObject) ?? SceneObject).WorldPosition + OffsetFromLocation;

    /// <summary>All things that a lesson knows, inactive ones included.</summary>
    public static IEnumerable<TutorialItemTagView> KnownTo(string tutorialId) =>
        Host.Current.Scene.All<TutorialItemTagView>()
            .Where(tag => tag.TutorialId == null || tag.TutorialId == tutorialId);

    /// <summary>One thing for each id: of several the last one that is seen, which lies in front.</summary>
    public static Dictionary<string, TutorialItemTagView> Of(string tutorialId)
    {
        var found = new Dictionary<string, TutorialItemTagView>();

        foreach (var tag in KnownTo(tutorialId).OrderBy(static tag => tag.SceneObject.IsActive))
        {
            found[tag.ItemId] = tag;
        }

        return found;
    }
}
