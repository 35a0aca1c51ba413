using Shaftwell.Scene;

namespace Shaftwell.Vehicles;

/// <summary>What a vehicle carries, and how much of it is seen.</summary>
/// <param name="goods">Lies on the vehicle: one thing, or pieces as its children.</param>
/// <param name="visual">How it shows the amount.</param>
public sealed class VehicleCargo(SceneObject goods, CargoVisual visual = CargoVisual.Single)
{
    private const double AlmostFull = 0.1;

    private double moved;
    private float share;

    /// <summary>Of the first shovel, as a share of a whole heap. Even that covers much of a large bed.</summary>
    private const float WidthAtFirst = 0.8f;

    private const float HeightAtFirst = 0.35f;

    public SceneObject Goods { get; } = goods;

    public double Capacity
    {
        get;
        set
        {
            field = value;
            LoadAmountChanged();
        }
    }

    public CargoHold Hold
    {
        get;
        init
        {
            field = value;
            Goods.Position = value.Place;
        }
    } = new(default, default, default);

    /// <summary>How much it can be among all loads of its fleet, from 0 to 1. Its heap is so much larger.</summary>
    public float Bulk
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Goods.Position = Place;
                LoadAmountChanged();
            }
        }
    }

    /// <summary>Where it lies on its vehicle.</summary>
    public Vector3 Place => Hold.PlaceFor(Bulk);

    public double Amount
    {
        get;
        set
        {
            field = Math.Max(0, value);
            LoadAmountChanged();
        }
    }

    public double Free => Capacity - Amount;

    /// <summary>It may even carry more than it has room for, when a booster or a manager that made room is gone.</summary>
    public bool IsFull => Free < AlmostFull;

    private Vector3 Size => Hold.GoodsSizeFor(Bulk);

    /// <summary>Shows how far a transfer has come, of which nothing counts yet.</summary>
    /// <param name="amount">What it brings; less than nothing is taken off.</param>
    /// <param name="soFar">The share of that which has been moved.</param>
    public void ShowMoved(double amount, float soFar)
    {
        (moved, share) = (amount, soFar);
        LoadAmountChanged();
    }

    private void LoadAmountChanged()
    {
        var seen = Math.Max(0, Amount + (share * moved));
        Goods.Active = seen > 0;

        if (Capacity <= 0)
        {
            return;
        }

        switch (visual)
        {
            case CargoVisual.Single:
                // Otherwise most of it would be there in the first moment, and still at the last.
                Goods.Scale = Vector3.Lerp(SizeOf(Amount), SizeOf(Amount + moved), share);
                break;
            case CargoVisual.Multiple:
                Goods.Scale = Size;
                ShowPieces(seen);
                break;
            case CargoVisual.Liquid:
                Goods.Scale = Size * new Vector3(1, (float)Math.Clamp(seen / Capacity, 0.05, 1), 1);
                break;
        }
    }

    private Vector3 SizeOf(double amount)
    {
        var full = (float)Math.Min(amount / Capacity, 1);
        var width = float.Lerp(WidthAtFirst, 1, full);
        return amount <= 0 ? Vector3.Zero : Size * new Vector3(width, float.Lerp(HeightAtFirst, 1, full), width);
    }

    /// <summary>Any load shows one piece, a full one shows ten.</summary>
    private void ShowPieces(double seen)
    {
        var percent = (int)(seen / Capacity * 100);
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
