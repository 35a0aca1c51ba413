using Shaftwell.Core;
using Shaftwell.Hud;
using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Brings the button of the road of ranks, from the rank on at which the player has got somewhere on it.</summary>
/// <param name="button">It stands elsewhere: until then, nothing on it can wake.</param>
public sealed class MapButtonView(RoundButton button) : StartedView
{
    [Inject] public Debuts Debuts { get; set; } = null!;
    [Inject] public AppStateModel AppState { get; set; } = null!;

    protected override void InitHandler()
    {
        button.Active = false;
        Debuts.WhenOpen(new Gate(Rank: 2), button, Arrive);
    }

    private void Arrive()
    {
        button.Active = true;
        button.AnimateScale(1).From(Vector3.Zero).Over(0.5).With(Ease.OutBack);

        // Whoever finds it there when the game starts knows it.
        if (!AppState.IsCovered)
        {
            // Upright, the player's counters reach nearly to it.
            NameTag.Show(button, "rank_map_title", height: -70);
        }
    }
}
