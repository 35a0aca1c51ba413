using System.Numerics;
using Engine.Motion;
using Engine.Scene;

namespace Shaftwell.Vehicles;

/// <summary>What a vehicle carries, and how much of it is seen.</summary>
/// <param name="goods">Lies on the vehicle: one heap, or pieces as its children.</param>
public sealed class VehicleCargo(SceneObject goods)
{
    private const double AlmostFull = 0.1;

    private double capacity;
    private double amount;
    private double moved;

    /// <summary>Whether the goods are pieces that appear one after another.</summary>
    public bool ShowsPieces { get; init; }

    /// <summary>Whether the heap grows with the load.</summary>
    public bool Grows { get; init; }

    /// <summary>Whether only its level rises, as that of a liquid does.</summary>
    public bool Rises { get; init; }

    public SceneObject Goods { get; } = goods;

    public double Capacity
    {
        get => capacity;
        set
        {
            capacity = value;
            Show();
        }
    }

    public double Amount
    {
        get => amount;
        set
        {
            amount = Math.Max(0, value);
            Show();
        }
    }

    /// <summary>What is seen already but doesn't count yet, or the other way round if it is negative.</summary>
    public double Moved
    {
        get => moved;
        set
        {
            moved = value;
            Show();
        }
    }

    public double Free => capacity - amount;

    public bool IsFull => Math.Abs(Free) < AlmostFull;

    private void Show()
    {
        var seen = Math.Max(0, amount + moved);
        Goods.Active = seen > 0;

        if (capacity <= 0)
        {
            return;
        }

        if (Grows)
        {
            Goods.Scale = new Vector3((float)Math.Clamp(0.35 + 0.65 * seen / capacity, 0.4, 1));
        }

        if (Rises)
        {
            Goods.Scale = new Vector3(1, (float)Math.Clamp(seen / capacity, 0.05, 1), 1);
        }

        if (ShowsPieces)
        {
            ShowPieces(seen);
        }
    }

    /// <summary>Any load shows one piece, a full one shows ten.</summary>
    private void ShowPieces(double seen)
    {
        var percent = (int)(seen / capacity * 100);
        var count = seen > 0 ? percent * 9 / 100 + 1 : 0;

        for (var i = 0; i < Goods.Children.Count; i++)
        {
            var piece = Goods.Children[i];
            var isNew = i < count && !piece.Active;
            piece.Active = i < count;

            if (isNew)
            {
                piece.AnimateScale(1).From(Vector3.Zero).After(i * 0.05).Over(0.3).With(Ease.OutBack);
            }
        }
    }
}
