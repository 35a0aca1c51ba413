namespace Shaftwell.Ui;

/// <summary>What a notice says: the first line is what happened, the next one says more.</summary>
public sealed class AlertOptions : WindowOptions
{
    public required string Message { get; init; }

    public Sprite Picture { get; init; } = Icons.Offline;

    /// <summary>In seconds.</summary>
    public double StayDuration { get; init; } = 1;
}
