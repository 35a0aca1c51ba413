namespace Shaftwell.Hud;

/// <summary>Coins over the whole screen, for a moment of joy. They are made once and used each time.</summary>
public abstract class UiCoinsRain(int count) : View, IUpdate
{
    private readonly FlyingCoin[] coins = [.. Enumerable.Range(0, count).Select(_ => new FlyingCoin())];
    private float timer;

    /// <summary>How many seconds all of it lasts.</summary>
    protected abstract float Duration { get; }

    /// <summary>How many seconds have gone by since it began.</summary>
    protected float Elapsed => Duration - timer;

    protected bool IsPlaying => timer > 0;

    public void Show()
    {
        timer = Duration;

        for (var i = 0; i < coins.Length; i++)
        {
            coins[i].Active = true;
            Launch(coins[i], i, coins.Length);
        }
    }

    public void Update()
    {
        if (timer <= 0)
        {
            return;
        }

        var seconds = Host.Current.Clock.Delta;
        timer -= seconds;

        if (timer <= 0)
        {
            End();
            return;
        }

        for (var i = 0; i < coins.Length; i++)
        {
            if (coins[i].Active)
            {
                Move(coins[i], i, seconds);
            }
        }
    }

    /// <summary>Takes the coins off the screen.</summary>
    protected virtual void End()
    {
        timer = 0;
        Array.ForEach(coins, static coin => coin.Active = false);
    }

    protected static float RandomIn(float low, float high) =>
        float.Lerp(low, high, Host.Current.Random.NextSingle());

    protected override void Wake()
    {
        foreach (var coin in coins)
        {
            coin.Active = false;
            SceneObject.Add(coin);
        }
    }

    /// <summary>Puts a coin where it begins.</summary>
    private protected abstract void Launch(FlyingCoin coin, int index, int count);

    /// <summary>Lets it fly on.</summary>
    private protected abstract void Move(FlyingCoin coin, int index, float seconds);
}
