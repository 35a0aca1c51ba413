using Shaftwell.Ui;

namespace Shaftwell.Progression;

/// <summary>Lets a button show the road of ranks.</summary>
public sealed class ShowMapWindowButton()
    : RankDoor(static () => OpenWindowRequest.For<PrestigeMapView>(QueueOptions.Force, new PrestigeMapOptions()));
