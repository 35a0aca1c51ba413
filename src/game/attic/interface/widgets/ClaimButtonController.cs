using Shaftwell.Ui;

namespace Shaftwell.Attic;

/// <summary>Writes on a button what it pays, and lets it be pressed when there is something to multiply that.</summary>
public sealed class ClaimButtonController(CandyButton button)
{
    public void Refresh(bool isMultiplierAvailable, string rewardIconCode, string rewardValue)
    {
        button.Text = rewardIconCode + rewardValue;
        button.IsUsable = isMultiplierAvailable;
    }

    public void SetText(string buttonText, string multiplierText)
    {
        button.Text = buttonText;
        button.Note = multiplierText;
        button.IsUsable = multiplierText.Length > 0;
    }

    public void SetPaymentElementsActive(bool isActive) => button.IsUsable = isActive;
}
