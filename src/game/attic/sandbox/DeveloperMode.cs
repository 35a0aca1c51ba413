using Shaftwell.Production;

namespace Shaftwell.Attic;

/// <summary>Lets Shift and Q buy a level of one unit. The game makes none.</summary>
public sealed class DeveloperMode(SceneObject contextView, EnvironmentModel environmentModel)
{
    private DeveloperModeProvider? provider;

    [PostConstruct]
    public void PostConstruct()
    {
        provider = contextView.AddNew<DeveloperModeProvider>();
        provider.UpdateEvent.Add(UpdateHandler);
    }

    public void Deconstruct() => provider?.Destroy();

    private void UpdateHandler()
    {
        if (Host.Current.Input.Typed.Contains('Q'))
        {
            environmentModel.GetUnitModel(provider!.Type)?.Buy(spendMoney: true);
        }
    }
}

/// <summary>Stands in the scene for the mode, which is not part of it.</summary>
public sealed class DeveloperModeProvider : Component, IUpdate
{
    public Event UpdateEvent { get; } = new();

    /// <summary>Whose levels are bought.</summary>
    public UpgradeTypes Type { get; set; }

    public void Update() => UpdateEvent.Raise();
}
