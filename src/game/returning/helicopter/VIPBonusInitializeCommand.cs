using Contexts.Injection;
using Engine.Log;
using Shaftwell.Core;

namespace Shaftwell.Returning;

/// <summary>Lets the helicopter come, and counts on from the last time.</summary>
public sealed class VIPBonusInitializeCommand() : LoadDocumentCommand<VIPBonusConfig>("vip_bonus_config")
{
    [Inject]
    public SaveService SaveService { get; set; } = null!;

    [Inject]
    public VIPBonusService Service { get; set; } = null!;

    [Inject]
    public GuestOffer Offer { get; set; } = null!;

    [Inject]
    public GuestInvitation Invitation { get; set; } = null!;

    public override void Execute()
    {
        SaveService.Keep<VIPBonusService.SaveData>("VIPBonusService.data", Service.GetSaves, Service.SetSaves)
            .When(Service.Update);
        RemoteConfig.TryGet<string>("tbpu", out var group);
        Journal.Info($"TBPU group is \"{group}\"");
        Offer.TbpuEnable = group?.Contains('A') == true;
        base.Execute();
    }

    protected override void Take(VIPBonusConfig document)
    {
        Service.Initialize(document);

        if (Service.HasHelipad)
        {
            Invitation.Begin();
        }
    }
}
