using Shaftwell.Sound;

namespace Shaftwell.Scene;

/// <summary>All that the player has bought for his site leaves before his eyes, in clouds of gold, when his next rank comes.</summary>
public static class Departure
{
    public const double Seconds = 0.6;

    public static void Begin()
    {
        foreach (var house in ListHouses())
        {
            house.Leave(Seconds);
        }

        foreach (var part in ListParts())
        {
            part.AnimateScale(0).Over(Seconds).With(Ease.InBack);
        }

        Sounds.Claim.Play();
    }

    /// <summary>The next rank did not come.</summary>
    public static void TakeBack()
    {
        foreach (var part in ListParts())
        {
            part.StopAnimations();
            part.Scale = part.Size;
        }

        foreach (var house in ListHouses())
        {
            house.SpringUp();
        }
    }

    private static IEnumerable<UpgradedBuilding> ListHouses() => Host.Current.Scene.ListOf<UpgradedBuilding>().Running();

    private static IEnumerable<Extra> ListParts() => Host.Current.Scene.All<Extra>().Where(static part => part.IsActive);
}
