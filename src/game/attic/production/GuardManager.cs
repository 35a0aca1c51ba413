using System.Text.Json.Serialization;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Attic;

/// <summary>
/// Keeps the mini, ruby and emerald mines closed until the player buys them, where they stand there before that. The game builds
/// a mine only when it is bought.
/// </summary>
public sealed class GuardManager : Saveable
{
    private static readonly UpgradeGroups[] Guarded =
        [UpgradeGroups.MiniMine, UpgradeGroups.RubyMine, UpgradeGroups.EmeraldMine];

    private SaveData saveData = new();

    public static GuardManager? I => Host.Current.Scene.FirstRunning<GuardManager>();

    /// <summary>Shows the mini mine open or closed.</summary>
    public ObjectActiveSwitcher? MiniMine { get; init; }

    public ObjectActiveSwitcher? RubyMine { get; init; }

    public ObjectActiveSwitcher? EmeraldMine { get; init; }

    /// <summary>A guarded mine is open now.</summary>
    public Event<UpgradeGroups> OnUpgradeUnlockedEvent { get; } = new();

    /// <summary>Asks for a popup by name when the player taps what is still closed.</summary>
    public Action<string>? RequestedPopupShowAction { get; set; }

    public void UnlockMiniMine() => Unlock(UpgradeGroups.MiniMine);

    public void UnlockRubyMine() => Unlock(UpgradeGroups.RubyMine);

    public void UnlockEmeraldMine() => Unlock(UpgradeGroups.EmeraldMine);

    /// <summary>Whether a building is open.</summary>
    /// <param name="group">The building.</param>
    /// <param name="show">Whether to tell the player why not.</param>
    public bool UpgradeIsUnlocked(UpgradeGroups group, bool show)
    {
        if (!Guarded.Contains(group) || saveData.Purchased.Contains(group))
        {
            return true;
        }

        if (show && group == UpgradeGroups.MiniMine)
        {
            RequestedPopupShowAction?.Invoke("unlocked_mine_popup");
        }

        return false;
    }

    protected override string SaveFilePrefix => SiteScene;

    protected override void OnLoadSavings()
    {
        Load(ref saveData);

        foreach (var mine in Guarded)
        {
            SwitcherOf(mine)?.Switch(UpgradeIsUnlocked(mine, false));
        }
    }

    protected override void OnSave() => Save(saveData);

    private ObjectActiveSwitcher? SwitcherOf(UpgradeGroups mine) => mine switch
    {
        UpgradeGroups.MiniMine => MiniMine,
        UpgradeGroups.RubyMine => RubyMine,
        UpgradeGroups.EmeraldMine => EmeraldMine,
        _ => null,
    };

    private void Unlock(UpgradeGroups group)
    {
        if (!saveData.Purchased.Contains(group))
        {
            saveData.Purchased.Add(group);
        }

        SwitcherOf(group)?.SwitchToActive();
        OnUpgradeUnlockedEvent.Raise(group);
    }

    public sealed class SaveData
    {
        [JsonRequired]
        [JsonPropertyName("purchased")]
        public List<UpgradeGroups> Purchased { get; set; } = [];
    }
}
