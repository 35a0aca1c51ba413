using Wicker.Models;

namespace Shaftwell.Attic;

/// <summary>Something that a player has from a rank on, and loses when an older game of his comes back.</summary>
/// <param name="requiredPlayerLevel">The rank.</param>
public abstract class UnlockableContent(int requiredPlayerLevel) : View
{
    [Inject] public IPlayerModel PlayerModel { get; set; } = null!;

    protected override void Start()
    {
        Follow(PlayerModel.Update, PlayerChanged);
        PlayerChanged("");
    }

    protected abstract void SetAvailable(bool isAvailable);

    private void PlayerChanged(string change)
    {
        if (change is nameof(IPlayerModel.Level) or Model.Restored or "")
        {
            SetAvailable(PlayerModel.Level >= requiredPlayerLevel);
        }
    }
}
