namespace Shaftwell.Sound;

/// <summary>What is heard when nothing happens: the sea, and now and then a bird or a far hammer.</summary>
public sealed class SeaAir : Component
{
    protected override void Start()
    {
        Sounds.Sea.Play();
        StartRoutine(Surprise());
    }

    private static IEnumerator<Wait> Surprise()
    {
        while (true)
        {
            yield return Wait.RealSeconds(Host.Current.Sounds.Random.Next(20, 60));
            Sounds.Afar.Play();
        }
    }
}
