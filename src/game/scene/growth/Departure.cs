using Engine.Picture;
using Shaftwell.Sound;
using Shaftwell.Ui;

namespace Shaftwell.Scene;

/// <summary>
/// All that the player has bought for his site leaves before his eyes, in clouds of gold, when his next rank comes: one thing after the
/// other, from the upper left of what he sees to the lower right.
/// </summary>
public static class Departure
{
    public const double Seconds = SecondsToCross + SecondsToLeave;

    /// <summary>From the first thing to the last.</summary>
    private const double SecondsToCross = 0.8;

    private const double SecondsToLeave = 0.45;

    public static void Begin()
    {
        var houses = ListHouses().ToList();
        var seen = houses.ConvertAll(static house => FindPlace(house.SceneObject)).FindAll(FreeCanvas.Whole.Covers).ConvertAll(FindWay);
        var (first, last) = (seen.DefaultIfEmpty().Min(), seen.DefaultIfEmpty().Max());

        foreach (var house in houses)
        {
            house.Leave(FindTurn(house.SceneObject), SecondsToLeave);
        }

        foreach (var part in Host.Current.Scene.All<Extra>().Where(static part => part.IsActive))
        {
            part.AnimateScale(0).After(FindTurn(part)).Over(SecondsToLeave).With(Ease.InBack);
        }

        Sounds.Claim.Play();

        double FindTurn(SceneObject thing) =>
            SecondsToCross * Math.Clamp((FindWay(FindPlace(thing)) - first) / MathF.Max(1, last - first), 0, 1);
    }

    /// <summary>The next rank did not come.</summary>
    public static void TakeBack()
    {
        // Some of them may just be in a tunnel.
        foreach (var part in Host.Current.Scene.All<Extra>())
        {
            part.TakePlace();
        }

        foreach (var house in ListHouses())
        {
            house.SpringUp();
        }
    }

    private static Vector2 FindPlace(SceneObject thing) =>
        Camera.Main is { } camera ? Host.Current.Canvas.FromWorld(thing.WorldPosition, camera) : default;

    /// <summary>How far a place of the canvas lies to the right and down.</summary>
    private static float FindWay(Vector2 place) => place.X - place.Y;

    private static IEnumerable<UpgradedBuilding> ListHouses() => Host.Current.Scene.AllRunning<UpgradedBuilding>();
}
