namespace Render.Card;

/// <summary>Covers the whole target; the shader "whole" makes its corners up.</summary>
internal sealed class Whole : IDisposable
{
    private readonly Arrangement arrangement = new(static () => { }, 0);

    public void Draw() => arrangement.Draw(0, 3);

    public void Dispose() => arrangement.Dispose();
}
