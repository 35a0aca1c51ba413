using Shaftwell.Ui;

namespace Shaftwell.Hud;

/// <summary>
/// The places one can always go to. It is as long as the player has got on; before the first one there is none. Doors
/// never change their places, so that the hand learns them.
/// </summary>
public sealed class HudBar : Stack
{
    /// <summary>With five doors.</summary>
    public const float FullWidth = 1016;

    public const float BarHeight = 136;

    public HudBar()
        : base(isVertical: false)
    {
        Padding = new Edges(8, 0);
        Active = false;
        Box = Boxes.Plate with { Radius = 44 };
        Add(new TakesRoom(SignRank.Button));
    }
}
