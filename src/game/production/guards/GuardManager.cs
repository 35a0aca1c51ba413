using System.Text.Json.Serialization;
using Engine;
using Engine.Events;
using Shaftwell.Core;

namespace Shaftwell.Production;

/// <summary>Keeps the mini, ruby and emerald mines closed until the player buys them.</summary>
public sealed class GuardManager : Saveable
{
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

    /// <summary>Opens a mine that was bought. Those that nobody guards work as soon as they are there.</summary>
    public void Open(UpgradeGroups mine)
    {
        switch (mine)
        {
            case UpgradeGroups.MiniMine:
                UnlockMiniMine();
                break;
            case UpgradeGroups.RubyMine:
                UnlockRubyMine();
                break;
            case UpgradeGroups.EmeraldMine:
                UnlockEmeraldMine();
                break;
        }
    }

    public void UnlockMiniMine() => Unlock(UpgradeGroups.MiniMine, MiniMine);

    public void UnlockRubyMine() => Unlock(UpgradeGroups.RubyMine, RubyMine);

    public void UnlockEmeraldMine() => Unlock(UpgradeGroups.EmeraldMine, EmeraldMine);

    /// <summary>Whether a building is open.</summary>
    /// <param name="group">The building.</param>
    /// <param name="show">Whether to tell the player why not.</param>
    public bool UpgradeIsUnlocked(UpgradeGroups group, bool show)
    {
        if (!IsGuarded(group) || saveData.Purchased.Contains(group))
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
        HaveSavings = SaveLoadManager.Load(ref saveData, SaveFilePrefix);
        MiniMine?.Switch(UpgradeIsUnlocked(UpgradeGroups.MiniMine, false));
        RubyMine?.Switch(UpgradeIsUnlocked(UpgradeGroups.RubyMine, false));
        EmeraldMine?.Switch(UpgradeIsUnlocked(UpgradeGroups.EmeraldMine, false));
    }

    protected override void OnSave() => SaveLoadManager.Save(saveData, SaveFilePrefix);

    private static bool IsGuarded(UpgradeGroups group) =>
        group is UpgradeGroups.MiniMine or UpgradeGroups.RubyMine or UpgradeGroups.EmeraldMine;

    private void Unlock(UpgradeGroups group, ObjectActiveSwitcher? switcher)
    {
        // A bought mine is opened again at every start.
        if (!saveData.Purchased.Contains(group))
        {
            saveData.Purchased.Add(group);
        }

        switcher?.SwitchToActive();
        OnUpgradeUnlockedEvent.Raise(group);
    }

    public sealed class SaveData
    {
        [JsonRequired]
        [JsonPropertyName("purchased")]
        public List<UpgradeGroups> Purchased { get; set; } = [];
    }
}
