using Contexts.Commands;
using Contexts.Injection;
using Engine.Log;
using Wicker.Services;

namespace Shaftwell.Production;

/// <summary>Reads what the products are worth.</summary>
public sealed class ExchangeLoadConfigCommand : Command
{
    [Inject]
    public IRemoteConfig RemoteConfig { get; set; } = null!;

    [Inject]
    public ExchangeModel ExchangeModel { get; set; } = null!;

    public override void Execute()
    {
        ExchangeModel.SetConfig(
            RemoteConfig.TryGetDocument<ExchangeConfig>("exchange_rate_config", out var config)
                ? config
                : new ExchangeConfig());

        if (RemoteConfig.TryGet<string>("exchange_rate_ab_group", out var group))
        {
            Journal.Info($"Exchange rate AB group: {group}");
        }
    }
}
