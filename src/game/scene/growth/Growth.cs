using Engine.Picture;
using Engine.Scene;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>Lets a building grow with the game: it wears the model of a level, and a new one appears in dust.</summary>
public abstract class Growth : StartedView, IUpgradedBuilding
{
    private const int DustClouds = 26;

    private readonly Particles dust = Clouds.BuildingDust();
    private SwitchedModel? model;

    /// <summary>Makes the model of a level, from 0.</summary>
    public required Func<int, SceneObject> CreateModel { get; init; }

    /// <summary>The present model.</summary>
    public SceneObject? Model => model?.Shown;

    public abstract UpgradeGroups Group { get; }

    public float Height => model?.Height ?? 0;

    /// <summary>How many models there are.</summary>
    protected abstract int Levels { get; }

    protected override void Wake() => SceneObject.Add(dust);

    protected void Show(int level)
    {
        model ??= new SwitchedModel(SceneObject, Levels, CreateModel) { Changed = () => dust.Burst(DustClouds) };
        model.Show(level);
    }
}
