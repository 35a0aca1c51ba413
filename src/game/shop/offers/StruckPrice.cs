using System.Numerics;
using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Shop;

/// <summary>What something costs at other times, struck through.</summary>
public sealed class StruckPrice : Label
{
    private const float Thickness = 8;
    private const float Tilt = -6;

    public StruckPrice(string price)
        : base(price)
    {
        Style = Letters.Value with { Size = 62 };
        Add(new Graphic
        {
            Look = Boxes.Filling(Tones.Red),
            Anchor = Anchor.Across,
            Height = Thickness,
            Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -float.DegreesToRadians(Tilt)),
        });
    }
}
