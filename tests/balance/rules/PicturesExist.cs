using Engine;
using Engine.Canvas;
using Shaftwell.Production;
using Shaftwell.Progression;

namespace Balance.Rules;

/// <summary>Every upgrade has its icon, every manager his portrait, and whatever a rank brings its picture.</summary>
public sealed class PicturesExist : IRule
{
    public IEnumerable<string> FindFaults(Book book)
    {
        var unlocks = book.Read<PrestigeUnlocksModel.PrestigeUnlocksConfigData>("unlock_prestige_rewards").Unlocks;
        IEnumerable<(string Owner, Sprite Picture)> pictures =
        [
            .. UnitKind.All.Select(kind => (kind.Key, new Sprite("tiers_icon", kind.Icon))),
            .. book.Managers.Select(person => ($"manager {person.Id}", new Sprite("manager_avatar", person.SpriteKey))),
            .. unlocks.Select(unlock => ($"rank {unlock.Rank}", new Sprite("rank_unlocks", unlock.ImageKey))),
        ];
        return pictures
            .Where(entry => Host.Current.Canvas.Sprites.Find(entry.Picture.Atlas, entry.Picture.Name) == null)
            .Select(entry => $"{entry.Owner}: there is no {entry.Picture}");
    }
}
