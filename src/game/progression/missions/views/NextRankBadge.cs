using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>The rank that the player is about to reach.</summary>
internal sealed class NextRankBadge : RankBadge
{
    public NextRankBadge()
    {
        Size = new Vector2(124);
        Add(new Image { Sprite = Icons.ArrowUp, Size = new Vector2(64), Anchor = Anchor.BottomRight });
    }
}
