using System.Numerics;
using Engine.Canvas;

namespace Shaftwell.Progression;

/// <summary>Amounts in a row, each behind its picture.</summary>
internal abstract class PicturedAmounts(TextStyle style, float pictureSize) : Row
{
    protected void Add(Sprite picture, string amount)
    {
        Add(new Image { Sprite = picture, Size = new Vector2(pictureSize) });
        Add(new Label(amount) { Style = style });
    }
}
