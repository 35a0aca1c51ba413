namespace Wicker.Grades;

/// <summary>One step inside a grade.</summary>
public sealed class MicroGradeConfig : AvailableConfig
{
    /// <summary>Tells it from all others of its grade, also in saved games.</summary>
    public required string Guid { get; init; }

    public int Capacity { get; init; }
}
