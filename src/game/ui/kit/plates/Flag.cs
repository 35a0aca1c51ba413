using System.Numerics;

namespace Shaftwell.Ui;

/// <summary>A coloured label, a little tilted: a discount, or something new.</summary>
public sealed class Flag : Chip
{
    private const float Tilt = -7;

    private Tone tone = Tones.Red;

    public Flag()
    {
        Height = 56;
        Box = BoxFor(tone);
        Style = Letters.Bright with { Size = 34 };
        Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(Tilt));
    }

    public Tone Tone
    {
        get => tone;
        set
        {
            tone = value;
            Box = BoxFor(value);
        }
    }

    private static BoxLook BoxFor(Tone tone) => Boxes.Button(tone, 7, 17);
}
