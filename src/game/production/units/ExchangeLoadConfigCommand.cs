using Contexts.Commands;
using Wicker.Services;

namespace Shaftwell.Production;

/// <summary>Reads what the products are worth.</summary>
public sealed class ExchangeLoadConfigCommand(IRemoteConfig remoteConfig, ExchangeModel exchangeModel) : Command
{
    public override void Execute()
    {
        exchangeModel.SetConfig(
            remoteConfig.TryGetDocument<ExchangeConfig>("exchange_rate_config", out var config)
                ? config
                : new ExchangeConfig());

        if (remoteConfig.TryGet<string>("exchange_rate_ab_group", out var group))
        {
            Journal.Info($"Exchange rate AB group: {group}");
        }
    }
}
