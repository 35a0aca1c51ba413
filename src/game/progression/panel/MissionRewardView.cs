using Shaftwell.Sound;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>A mission that is done, with the button that claims its reward. The last one of a rank bears the next rank.</summary>
public sealed class MissionRewardView : Row
{
    private readonly IconTile picture = new() { Size = new Vector2(98), Mark = Icons.Check, Tone = Tones.Leaf };
    private readonly MissionStamp stamp = new();
    private readonly NextRankBadge badge = new() { Active = false };
    private readonly Label rankUp = new() { Style = Letters.Bright, Align = Placing.Start, Active = false };
    private readonly Label title = new() { Style = Letters.Bright, Align = Placing.Start };
    private readonly Column texts;
    private Mission? mission;

    public MissionRewardView()
    {
        Spacing = 24;
        picture.Add(stamp);
        Add(picture);
        Add(badge);
        Add(texts = new Column { Share = 1, Across = Placing.Stretch, Content = { rankUp, title } });
        Add(Claim);
    }

    public CandyButton Claim { get; } = new()
    {
        Control = { ClickSound = Sounds.Claim }, Tone = Tones.Yellow, Size = new Vector2(340, 98),
    };

    /// <summary>Whether it says no more than its picture and its button do.</summary>
    public bool IsBrief
    {
        get;
        set
        {
            field = value;
            texts.Active = !value;
            Claim.Share = value ? 1 : 0;
            ShowPrize();
        }
    }

    /// <summary>The rank that its claim opens, if that is the last one.</summary>
    public int? NextRank
    {
        get;
        set
        {
            field = value;
            badge.Rank = value ?? 0;
            badge.Active = rankUp.Active = value != null;
            picture.Active = value == null;
            title.Style = value == null ? Letters.Bright : NextRankView.NewsStyle;
            ShowPrize();
        }
    }

    public void SetModel(Mission doneMission)
    {
        mission = doneMission;
        picture.Icon = doneMission.Icon;
        title.Text = doneMission.Title;
        rankUp.Text = Localization.GetTranslation("rank_up_title");
        ShowPrize();
    }

    /// <summary>Answers that it has just been done.</summary>
    /// <param name="panel">On which it lies.</param>
    public void Stamp(Element panel) => stamp.FallOn(panel);

    private void ShowPrize()
    {
        var prize = NextRank == null ? mission?.Reward : mission?.LastingReward;
        Claim.Icon = PrestigeService.GetRewardSprite(prize);
        Claim.Text = IsBrief && NextRank != null
            ? Localization.GetTranslation("rank_up_title")
            : $"{Localization.GetTranslation("claim_button")} {(prize == null ? "" : StringHelper.ToIdleFormat(prize.Quantity))}".Trim();
    }
}
