using Wicker.Models;

namespace Shaftwell.Production;

/// <summary>The game's player: level, experience and coins, and besides them gems and tokens.</summary>
public interface IMiningPlayerModel : IPlayerModel
{
    /// <summary>Gems.</summary>
    double Hard { get; set; }

    /// <summary>Tokens, which a rank-up pays.</summary>
    double PrestigeCurrency { get; set; }

    /// <summary>Whether advertisements are shown.</summary>
    bool EnableADS { get; set; }

    PlayerSave GetSave();

    void RestoreSave(PlayerSave save);

    /// <summary>Ends advertisements until the game does.</summary>
    void DisableADS();
}
