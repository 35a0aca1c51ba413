using Wicker.Models;
using Wicker.Services;

namespace Shaftwell.Attic;

/// <summary>Pays the rent. Only a developer can switch it on, and the next start begins without it.</summary>
public sealed class RentService(RentModel rentModel, CoroutineProvider coroutineProvider)
{
    private const string OnOff = "RentServiceOnOff";

    /// <summary>Without a document nobody has said how often; it must not be in every frame.</summary>
    private const float ShortestPause = 1;

    private Routine? paying;

    /// <summary>Tells whether it was switched on or off.</summary>
    public BoolEvent OnOffAction { get; } = new();

    public bool IsOn => paying is { IsRunning: true };

    /// <summary>How it was switched last, perhaps at an earlier start.</summary>
    public bool IsOnInSaves
    {
        get => Host.Current.Preferences.GetBool(OnOff);
        set => Host.Current.Preferences.SetBool(OnOff, value);
    }

    public void ToggleOnOffRentProcess()
    {
        if (IsOn)
        {
            StopRentProcess();
        }
        else
        {
            StartRentProcess();
        }
    }

    public void StartRentProcess()
    {
        paying?.Stop();
        paying = coroutineProvider.StartCoroutine(Pay());
        Tell(true);
    }

    public void StopRentProcess()
    {
        paying?.Stop();
        Tell(false);
    }

    private void Tell(bool isOn)
    {
        IsOnInSaves = isOn;
        OnOffAction.Raise(isOn);
    }

    private IEnumerator<Wait> Pay()
    {
        while (true)
        {
            yield return Wait.Seconds(Math.Max(rentModel.CurrentConfig.RentFreq, ShortestPause));
            rentModel.AddCurrency();
        }
    }
}
