using Shaftwell.Core;

namespace Shaftwell.Returning;

/// <summary>Lets the helicopter come, and counts on from the last time.</summary>
public sealed class VIPBonusInitializeCommand(
    SaveService saveService, VIPBonusService service, GuestOffer offer, GuestInvitation invitation)
    : LoadDocumentCommand<VIPBonusConfig>("vip_bonus_config")
{
    public override void Execute()
    {
        saveService.Keep<VIPBonusService.SaveData>("VIPBonusService.data", service.GetSaves, service.SetSaves)
            .When(service.Update);
        RemoteConfig.TryGet<string>("tbpu", out var group);
        Journal.Info($"TBPU group is \"{group}\"");
        offer.TbpuEnable = group?.Contains('A') == true;
        base.Execute();
    }

    protected override void Take(VIPBonusConfig document)
    {
        service.Initialize(document);

        if (service.HasHelipad)
        {
            invitation.Begin();
        }
    }
}
