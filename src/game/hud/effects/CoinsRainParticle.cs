using Engine.Picture;
using Shaftwell.Sound;

namespace Shaftwell.Hud;

/// <summary>A fountain of coins over a place of the site.</summary>
public sealed class CoinsRainParticle(Particles particle) : Component
{
    private const int Coins = 40;

    public static void Play()
    {
        Host.Current.Scene.FirstRunning<CoinsRainParticle>()?.Burst();
        Sounds.CoinRain.Play();
    }

    private void Burst() => particle.Burst(Coins);
}
