namespace Wicker.Grades;

/// <summary>The places and grades of one kind of thing.</summary>
public interface IConfiguration
{
    /// <summary>Whether the game has such things.</summary>
    bool Enabled { get; }

    /// <summary>The class of their grades, which is also the name of the kind.</summary>
    Type ComponentType { get; }

    IReadOnlyList<AvailableConfig> AvailableConfigs { get; }

    IReadOnlyList<ComponentConfig> ComponentConfigs { get; }
}

/// <inheritdoc cref="IConfiguration"/>
public class BaseConfiguration<TComponent> : IConfiguration
    where TComponent : ComponentConfig
{
    public bool Enabled { get; init; } = true;

    public Type ComponentType => typeof(TComponent);

    public required IReadOnlyList<AvailableConfig> AvailableConfigs { get; init; }

    public required IReadOnlyList<TComponent> ComponentConfigs { get; init; }

    IReadOnlyList<ComponentConfig> IConfiguration.ComponentConfigs => ComponentConfigs;
}
