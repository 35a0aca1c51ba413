using Contexts.Injection;
using Engine.Assets;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Core;
using Shaftwell.Production;

namespace Shaftwell.Scene;

/// <summary>Lets a building grow with the game: it wears the model of a level, and a new one appears in dust.</summary>
public abstract class Growth : StartedView, IUpgradedBuilding
{
    private const int DustClouds = 26;

    private readonly Particles dust = Clouds.BuildingDust();
    private SwitchedModel? model;

    [Inject]
    public ISkinPackService SkinPacks { get; set; } = null!;

    [Inject]
    public ChangeSkinPackSignal ChangePackSignal { get; set; } = null!;

    /// <summary>What it looks like at each level.</summary>
    public required IReadOnlyList<Template> Models { get; init; }

    /// <summary>The present model.</summary>
    public SceneObject? Model => model?.Shown;

    public abstract UpgradeGroups Group { get; }

    public float Height => model?.Height ?? 0;

    protected override void Wake()
    {
        SceneObject.Add(dust);
        Follow(ChangePackSignal, Renew);
    }

    protected void Show(int level)
    {
        model ??= new SwitchedModel(SceneObject, Models.Count, Create) { Changed = () => dust.Burst(DustClouds) };
        model.Show(level);
    }

    private SceneObject Create(int level) => SkinPacks.GetModel(Models[level]).Create();

    private void Renew() => model?.Renew();
}
