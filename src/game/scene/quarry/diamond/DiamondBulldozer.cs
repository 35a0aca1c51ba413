namespace Shaftwell.Scene;

/// <summary>Blade and cargo of the bulldozer that brings the chunks to the pile.</summary>
public sealed class DiamondBulldozer : Component
{
    private const float RaisedDegrees = 17;
    private const float DegreesPerSpeed = 10;
    private const int FallingRocks = 12;

    /// <summary>How far it throws up its blade for joy, and how long that takes to come down.</summary>
    private const float ThrownDegrees = 50;

    private const double SecondsToThrow = 1;

    public required Bulldozer Model { get; init; }

    public required DiamondBulldozerRouteFollower RouteFollower { get; init; }

    public required DiamondBulldozerRoute BulldozerRoute { get; init; }

    /// <summary>Where it brings the chunks.</summary>
    public required RocksChunk Pile { get; init; }

    /// <summary>How many seconds it stands to take a chunk, and to drop it.</summary>
    public double LoadUnloadSeconds { get; set; }

    /// <summary>Whether it has a giant chunk on its blade.</summary>
    public bool Has2XSizeCargo => Model.MoreRocks.Active;

    /// <summary>Puts it at the top of the ramp, without a chunk.</summary>
    public void Restart()
    {
        Model.Blade.StopAnimations();
        Model.Blade.Pitch = 0;
        SetCargoActive(false, false);
        RouteFollower.Restart(BulldozerRoute);
    }

    public void Load(bool is2XSize)
    {
        SetCargoActive(true, is2XSize);
        TurnBlade(RaisedDegrees);
        RouteFollower.Stand(LoadUnloadSeconds);
    }

    public void Unload()
    {
        SetCargoActive(false, false);
        Model.Falling.Burst(FallingRocks);
        Pile.NeedAddRocks = true;
        TurnBlade(0);
        RouteFollower.Stand(LoadUnloadSeconds);
    }

    /// <summary>Throws up its blade, as fast as it loads now.</summary>
    public void ShowLoading()
    {
        Model.Falling.Burst(FallingRocks);
        Model.Blade.AnimatePitch(Model.Rocks.Active ? -RaisedDegrees : 0).From(-ThrownDegrees).Over(SecondsToThrow).With(Ease.OutBounce);
    }

    private void SetCargoActive(bool isActive, bool is2XSize)
    {
        Model.Rocks.Active = isActive;
        Model.MoreRocks.Active = isActive && is2XSize;
    }

    private void TurnBlade(float degrees) =>
        Model.Blade.AnimatePitch(-degrees)
            .Over(RaisedDegrees / (DegreesPerSpeed * RouteFollower.MoveSpeed)).With(Ease.Linear);
}
