using Shaftwell.Production;
using Shaftwell.Scene;
using Shaftwell.Tutorial;
using Shaftwell.Vehicles;

namespace Shaftwell.Site;

/// <summary>The trough of the gold mine with its loader, which fills the dumpers.</summary>
internal sealed class OreLoading : SceneObject
{
    /// <summary>Before the cell that the ore lies in, with the road behind.</summary>
    private const float WorkingDistance = 4.4f;

    public OreLoading(MineStats mine, LevelBinder layers, SupplyTriggerBase loadPoint)
        : base("Ore Loading")
    {
        var loader = new Loader(Palette.Gold);
        var excavator = new SmallExcavator
        {
            SupplyTriggerBase = loadPoint,
            Loader = loader,
            LevelBinder = layers,
            TransformData = [.. Enumerable.Range(0, Quarry.LayerGroups).Select(PlaceBefore)],
        };
        var trough = LineBuildings.Trough(mine, Palette.Gold);
        excavator.PositionChanged.Add(cell => trough.LoadedCell = cell);
        Add(Places.OreTrough.Put(trough));
        loader.Add(new TutorialItemTagView("small_excavator"));
        loader.AnswerFor(Line.Gold.Mine.Loading);
        Add(loader);
        Add(excavator);
    }

    private static Place PlaceBefore(int cell)
    {
        var spot = Places.OreTrough.PointOf(OreTrough.Cell(cell) + (WorkingDistance * Vector3.UnitZ));
        return new Place(spot.X, spot.Z, Places.OreTrough.Yaw + 180);
    }
}
