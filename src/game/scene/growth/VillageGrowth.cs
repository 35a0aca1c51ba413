using Engine.Assets;
using Engine.Picture;
using Shaftwell.Core;
using Shaftwell.Production;
using Shaftwell.Sound;

namespace Shaftwell.Scene;

/// <summary>
/// Lets the miners' village tell how far the player has come. What a new rank adds to it, or covers with gold, springs up before his eyes,
/// one thing after the other, as soon as the houses of his new site stand.
/// </summary>
public sealed class VillageGrowth : StartedView
{
    /// <summary>From the first house of the new site until none is left to look at.</summary>
    private const double SecondsForHouses = 1.1;

    private const double SecondsToRise = 0.6;
    private const double SecondsBetween = 0.4;
    private const double ShineSeconds = 1.2;
    private const float HaloRadius = 4.5f;

    /// <summary>What stands there, and of what it is made: a new rank changes little of it.</summary>
    private readonly List<(SceneObject Thing, int Index, Template Model, int Layers)> things = [];

    private readonly Flourish flourish = new(Palette.Gold);
    private int rank;

    /// <summary>What the latest rank has given.</summary>
    private IEnumerable<SceneObject> Newest => things
        .Where(made => Village.RankOf(made.Index) == DynamicEnvironmentModel.CountRanksInLand(rank))
        .Select(static made => made.Thing);

    [Inject] public IMiningPlayerModel PlayerModel { get; set; } = null!;
    [Inject] public ISkinPackService SkinPacks { get; set; } = null!;
    [Inject] public ChangeSkinPackSignal ChangePackSignal { get; set; } = null!;
    [Inject] public PrestigeSwitchedSignal PrestigeSwitchedSignal { get; set; } = null!;
    [Inject] public Unveiling Unveiling { get; set; } = null!;

    protected override void Wake()
    {
        SceneObject.Add(flourish);
        Follow(ChangePackSignal, Build);
        Follow(PrestigeSwitchedSignal, () =>
        {
            StopRoutines();
            BuildFor(PlayerModel.Level);

            foreach (var thing in Newest)
            {
                thing.Active = false;
            }
        });
        Follow(Unveiling.Seen, seconds => StartRoutine(AddNewest(seconds + SecondsForHouses)));
    }

    /// <summary>It is there before the player is, as he left it.</summary>
    protected override void Start()
    {
        BuildFor(PlayerSave.PeekLevel());
        base.Start();
    }

    protected override void InitHandler() => BuildFor(PlayerModel.Level);

    private void BuildFor(int reached)
    {
        rank = reached;
        Build();
    }

    private void Build()
    {
        var before = things.ToList();
        var models = ProdlineAssetPack.Villages[EnvAssignViewAddr.Shown].GetPack();
        things.Clear();

        foreach (var (index, gold) in Village.FindStanding(rankInLand => DynamicEnvironmentModel.CountLands(rank, rankInLand)))
        {
            var (model, layers) = (SkinPacks.GetModel(models[index]), Math.Min(gold, Repainting.MostGoldLayers));
            var old = before.Find(made => made.Model == model && made.Layers == layers);
            var thing = old.Thing ?? Create(model, layers);
            thing.Active = true;
            things.Add((thing, index, model, layers));
        }

        before.Except(things).ToList().ForEach(static made => made.Thing.Destroy());
    }

    private SceneObject Create(Template template, int layers)
    {
        var thing = template.Create();
        var model = thing.Get<Model>()!;
        model.Mesh = model.Mesh!.Gild(layers);
        thing.Add(new Toy());
        SceneObject.Add(thing);
        return thing;
    }

    private IEnumerator<Wait> AddNewest(double seconds)
    {
        yield return Wait.Seconds(seconds);

        foreach (var thing in Newest.ToList())
        {
            thing.Active = true;
            thing.AnimateHeight(thing.Scale.X).From(0.1f).Over(SecondsToRise).With(Ease.OutBack);
            flourish.Position = thing.Position;
            flourish.Burst();
            Sounds.NewMine.Play(thing);
            RingOfLight.Shine(thing, HaloRadius, ShineSeconds);
            yield return Wait.Seconds(SecondsBetween);
        }
    }
}
