namespace Wicker.Grades;

/// <summary>One grade of a thing, which may be reached in steps.</summary>
public abstract class ComponentConfig : AvailableConfig
{
    /// <summary>Its number: a higher one is a better grade.</summary>
    public int Grade { get; init; }

    public string TitleId { get; init; } = "";

    public string DescriptionId { get; init; } = "";

    /// <summary>Its steps. Two with one identifier would be bought again and again.</summary>
    public IReadOnlyList<MicroGradeConfig> Grades
    {
        get;
        init => field = value.DistinctBy(static step => step.Guid).Count() == value.Count
            ? value
            : throw new ArgumentException($"Two steps of \"{TitleId}\" have the same identifier.");
    } = [];

    public bool HasMicroGrade(MicroGradeConfig? current) => GetNextMicroGrade(current) != null;

    /// <summary>The step after a given one, or the first. After the last there is none.</summary>
    public MicroGradeConfig? GetNextMicroGrade(MicroGradeConfig? current) => current == null
        ? Grades.FirstOrDefault()
        : Grades.SkipWhile(step => step.Guid != current.Guid).Skip(1).FirstOrDefault();

    public MicroGradeConfig? GetMGradeHash(string guid) => Grades.FirstOrDefault(step => step.Guid == guid);
}
