using System.Numerics;
using Engine;
using Engine.Canvas;
using Engine.Scene;

namespace Shaftwell.Tutorial;

/// <summary>Makes a thing known to the steps of one lesson: a part of the interface, or something in the world.</summary>
public sealed class TutorialItemTagView(string tutorialId, string itemId) : Component
{
    public string TutorialId => tutorialId;

    public string ItemId => itemId;

    /// <summary>Where it is in the world; a sign counts as the thing over which it hovers.</summary>
    public Vector3 Place
    {
        get
        {
            var pinned = SceneObject;

            while (pinned is not (null or WorldPin))
            {
                pinned = pinned.Parent;
            }

            return (pinned as WorldPin)?.Target?.WorldPosition ?? SceneObject.WorldPosition;
        }
    }

    /// <summary>All things of a lesson by their ids, inactive ones included. A thing that is seen goes before others.</summary>
    public static Dictionary<string, TutorialItemTagView> Of(string tutorialId)
    {
        var found = new Dictionary<string, TutorialItemTagView>();

        foreach (var tag in Host.Current.Scene.All<TutorialItemTagView>().Where(tag => tag.TutorialId == tutorialId))
        {
            if (tag.SceneObject.IsActive || !found.ContainsKey(tag.ItemId))
            {
                found[tag.ItemId] = tag;
            }
        }

        return found;
    }
}
