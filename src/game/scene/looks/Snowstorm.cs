using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>Snow so thick that for a moment nothing of the site is seen. The buttons lie in front of it.</summary>
internal sealed class Snowstorm : Fill
{
    /// <summary>Between the signs of the site and the buttons.</summary>
    private const int Order = 40;

    private const double Seconds = 0.35;

    private Snowstorm()
    {
        Anchor = Anchor.Fill;
        TakesTaps = false;
        Tint = 0xC3D3F6;
        Alpha = 0;
        Add(new Snowfall(250, size: 34, seconds: 1.4f));
        Add(new Snowfall(120, size: 76, seconds: 0.9f));
        Add(new Snowfall(60, size: 140, seconds: 0.7f));
        Add(new Passing());
    }

    public bool IsThick => Alpha >= 1;

    public static Snowstorm Begin()
    {
        var snow = new Snowstorm();
        Host.Current.Scene.Add(new CanvasLayer("Snowstorm") { Order = Order, Content = { snow } });
        snow.AnimateAlpha(1).Over(Seconds);
        return snow;
    }

    /// <summary>Clears up as soon as all of the new site can be seen.</summary>
    public void Pass() => this.Get<Passing>()!.Begin();

    private sealed class Passing : Component
    {
        public void Begin() => StartRoutine(ClearUp());

        private IEnumerator<Wait> ClearUp()
        {
            yield return Wait.Seconds(Seconds);
            yield return Host.Current.Screen.Painted(patience: 10);
            ((Element)SceneObject).AnimateAlpha(0).Over(Seconds).Then(SceneObject.Parent!.Destroy);
        }
    }
}
