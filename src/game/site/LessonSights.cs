using Shaftwell.Core;
using Shaftwell.Scene;
using Shaftwell.Tutorial;

namespace Shaftwell.Site;

/// <summary>What the first lesson looks at, on the way from the ore to the coins.</summary>
public sealed class LessonSights : SceneObject
{
    private static readonly Dictionary<string, Vector2> Sights = new()
    {
        ["gold_mine"] = Quarry.Gold.Middle,
        ["gold_dumper_refinery"] = (Places.OreTrough.Spot + Places.GoldTrough.Spot) / 2,
        ["gold_refinery_t0"] = Places.GoldRefinery.Spot,
        ["gold_refinery_t1"] = (Places.GoldRefinery.Spot + Places.Foundry.Spot) / 2,
        ["gold_refinery_t2"] = Places.Foundry.Spot,
        ["exchange_road_t0"] = (Places.GoldBay.Spot + Places.GoldRefinery.Spot) / 2,
    };

    public LessonSights()
        : base("Lesson Sights")
    {
        foreach (var (name, spot) in Sights)
        {
            Add(new SceneObject(name) { new TutorialItemTagView(ShaftwellTutorials.Main, name) }.At(SiteMap.Ground(spot)));
        }
    }
}
