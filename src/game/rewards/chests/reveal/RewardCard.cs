using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>A card in the colour of what it shows; for a manager with the marks of his rarity on its upper edge.</summary>
internal abstract class RewardCard : Graphic
{
    /// <param name="reward">What it shows.</param>
    /// <param name="markSize">Half the width of a mark.</param>
    protected RewardCard(RewardUnitBase reward, float markSize)
    {
        Shown = RewardLook.Of(reward);
        Look = Boxes.Button(Shown.Tone, 14, 46) with
        {
            Shadow = new Shadow(Shown.Tone.Light.WithAlpha(0.7f), 0, 24), Gloss = 0,
        };

        if (reward is ManagerCardsReward cards)
        {
            Add(new RarityMarks((int)cards.Subtype, Shown.Tone, markSize)
            {
                Anchor = Anchor.Top, Pivot = new Vector2(0.5f), Offset = new Vector2(0, -4),
            });
        }
    }

    protected RewardLook Shown { get; }
}
