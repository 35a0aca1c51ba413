using Shaftwell.Core;
using Shaftwell.Tutorial;

namespace Shaftwell.Progression;

/// <summary>The finger of <see cref="RankUpReminderService"/>, where the guide would put it.</summary>
public sealed class ReminderView : View, ILateUpdate
{
    private static readonly Dictionary<string, Target> Targets = new()
    {
        [RankUpReminderService.PrestigeBtn] = new("rank_up_button", new Vector2(100, -20), IsTurned: true),
        [RankUpReminderService.GetPrestigeBtn] = new("rank_up_start", new Vector2(144, -46), IsTurned: false),
    };

    private readonly TutorialPointerView pointer = new();

    [Inject] public RankUpReminderService RankUpReminder { get; set; } = null!;

    public void LateUpdate() => pointer.UpdatePosition();

    protected override void Wake()
    {
        SceneObject.Add(pointer);
        Follow(RankUpReminder.ShowFingerAction, HideUnlessShown);
        Follow(RankUpReminder.PositionFingerAboveElementAction, PointAt);
    }

    /// <summary>It comes once it knows its place.</summary>
    private void HideUnlessShown(bool isShown)
    {
        if (!isShown)
        {
            pointer.Hide();
        }
    }

    private void PointAt(string id)
    {
        if (Targets.TryGetValue(id, out var target)
            && TutorialItemTagView.Of(ShaftwellTutorials.Main).GetValueOrDefault(target.ItemId) is { } item)
        {
            pointer.AdjustOrientation = target.IsTurned;
            pointer.Show(item.SceneObject, target.Offset);
        }
        else
        {
            pointer.Hide();
        }
    }

    /// <summary>A thing that the first lesson points at as well.</summary>
    private sealed record Target(string ItemId, Vector2 Offset, bool IsTurned);
}
