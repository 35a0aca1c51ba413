using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>A mission in the list of its rank. One that is done has a tick in place of its bar.</summary>
public sealed class MissionItemView : CurrentMissionView
{
    public const float RowHeight = 162;

    private readonly Label done = new() { Style = Letters.Better, Align = Placing.Start };

    public MissionItemView()
    {
        Height = RowHeight;
        Padding = new Edges(20, 14, 20, 21);
        Picture.Size = new Vector2(122);
        Title.Style = Letters.Name;
        Progress.Height = 46;
        Progress.Style = Letters.Caption with { Size = 34 };
        Texts.Spacing = 8;
        Texts.Add(done);
    }

    /// <summary>Bows out, once the player has seen what he has got.</summary>
    public Animation Leave()
    {
        this.AnimateScale(1).From(new Vector3(1.05f, 0.85f, 1)).Over(0.3).With(Ease.OutBack);
        return this.AnimateAlpha(0).After(0.5).Over(0.2);
    }

    /// <summary>Lets a tap on it lead on.</summary>
    public void LeadOn(Action lead)
    {
        var button = new SWUIButton();
        button.Clicked.Add(lead);
        Add(button);
    }

    public override void Redraw()
    {
        base.Redraw();
        var isComplete = Mission!.IsComplete;
        Box = isComplete ? Boxes.GreenCard : Boxes.Card;
        Picture.Tone = isComplete ? Tones.Leaf : Tones.Sky;
        Picture.Mark = isComplete ? Icons.Check : null;
        Progress.Active = !isComplete;
        done.Active = isComplete;
        done.Text = Localization.GetTranslation(Mission.HasReward ? "claim_button" : "missions_row_done");
        RewardPlate = Mission.HasReward ? Boxes.GoldenPlate with { Radius = Paper.Radius } : Paper;
    }
}
