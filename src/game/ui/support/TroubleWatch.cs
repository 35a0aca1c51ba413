using Shaftwell.Core;

namespace Shaftwell.Ui;

/// <summary>Lets a strip tell what is wrong for as long as it is.</summary>
public sealed class TroubleWatch : View, IUpdate
{
    private string? trouble;

    [Inject] public AppStateModel AppState { get; set; } = null!;

    private TroubleStrip Strip => (TroubleStrip)SceneObject;

    public void Update()
    {
        var found = Find();

        if (found != trouble)
        {
            trouble = found;
            Strip.Say(trouble);
        }
    }

    protected override void Start() => Follow(Localization.ChangeEvent, _ => Strip.Say(trouble));

    private string? Find() =>
        AppState.HasStopped ? "trouble_start"
        : Host.Current.Files.IsFailing ? "trouble_saving"
        : null;
}
