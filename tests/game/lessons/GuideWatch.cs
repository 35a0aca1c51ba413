using System.Numerics;
using Engine.Canvas;
using Shaftwell.Cameras;
using Shaftwell.Tutorial;
using Shaftwell.Ui;

namespace GameTests.Lessons;

/// <summary>Looks at each step of a lesson while the player reads, and notes what the guide hides of that which she speaks of.</summary>
internal sealed class GuideWatch
{
    /// <summary>Until she, her words and the camera have come to their places.</summary>
    private const double SecondsToSettle = 1.2;

    /// <summary>She may stand before the frame of a window.</summary>
    private const float MostHidden = 0.05f;

    /// <summary>Her head and her body without her arms.</summary>
    private const float BodyWidth = 380;

    /// <summary>So much around the place at which the camera looks.</summary>
    private const float PlaceSize = 200;

    private readonly GameRun game;
    private readonly TutorialDialogView dialog;
    private TutorialStep? step;
    private string name = "";
    private double time;

    public GuideWatch(GameRun game)
    {
        this.game = game;
        dialog = game.Host.Scene.All<TutorialDialogView>().Single();
        var tutorials = game.Get<TutorialService>();
        tutorials.OnTutorialStepDoneEvent.Add(() => step = null);
        tutorials.OnTutorialStepEvent.Add((index, next) =>
        {
            step = (TutorialStep)next;
            name = $"step {index + 1} of {tutorials.CurrentTutorialId}";
            time = game.Host.Clock.Time + SecondsToSettle;
        });
    }

    public List<string> Hidden { get; } = [];

    /// <summary>To be called once a frame.</summary>
    public void Look()
    {
        if (step is { } seen && dialog.IsActive && game.Host.Clock.Time >= time
            && game.Host.Scene.First<CameraMovementByFingerInsideBounds>() is not { IsGliding: true })
        {
            step = null;
            Area[] covers = [Area.Of(dialog.Panel), FindBody()];
            Hidden.AddRange(
                from thing in FindThings(seen)
                where covers.Sum(thing.Area.Common) > MostHidden * thing.Area.Size.X * thing.Area.Size.Y
                select $"{name}: {thing.Id}");
            Hidden.AddRange(
                from chip in FindReasons(seen)
                where FindHand().Common(Area.Of(chip)) > 0
                select $"{name}: the finger lies on {chip.Text}");
        }
    }

    /// <summary>What is set apart, or else the place that the camera shows.</summary>
    private static IEnumerable<(string Id, Area Area)> FindThings(TutorialStep seen)
    {
        var apart = seen.IsolatedItems.Where(static item => item.ItemSpace != IsolatedItemSpace.None)
            .Select(static item => item.ItemId).Where(seen.Items.ContainsKey).ToList();
        return apart.Count > 0 ? apart.Select(id => (id, Area.Of(seen.Items[id].SceneObject)))
            : seen.CameraMovement.Aim is { } aim ? [(aim, Area.Around(Area.Of(seen.Items[aim].SceneObject).Centre, new Vector2(PlaceSize)))]
            : [];
    }

    /// <summary>What the row of a purchase says of the income: why one buys it.</summary>
    private IEnumerable<Chip> FindReasons(TutorialStep seen) => seen.Items.TryGetValue("offered_row", out var row)
        ? game.Host.Scene.All<Chip>().Where(chip => chip.IsActive && row.SceneObject.IsAtOrAbove(chip))
        : [];

    private Area FindHand() =>
        Area.Of(game.Host.Scene.All<TutorialPointerView>().Single(static finger => finger.IsActive)
            .Children.OfType<Image>().Single());

    private Area FindBody()
    {
        // Her name has small pictures of its own.
        var picture = dialog.Children.SelectMany(static part => part.Children).OfType<Image>().MaxBy(static image => image.Size.Y)!;

        if (!picture.IsActive)
        {
            return default;
        }

        var (seen, stand) = (Area.Of(picture), Area.Of(picture.Parent!));
        return new Area(
            new Vector2(seen.Centre.X - (BodyWidth / 2), stand.Low.Y), new Vector2(seen.Centre.X + (BodyWidth / 2), seen.High.Y));
    }
}
