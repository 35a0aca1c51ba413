namespace Shaftwell.Ui;

/// <summary>How a window comes into being.</summary>
public sealed record WindowTemplate(WindowLayers Layer, Func<Element> Create, bool OpensOften);
