using Engine;
using Engine.Motion;
using Engine.Scene;
using Shaftwell.Rewards;

namespace Gallery;

/// <summary>The chest of a rank-up with a finger that taps every two seconds: look at it at different times.</summary>
internal static class OpenedChest
{
    private const double FirstTap = 2.6;
    private const double Rhythm = 2;

    public static SceneObject Open()
    {
        var window = OpenedWindow.Open(WindowExamples.For(typeof(ChestRewardCollectionWindowView)), rank: 13);
        window.Add(new Tapper());
        return window;
    }

    private sealed class Tapper : Component
    {
        protected override void Start() => this.Sequence().Wait(FirstTap).Then(Tap);

        private void Tap()
        {
            Host.Current.Scene.First<ChestRewardCollectionWindowView>()?.NextRewardButton.Click();
            this.Sequence().Wait(Rhythm).Then(Tap);
        }
    }
}
