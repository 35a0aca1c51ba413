using System.Numerics;
using Engine.Canvas;
using Shaftwell.Sound;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>A mission that is done, with the button that claims its reward.</summary>
public sealed class MissionRewardView : Row
{
    private readonly IconTile picture = new() { Size = new Vector2(98), Mark = Icons.Check, Tone = Tones.Leaf };
    private readonly Label title = new() { Style = Letters.Bright, Align = Placing.Start, Share = 1 };
    private Mission? mission;

    public MissionRewardView()
    {
        Spacing = 24;
        Add(picture);
        Add(title);
        Add(Claim);
        Claim.Control.Clicked.Add(() => mission?.TryClaim(showSfx: true));
    }

    public CandyButton Claim { get; } = new(new SWUIButton { ClickSound = Sounds.Claim })
    {
        Tone = Tones.Yellow, Size = new Vector2(340, 98),
    };

    public void SetModel(Mission doneMission)
    {
        mission = doneMission;
        picture.Icon = doneMission.Icon;
        title.Text = doneMission.Title;
        Claim.Icon = PrestigeService.GetRewardSprite(doneMission.Reward);
        var amount = StringHelper.ToIdleFormat(doneMission.Reward?.Quantity ?? 0);
        Claim.Text = $"{Localization.GetTranslation("claim_button")} {amount}";
    }
}
