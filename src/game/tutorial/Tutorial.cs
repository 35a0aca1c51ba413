namespace Shaftwell.Tutorial;

/// <summary>A lesson as its script has written it: steps in their order, and what happens to windows before the first.</summary>
public sealed class Tutorial(string tutorialId)
{
    private int currentStepIndex;

    public string TutorialId => tutorialId;

    public List<ITutorialStep> Steps { get; } = [];

    public bool HidePopupsOnStart { get; set; } = true;

    /// <summary>Whether open windows come back when the lesson is over.</summary>
    public bool CachePopupsOnStart { get; set; } = true;

    public bool HideWindowsOnStart { get; set; } = true;

    /// <inheritdoc cref="CachePopupsOnStart"/>
    public bool CacheWindowsOnStart { get; set; } = true;

    public bool IsRunning { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Progress => Steps.Count == 0 ? 0 : Math.Clamp((float)currentStepIndex / Steps.Count, 0, 1);

    public void Begin()
    {
        IsRunning = true;
        currentStepIndex = 0;
    }

    public void End() => IsRunning = false;

    public int GetCurrentStepIndex() => currentStepIndex;

    public ITutorialStep GetCurrentStep() => Steps[currentStepIndex];

    /// <returns>Whether the step that was left was the last one.</returns>
    public bool MoveToNextStep()
    {
        currentStepIndex++;
        return currentStepIndex >= Steps.Count;
    }
}
