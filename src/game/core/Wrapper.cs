using Contexts.Injection;
using Contexts.Views;
using Engine;
using Engine.Time;
using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Tutorial;
using Shaftwell.Ui;
using Wicker.Models;

namespace Shaftwell.Core;

/// <summary>
/// Hands the game's models and services to parts of the site that are not injected. They wait for <see cref="Sync"/>
/// before their first look; then everything is there.
/// </summary>
public sealed class Wrapper : View
{
    private static readonly PerHost<Wrapper?> Published = new(() => null);

    [Inject]
    public EnvironmentModel Model { get; set; } = null!;

    [Inject]
    public SoftCurrencyIncomeModel SoftCurrencyIncomeModel { get; set; } = null!;

    [Inject]
    public IRewardService RewardService { get; set; } = null!;

    [Inject]
    public IPlayerModel PlayerModel { get; set; } = null!;

    [Inject]
    public ITutorialService Tutorials { get; set; } = null!;

    [Inject]
    public ITutorialConfig TutorConfig { get; set; } = null!;

    [Inject]
    public ITriggerService Triggers { get; set; } = null!;

    [Inject]
    public IHUDService HUD { get; set; } = null!;

    [Inject]
    public ISeasonService Seasons { get; set; } = null!;

    public static IPlayerModel? Player => Published.Value?.PlayerModel;

    public static EnvironmentModel? Environment => Published.Value?.Model;

    public static SoftCurrencyIncomeModel? SoftCurrencyIncome => Published.Value?.SoftCurrencyIncomeModel;

    public static ITutorialService? TutorialService => Published.Value?.Tutorials;

    public static ITutorialConfig? TutorialConfig => Published.Value?.TutorConfig;

    public static ITriggerService? TriggerService => Published.Value?.Triggers;

    public static IHUDService? HUDService => Published.Value?.HUD;

    public static ISeasonService? SeasonService => Published.Value?.Seasons;

    /// <summary>Completes with the units as soon as they have their saved levels.</summary>
    public static async Task<EnvironmentModel> Sync()
    {
        while (Published.Value == null)
        {
            await Host.Current.Routines.Delay(0.1);
        }

        return Published.Value.Model;
    }

    public static void AddCoinsFromDeposit(double amount) => AddCoins(amount);

    public static void AddCoinsFromExchange(double amount) => AddCoins(amount);

    protected override void Start() => StartRoutine(PublishWhenReady());

    private static void AddCoins(double amount) =>
        Published.Value?.RewardService.AddCoins(amount, null, null, true);

    private IEnumerator<Wait> PublishWhenReady()
    {
        while (!Model.Ready)
        {
            yield return Wait.NextFrame;
        }

        Published.Value = this;
    }
}
