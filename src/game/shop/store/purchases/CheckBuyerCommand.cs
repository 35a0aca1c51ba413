using Contexts.Commands;
using Shaftwell.Core;

namespace Shaftwell.Shop;

/// <summary>Reports who has ever paid.</summary>
public sealed class CheckBuyerCommand : Command
{
    public override void Execute()
    {
        if (Payer.HasPaid)
        {
            SessionEventManager.SetUserProperty("is_spender", "true");
        }
    }
}
