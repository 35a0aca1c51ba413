using Contexts.Commands;
using Contexts.Injection;
using Engine.Log;
using Wicker.Services;

namespace Shaftwell.Production;

/// <summary>Builds all units of the site from the balance document.</summary>
public sealed class LoadConfigCommand : Command
{
    [Inject]
    public EnvironmentModel EnvironmentModel { get; set; } = null!;

    [Inject]
    public ValidateUnitModelSignal ValidateSignal { get; set; } = null!;

    [Inject]
    public ImitativeModelsMakerService ImitativeMaker { get; set; } = null!;

    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    public override void Execute()
    {
        Journal.Info($"Configuration version: {RemoteConfig.Get<string>("version")}");

        foreach (var (key, entry) in RemoteConfig.Require<OrderedDictionary<string, UnknownVersion>>("dev_config"))
        {
            var unit = new UnitModel { Config = entry.ToUnitConfig(), Key = key };
            ValidateSignal.Dispatch(unit);
            EnvironmentModel.Add(unit);
        }

        foreach (var unit in ImitativeMaker.Construct())
        {
            EnvironmentModel.Add(unit);
        }

        EnvironmentModel.Update.Raise(EnvironmentModel.Filled);
    }
}
