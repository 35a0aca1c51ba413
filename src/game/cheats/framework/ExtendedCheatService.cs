namespace Shaftwell.Cheats;

/// <summary>Fills each page with what it asks the game for.</summary>
public sealed class ExtendedCheatService : CheatService
{
    [Inject] public Injector InjectionBinder { get; set; } = null!;

    protected override void ClassInstanceHandler(object page) => InjectionBinder.Inject(page);
}
