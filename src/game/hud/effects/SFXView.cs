using Shaftwell.Rewards;

namespace Shaftwell.Hud;

/// <summary>Plays the named effects that bring rewards to the counters.</summary>
public sealed class SFXView : View
{
    /// <summary>Until what flies is at its target.</summary>
    public const double SecondsToTarget = AppearDuration + FlightDuration;

    private const double AppearDuration = 0.3;
    private const double FlightDuration = 0.5;
    private const double VanishDuration = 0.4;

    [Inject] public ShowSFXSignal ShowSfxSignal { get; set; } = null!;

    public required TemplateReference Templates { get; init; }

    protected override void Start() => Follow(ShowSfxSignal, Show);

    private static Vector3 TargetOf(string key)
    {
        var target = Host.Current.Scene.All<FXTargetView>().FirstOrDefault(view => view.TargetName == key);

        if (target == null)
        {
            Journal.Warning($"{nameof(Shaftwell)}: {key} not found!");
        }

        return target?.SceneObject.WorldPosition ?? Vector3.Zero;
    }

    private void Show(string key, FXData data)
    {
        if (Templates.Find(key) is not { } template)
        {
            return;
        }

        var effect = template.Skin.Create();
        SceneObject.Add(effect);

        if (template.Spawn)
        {
            Fly(effect, data, TargetOf(key));
        }
        else
        {
            effect.Get<FXProvider>()?.Apply(data);
        }
    }

    private static void Fly(SceneObject effect, FXData data, Vector3 target)
    {
        effect.WorldPosition = data.Position;
        effect.Scale = Vector3.Zero;
        var flight = effect.AnimateWorldPosition(target).Over(FlightDuration).With(Ease.InQuad);
        effect.Sequence()
            .Then(effect.AnimateScale(1).Over(AppearDuration).With(Ease.OutBack))
            .Then(data.Callback == null ? flight : flight.Then(data.Callback))
            .Then(effect.AnimateScale(0).Over(VanishDuration))
            .Then(effect.Destroy);
    }
}
