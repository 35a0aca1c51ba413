using static Shaftwell.Cheats.CheatMethodTypes;

namespace Shaftwell.Cheats;

/// <summary>The page about the cheat screen itself.</summary>
[CheatClass("Cheat Settings"), CheatSortingOrder(9999)]
public sealed class CheatSettings
{
    [Inject] public ICheatService CheatService { get; set; } = null!;

    [General, CheatMethod("@showonstart_toggle", "Show On Start", CheatMethodTypes.Toggle)]
    [CheatDependencies("@showonstart_get", "@showonstart_listen")]
    public void FlipShowOnStart() => CheatService.ShowOnStart = !CheatService.ShowOnStart;

    [General, CheatMethod("@showonstart_get", "", DataGetter), HideCheatView]
    public bool IsShownOnStart() => CheatService.ShowOnStart;

    [General, CheatMethod("@showonstart_listen", "", Listener)]
    public void Listen(Action callback, bool isOn) => CheatService.OnShowOnStartChanged.Listen(callback, isOn);

    private sealed class General() : CheatGroup("@cheat_settings_general", "General");
}
