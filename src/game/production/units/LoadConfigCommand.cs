using Contexts.Commands;
using Wicker.Services;

namespace Shaftwell.Production;

/// <summary>Builds all units of the site from the balance document.</summary>
public sealed class LoadConfigCommand(
    EnvironmentModel environmentModel,
    ValidateUnitModelSignal validateSignal,
    ImitativeModelsMakerService imitativeMaker,
    IRemoteConfig remoteConfig)
    : Command
{
    public override void Execute()
    {
        Journal.Info($"Configuration version: {remoteConfig.Get<string>("version")}");

        foreach (var (key, entry) in remoteConfig.Require<OrderedDictionary<string, UnknownVersion>>("dev_config"))
        {
            var unit = new UnitModel { Config = entry.ToUnitConfig(), Key = key };
            validateSignal.Dispatch(unit);
            environmentModel.Add(unit);
        }

        foreach (var unit in imitativeMaker.Construct())
        {
            environmentModel.Add(unit);
        }

        environmentModel.Update.Raise(EnvironmentModel.Filled);
    }
}
