using Engine.Canvas;
using Engine.Scene;
using Shaftwell.Hud;

namespace Gallery;

/// <summary>What the screen does when coins are claimed. One looks after half a second.</summary>
internal sealed class CoinsPage : Element
{
    public CoinsPage()
    {
        UiCoinsRain[] effects = [new UiCoinsRainParticleLinear(), new UiCoinsRainParticleRadial()];
        Array.ForEach(effects, Add);
        Add(new Claim(effects));
    }

    private sealed class Claim(UiCoinsRain[] effects) : Component
    {
        protected override void Start() => Array.ForEach(effects, static effect => effect.Show());
    }
}
