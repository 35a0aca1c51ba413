using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;
using Wicker.Tools;

namespace Shaftwell.Progression;

/// <summary>One mission: what is to be done, how far it is and what it pays.</summary>
public class CurrentMissionView : Card
{
    private readonly Graphic rewardPlate = new() { Size = new Vector2(206, 92), TakesTaps = false };
    private readonly Image rewardImage = new() { Size = new Vector2(76) };

    public CurrentMissionView()
    {
        Box = null;
        Spacing = 24;
        Add(Picture);
        Texts.Add(Title);
        Texts.Add(Progress);
        Add(Texts);
        Add(rewardPlate);
        rewardPlate.Add(new Row
        {
            Anchor = Anchor.Fill, Padding = new Edges(10, 0), Along = Placing.Middle, Spacing = 8,
            Content = { rewardImage, RewardText },
        });
        RewardPlate = Boxes.Plate with { Radius = 28 };
    }

    public Mission? Mission { get; private set; }

    protected IconTile Picture { get; } = new() { Size = new Vector2(98) };

    protected Column Texts { get; } = new() { Share = 1, Spacing = 2 };

    protected Label Title { get; } = new() { Style = Letters.Bright, Align = Placing.Start };

    protected ProgressbarSliced Progress { get; } = new() { Height = 38, Tone = Tones.Green, GlideDuration = 0.25 };

    protected Label RewardText { get; } = new() { Style = Letters.Bright with { Size = 50 } };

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
        RewardText.Text = WriteReward(StringHelper.ToIdleFormat(mission.Reward?.Quantity ?? 0));
        Redraw();
        Progress.Complete();
    }

    /// <summary>Shows what has been done since.</summary>
    public virtual void Redraw()
    {
        Progress.Value = Mission!.Progress;
        Progress.Text = Mission.ProgressText;
    }

    protected virtual string WriteReward(string amount) => amount;
}
