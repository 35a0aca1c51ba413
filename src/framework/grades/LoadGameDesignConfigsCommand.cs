/*
 * Hands each enabled configuration to GameDesign.Configure, one after another in the order of the
 * injected list, so any effect of that order is decided where the list is bound.
 */
using Contexts.Commands;
using Contexts.Injection;

namespace Wicker.Grades;

/// <summary>Takes the configurations that are bound and switched on.</summary>
public sealed class LoadGameDesignConfigsCommand : Command
{
    [Inject]
    public GameDesign GameDesign { get; set; } = null!;

    [Inject]
    public IReadOnlyList<IConfiguration> Configurations { get; set; } = null!;

    public override void Execute()
    {
        foreach (var configuration in Configurations.Where(static configuration => configuration.Enabled))
        {
            GameDesign.Configure(configuration);
        }
    }
}
