using Engine.Canvas;
using Shaftwell.Ui;

namespace Shaftwell.Upgrades;

/// <summary>Why something is worth its price, as short as a price has room for.</summary>
/// <param name="Text">Such as "Tier 3".</param>
/// <param name="Picture">Stands before it.</param>
public sealed record Reason(string Text, Sprite? Picture = null)
{
    /// <summary>Whether it brings coins by itself.</summary>
    public bool IsIncome { get; private init; }

    /// <param name="gain">Such as "+70/min".</param>
    public static Reason Income(string gain) => new(gain, Icons.Coin) { IsIncome = true };
}
