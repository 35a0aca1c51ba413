using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Lets lessons hide what tells of ranks, and bring it back when they come to speak of it.</summary>
public sealed class PrestigePanelController(PrestigeMissionsView missions, ProgressbarView prestigeProgressbar) : Component
{
    public void HidePrestigeElements() => SetActive(false);

    /// <summary>Shows the way to the first rank, whatever the missions say: its only step counts as done.</summary>
    public void SetRunkUp()
    {
        SetActive(true);
        missions.TutorialSetPrestige();
        prestigeProgressbar.Value = 1;
        prestigeProgressbar.Text = "1/1";
    }

    public void SetActive(bool value)
    {
        missions.Panel.Active = value;
        prestigeProgressbar.Active = value;
    }
}
