namespace Wicker.Grades;

/// <summary>Knows the configuration of each kind of thing.</summary>
public sealed class GameDesign
{
    private readonly Dictionary<Type, IConfiguration> configurations = [];

    public IReadOnlyCollection<IConfiguration> GetConfigurations() => configurations.Values;

    public void Configure(IConfiguration configuration) =>
        configurations.Add(configuration.ComponentType, configuration);

    public IReadOnlyList<ComponentConfig> GetGradeConfig<TComponent>()
        where TComponent : ComponentConfig => configurations[typeof(TComponent)].ComponentConfigs;
}
