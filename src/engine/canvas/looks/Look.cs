using SkiaSharp;

namespace Engine.Canvas;

/// <summary>
/// How something looks. Looks are values: equal ones of the same size are painted once and share their pixels, however
/// many elements show them.
/// </summary>
public abstract record Look
{
    /// <summary>How far it is painted beyond its box, such as shadows and edges.</summary>
    public virtual Edges Overflow => default;

    /// <summary>
    /// The width of its two ends, if all between them is the same: then it is painted narrow and stretched, and a new
    /// width costs nothing. 0 if it has to be painted as a whole.
    /// </summary>
    public virtual float EndsFor(float height) => 0;

    /// <summary>How finely it is painted. Soft light needs fewer pixels than the screen has.</summary>
    public virtual float Detail => 1;

    /// <summary>
    /// How many letters it has, if it is nothing but a text. Short ones are painted within the frame, so that a number
    /// is never late.
    /// </summary>
    public virtual int Letters => 0;

    /// <summary>
    /// Whether it takes no longer than a few letters. Then it is painted within the frame as well, so that what is pressed
    /// or bought answers at once.
    /// </summary>
    public virtual bool IsQuickFor(float height) => false;

    /// <summary>Paints it, beside the game if the host has other threads.</summary>
    /// <param name="canvas">Counts units from the top left corner of the box, y pointing down.</param>
    /// <param name="size">The size of the box.</param>
    public abstract void Paint(SKCanvas canvas, SKSize size);
}
