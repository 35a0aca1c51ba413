using Shaftwell.Production;
using Shaftwell.Rewards;
using Shaftwell.Ui;

namespace Shaftwell.Cheats;

/// <summary>A manager's portrait on the colour of his rarity, both grey until he is hired.</summary>
public sealed class CheatManagerAvatarView : CheatEntryView
{
    private readonly Portrait portrait = new() { Size = new Vector2(150) };

    public CheatManagerAvatarView() => Card.Add(portrait);

    protected override void Refresh()
    {
        var parts = $"{CheatReference.Execute()}".Split(':');
        portrait.Who = Host.Current.Canvas.Sprites.Find("manager_avatar", parts[0]);
        portrait.Tone = RewardLook.OfKind(Enum.Parse<Rarity>(parts[1])).Tone;
        portrait.IsGrey = CheatReference.Getter?.Execute() is not true;
    }
}
