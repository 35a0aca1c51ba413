namespace Shaftwell.Returning;

/// <summary>What the player can answer a guest: with a plain button, and mostly also with a film.</summary>
/// <param name="Message">What the guest wants; like the other texts a key.</param>
/// <param name="Text">On the plain button.</param>
/// <param name="Result">What its answer counts as.</param>
/// <param name="Pays">Whether it brings the coins.</param>
/// <param name="HasFilm">Whether there is the other button, too.</param>
internal sealed record VIPBonusPopUpButtonsPanel(
    string Message, string Text, PopUpResult Result, bool Pays, bool HasFilm = true)
{
    /// <summary>The guest of a lesson brings a present.</summary>
    public static readonly VIPBonusPopUpButtonsPanel VIPBonusPopUpButtonsFreePanel =
        new("vip_bonus_gift", "claim_button", PopUpResult.RV, Pays: true, HasFilm: false);

    public static readonly VIPBonusPopUpButtonsPanel VIPBonusPopUpButtonsRVPanel =
        new("vip_bonus_invest", "vip_bonus_no_button", PopUpResult.Cancel, Pays: false);

    /// <summary>For those who get the coins anyway, and several times as many for the film.</summary>
    public static readonly VIPBonusPopUpButtonsPanel VIPBonusPopUpButtonsTBPUPanel =
        new("vip_bonus_invest", "claim_button", PopUpResult.Free, Pays: true);
}
