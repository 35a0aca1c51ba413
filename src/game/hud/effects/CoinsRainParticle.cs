using Engine;
using Engine.Picture;
using Engine.Scene;
using Shaftwell.Sound;

namespace Shaftwell.Hud;

/// <summary>A fountain of coins over a place of the site.</summary>
public sealed class CoinsRainParticle(Particles particle) : Component
{
    private const int Coins = 40;

    private static readonly PerHost<CoinsRainParticle?> Instance = new(() => null);

    public static void Play()
    {
        Instance.Value?.Burst();
        SoundManager.Instance?.PlaySound(Sounds.CoinRain);
    }

    protected override void Wake() => Instance.Value ??= this;

    protected override void Destroyed() => Instance.Value = null;

    private void Burst() => particle.Burst(Coins);
}
