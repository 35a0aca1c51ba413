using System.Numerics;
using Engine.Canvas;
using Engine.Motion;

namespace Shaftwell.Ui;

/// <summary>How popups come and go that stand in rays: their light must not outlive the shade behind it.</summary>
public static class PopupMotion
{
    public static Animation SpringUp(this Element popup) =>
        popup.AnimateScale(1).From(new Vector3(0.7f)).Over(0.32).With(Ease.OutBack);

    public static Animation FadeAway(this Element popup) => popup.AnimateAlpha(0).Over(0.14);
}
