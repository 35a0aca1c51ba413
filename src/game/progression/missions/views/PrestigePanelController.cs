using Engine.Scene;

namespace Shaftwell.Progression;

/// <summary>Lets lessons hide what tells of ranks, and bring it back when they come to speak of it.</summary>
public sealed class PrestigePanelController(PrestigeMissionsView missions, SceneObject prestigeProgressbar) : Component
{
    public void HidePrestigeElements() => SetActive(false);

    /// <summary>Shows the way to the next rank, whatever the missions say.</summary>
    public void SetRunkUp()
    {
        SetActive(true);
        missions.TutorialSetPrestige();
    }

    public void SetActive(bool value)
    {
        missions.Panel.Active = value;
        prestigeProgressbar.Active = value;
    }
}
