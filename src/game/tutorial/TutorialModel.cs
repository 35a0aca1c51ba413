namespace Shaftwell.Tutorial;

/// <summary>Knows which version of each lesson is shown.</summary>
public sealed class TutorialModel
{
    public const string DefaultFlow = "default";

    public const string SecondFlow = "alt_2";

    public Dictionary<string, TutorialParameters> TutorialParams { get; } = [];

    public TutorialParameters? GetParams(string tutorialId) => TutorialParams.GetValueOrDefault(tutorialId);

    /// <summary>What the configuration says of one lesson.</summary>
    public sealed record TutorialParameters
    {
        public string TutorialFlow { get; init; } = DefaultFlow;
    }
}
