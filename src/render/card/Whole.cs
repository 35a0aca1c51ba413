namespace Render.Card;

/// <summary>Covers the whole target; the shader "whole" makes its corners up.</summary>
internal sealed class Whole : IDisposable
{
    private readonly VertexArray array = new();

    public void Draw() => array.Draw(0, 3);

    public void Dispose() => array.Dispose();
}
