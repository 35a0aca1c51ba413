using Shaftwell.Lessons;
using Shaftwell.Tutorial;

namespace Balance.Tuning;

/// <summary>Which version of each lesson players are given.</summary>
public static class LessonTuning
{
    public static IReadOnlyDictionary<string, object> Documents { get; } = LoadTutorialModelCommand.WithVersions.ToDictionary(
        static lesson => lesson, static object (_) => new TutorialModel.TutorialParameters());
}
