using System.Text.Json.Serialization;

namespace Wicker.Grades;

/// <summary>What stands in the places, by the full name of the model's class.</summary>
public sealed class GameSave
{
    [JsonRequired]
    public Dictionary<string, List<Place>> Places { get; init; } = [];

    /// <summary>The grade and the step by which it is found again in the configuration, if anything stands there.</summary>
    public sealed class Place
    {
        public int? Grade { get; init; }

        public string? MicroGrade { get; init; }
    }
}
