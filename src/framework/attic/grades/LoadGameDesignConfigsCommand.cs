using Contexts.Commands;

namespace Wicker.Grades;

/// <summary>Takes the configurations that are bound and switched on.</summary>
public sealed class LoadGameDesignConfigsCommand(GameDesign gameDesign, IReadOnlyList<IConfiguration> configurations)
    : Command
{
    public override void Execute()
    {
        foreach (var configuration in configurations.Where(static configuration => configuration.Enabled))
        {
            gameDesign.Configure(configuration);
        }
    }
}
