using Shaftwell.Core;
using Shaftwell.Production;
using Wicker.Services;

namespace Shaftwell.Progression;

/// <summary>Knows when the player has to wait until he can pay what helps him most. Then he has time for what costs nothing.</summary>
public sealed class WaitForCoins(
    AppStateModel appState, Advice advice, SoftCurrencyIncomeModel income, CoroutineProvider coroutineProvider)
{
    /// <summary>For less he would hardly look away from the prices.</summary>
    private const double ShortestSeconds = 8;

    private const double SecondsBetweenLooks = 1;

    public bool IsOn { get; private set; }

    public Event Changed { get; } = new();

    [PostConstruct]
    public void Begin() => coroutineProvider.StartCoroutine(Watch());

    private IEnumerator<Wait> Watch()
    {
        yield return Wait.Until(() => appState.IsInitialized);

        while (true)
        {
            // Once he does something else, he may do so until he can buy.
            if (advice.MissingCoins > (IsOn ? 0 : ShortestSeconds * income.IncomePerSecond) != IsOn)
            {
                IsOn = !IsOn;
                Changed.Raise();
            }

            yield return Wait.Seconds(SecondsBetweenLooks);
        }
    }
}
