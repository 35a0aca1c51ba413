using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>How many the player has, on the corner of a tile. It beats while some of them are new.</summary>
public sealed class ItemCounterView : Graphic
{
    /// <summary>Seconds for which it goes on beating once the player has seen it.</summary>
    private const double AnimDuration = 3;

    private readonly Label number = new() { Style = Letters.Title with { Size = 38 }, Anchor = Anchor.Fill };
    private readonly Pulse pulse = new() { Scale = 1.16f, SwellTime = 0.35, Enabled = false };
    private Animation? farewell;

    public ItemCounterView()
    {
        Size = new Vector2(68);
        Look = Boxes.Button(Tones.Green, 4, BoxLook.Round);
        Add(number);
        Add(pulse);
    }

    public bool IsPlaying { get; private set; }

    public string Text
    {
        get => number.Text;
        set => number.Text = value;
    }

    public void PlayAnimation()
    {
        farewell?.Stop();
        IsPlaying = pulse.Enabled = true;
    }

    public void StopAnimation(bool isForce)
    {
        IsPlaying = false;

        if (isForce)
        {
            farewell?.Stop();
            pulse.Enabled = false;
        }
        else
        {
            farewell = this.Sequence().Wait(AnimDuration).Then(() => pulse.Enabled = false);
        }
    }
}
