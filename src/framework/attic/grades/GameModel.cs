using Contexts.Injection;
using Engine.Log;

namespace Wicker.Grades;

/// <summary>Has a model for each place of each kind of thing.</summary>
public sealed class GameModel
{
    private readonly Dictionary<Type, List<IComponentModel>> models = [];
    private GameSave? save;

    [Inject] public GameDesign GameDesign { get; set; } = null!;
    [Inject] public Injector Injector { get; set; } = null!;

    /// <summary>Takes what stood there, before the places are filled.</summary>
    public void Load(GameSave saved) => save = saved;

    public TModel? GetComponentModel<TModel>(int place)
        where TModel : class, IComponentModel => GetComponentModels<TModel>().ElementAtOrDefault(place);

    public IEnumerable<TModel> GetComponentModels<TModel>()
        where TModel : IComponentModel => models.GetValueOrDefault(typeof(TModel), []).Cast<TModel>();

    /// <summary>Fills all places.</summary>
    /// <param name="modelTypes">The class of the models by that of their grades.</param>
    public void Assign(IReadOnlyDictionary<Type, Type> modelTypes)
    {
        foreach (var configuration in GameDesign.GetConfigurations())
        {
            if (modelTypes.TryGetValue(configuration.ComponentType, out var type))
            {
                models.Add(type, [.. configuration.AvailableConfigs.Select((place, i) => Create(type, configuration, place, i))]);
            }
            else
            {
                Journal.Warning($"Skip model assign {configuration.ComponentType}");
            }
        }
    }

    public GameSave Save() => new()
    {
        Places = models.ToDictionary(
            static entry => entry.Key.FullName!,
            static entry => entry.Value.Select(static model => new GameSave.Place
            {
                Grade = model.Component?.Grade, MicroGrade = model.MicroGrade?.Guid,
            }).ToList()),
    };

    /// <summary>Where nothing is saved, the first place stands from the beginning if nothing is asked for it.</summary>
    private IComponentModel Create(Type type, IConfiguration configuration, AvailableConfig place, int index)
    {
        var saved = save?.Places.GetValueOrDefault(type.FullName!)?.ElementAtOrDefault(index);
        var component = configuration.ComponentConfigs.FirstOrDefault(grade => saved != null
            ? grade.Grade == saved.Grade
            : index == 0 && place.ReachLevel == 0);
        var model = (IComponentModel)Activator.CreateInstance(type, component, place)!;
        model.MicroGrade = component?.GetMGradeHash(saved?.MicroGrade ?? "");
        Injector.Inject(model);
        return model;
    }
}
