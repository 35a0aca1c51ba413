using Engine.Picture;

namespace Shaftwell.Scene;

/// <summary>One of several variants of a model.</summary>
/// <param name="Height">
/// The share of the view's height that a thing of the usual size fills when the next variant takes over: 0 for one that
/// is good enough however small it gets.
/// </param>
/// <param name="Models">What is shown.</param>
public sealed record LevelOfDetail(float Height, params IReadOnlyList<Model> Models);
