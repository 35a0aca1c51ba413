using Shaftwell.Ui;

namespace Shaftwell.Rewards;

/// <summary>Everything that was in a chest, side by side.</summary>
internal sealed class UiRewardsSum : Grid
{
    private const int FewRewards = 9;

    /// <param name="rewards">What they show.</param>
    public UiRewardsSum(IReadOnlyList<RewardUnitBase> rewards)
    {
        // Nothing is left alone in a row of its own.
        Columns = rewards.Count is 4 or 7 or > FewRewards ? 4 : 3;

        // On an upright screen four in a row are as wide as three, so they are smaller.
        Scale = new Vector3(WideScreen.HasSides && rewards.Count <= FewRewards ? 1 : 3f / Columns);
        Cell = new Vector2(321, 354);
        Spacing = new Vector2(23, 38);
        CentresLastRow = true;

        foreach (var reward in rewards)
        {
            Add(new Element { Content = { new CollectedRewardsInfo(reward) } });
        }
    }

    /// <summary>Lets the cards rise one after the other.</summary>
    public void Draw()
    {
        var delay = 0.0;

        foreach (var card in Children.SelectMany(place => place.Children).OfType<CollectedRewardsInfo>())
        {
            card.AnimateAlpha(1).From(0).After(delay).Over(0.15);
            card.AnimateOffset(Vector2.Zero).From(new Vector2(0, -24)).After(delay).Over(0.2).With(Ease.OutBack);
            delay += 0.04;
        }
    }

    private sealed class CollectedRewardsInfo : RewardCard
    {
        public CollectedRewardsInfo(RewardUnitBase reward)
            : base(reward, 15)
        {
            Size = new Vector2(321, 354);
            Add(new RewardPicture(reward, Shown.Tone)
            {
                Size = new Vector2(282, 224), Offset = new Vector2(0, 42),
            });
            Add(new Label(reward is ManagerCardsReward { CanTrain: false } ? Shown.Name : Shown.Amount)
            {
                Style = Letters.Title with { Size = 54 }, Width = 290, Offset = new Vector2(0, -118),
            });

            if (reward is ManagerCardsReward { IsManagerNew: true })
            {
                Add(new NewFlag(60) { Offset = new Vector2(176, 126) });
            }
        }
    }
}
