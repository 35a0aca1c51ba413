using Shaftwell.Rewards;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>One mission: what is to be done, how far it is and what it pays.</summary>
public class CurrentMissionView : Card
{
    /// <summary>What the player gets lies on paper. Dark plates and buttons hold what he has or pays.</summary>
    protected static readonly BoxLook Paper = new()
    {
        Radius = 28, Face = (Colour)0xF7E2C0, RimWidth = 3, Rim = (Colour)0xE0BE88,
    };

    private readonly Graphic rewardPlate = new() { Size = new Vector2(206, 100), TakesTaps = false };
    private readonly Image rewardImage = new();
    private readonly Column reward;
    private readonly NextRankBadge nextRank = new() { Size = new Vector2(104), Anchor = Anchor.Centre, Active = false };

    public CurrentMissionView()
    {
        Box = null;
        Spacing = 24;
        Add(Picture);
        Texts.Add(Title);
        Texts.Add(Progress);
        Add(Texts);
        Add(rewardPlate);
        reward = new Column
        {
            Anchor = Anchor.Fill, Padding = new Edges(10, 0), Along = Placing.Middle,
            Content =
            {
                new Row { Along = Placing.Middle, Spacing = 8, Content = { rewardImage, RewardText } },
                RewardName,
            },
        };
        rewardPlate.Add(reward);
        rewardPlate.Add(nextRank);
        RewardPlate = Paper;
    }

    public Mission? Mission { get; private set; }

    /// <summary>The rank that is promised for it, if one is. It takes the place of what that rank would take away.</summary>
    public int? NextRank
    {
        set
        {
            nextRank.Rank = value ?? 0;
            nextRank.Active = value != null && Mission is { LastingReward: null };
            reward.Active = !nextRank.Active;
        }
    }

    /// <summary>Whether it keeps to itself what it pays.</summary>
    public bool IsBrief
    {
        set => rewardPlate.Active = !value;
    }

    /// <summary>Where it shows what it pays.</summary>
    public Element Prize => rewardPlate;

    protected IconTile Picture { get; } = new() { Size = new Vector2(98) };

    protected Column Texts { get; } = new() { Share = 1, Spacing = 2 };

    protected Label Title { get; } = new() { Style = Letters.Bright, Align = Placing.Start };

    protected ProgressbarSliced Progress { get; } = new() { Height = 38, Tone = Tones.Green, GlideDuration = 0.25 };

    protected Label RewardText { get; } = new() { Style = Letters.Name };

    /// <summary>What it pays, unless that is a currency: those stand at the top of the screen.</summary>
    protected Label RewardName { get; } = new() { Style = Letters.FaintSentence with { Size = 30 } };

    protected BoxLook RewardPlate
    {
        set => rewardPlate.Look = value;
    }

    /// <summary>Shows a mission as it is now.</summary>
    public void SetModel(Mission mission)
    {
        Mission = mission;
        Picture.Icon = mission.Icon;
        Title.Text = mission.Title;
        rewardImage.Sprite = PrestigeService.GetRewardSprite(mission.Reward);
        RewardName.Active = mission.Reward is not (null or CurrencyReward);
        RewardName.Text = RewardName.Active ? RewardLook.Of(mission.Reward!).Name : "";
        rewardImage.Size = new Vector2(RewardName.Active ? 58 : 76);
        RewardText.Text = "+" + StringHelper.ToIdleFormat(mission.Reward?.Quantity ?? 0);
        Redraw();
        Progress.Complete();
    }

    /// <summary>Shows what has been done since.</summary>
    public virtual void Redraw()
    {
        Progress.Value = Mission!.Progress;
        Progress.Text = Mission.ProgressText;
    }
}
