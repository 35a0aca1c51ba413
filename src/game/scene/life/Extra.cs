using System.Numerics;
using Engine.Motion;
using Engine.Picture;
using Engine.Scene;

namespace Shaftwell.Scene;

/// <summary>A part that its machine gets from the player. It comes with a certain purchase, far too large, and shrinks into its place.</summary>
public sealed class Extra : Part
{
    private const float FirstSize = 2.4f;
    private const double SecondsToFit = 0.7;

    private readonly int purchase;

    /// <param name="purchase">With which purchase for its machine it comes, from 1.</param>
    /// <param name="mesh">What it looks like.</param>
    /// <param name="position">Its joint.</param>
    internal Extra(int purchase, Mesh mesh, Vector3 position = default)
        : base("Extra", mesh, position)
    {
        this.purchase = purchase;
        Active = false;
    }

    /// <summary>Whatever a machine can get, in any order.</summary>
    public static List<Extra> Of(SceneObject machine) => machine.GetAllBelow<Extra>();

    /// <summary>Is there if enough has been bought for its machine.</summary>
    public void Show(int purchases)
    {
        var isThere = purchases >= purchase;

        if (isThere && !Active)
        {
            this.AnimateScale(1).From(new Vector3(FirstSize)).Over(SecondsToFit).With(Ease.OutBack);
        }

        Active = isThere;
    }
}
