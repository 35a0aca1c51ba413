using Shaftwell.Ui;

namespace Shaftwell.Tutorial;

/// <summary>
/// Finds room for the guide and her words, so that the player sees what she speaks of. Where she would hide it she changes
/// sides or goes elsewhere on the screen; if no room is large enough she stoops, and in the end leaves her words alone. On a
/// wide screen she stands at the left edge, away from the site.
/// </summary>
/// <param name="character">How the script wants her.</param>
/// <param name="position">Where the script wants her words.</param>
/// <param name="hasFinger">Whether a finger lies on her words.</param>
internal sealed class GuideRoom(DialogCharacterSetup character, DialogPositionSetup position, bool hasFinger)
{
    /// <summary>Seen from the middle of her words, as all heights here.</summary>
    public const float HelmetHeight = 576;

    private const float NameFoot = -230;

    /// <summary>Where the finger ends that points at the words.</summary>
    private const float FingerFoot = -290;

    /// <summary>Between her and what she speaks of.</summary>
    private const float Distance = 30;

    private const float FromFoot = 10;

    /// <summary>Between the edge of a wide screen and what an upright one would show of her: so her arms are seen as well.</summary>
    private const float FromEdge = 104;

    /// <summary>She rather hides so much of a thing, in square units, than to be not there: no more than its frame.</summary>
    private const float Sliver = 80_000;

    public static readonly Vector2 WordsSize = new(702, 286);

    /// <summary>What lies higher is seen while she stoops at the lower edge of the screen, seen from the middle of that.</summary>
    public static float LeastTop => FromFoot - Edge - NameFoot + TopOf(GuidePosture.Stooping) + Distance;

    /// <summary>How far she can go to the side.</summary>
    private static float Aside => (Host.Current.Canvas.Size.X - ScreenCanvas.LeastSize.X) / 2;

    private static float Edge => Host.Current.Canvas.Size.Y / 2;

    /// <summary>Whether she stands at the left edge. Words without her belong to the window in the middle.</summary>
    private bool StandsAside => WideScreen.HasSides && HasGuide;

    private bool HasGuide => character.CharacterState != null;

    private GuidePosture[] Postures =>
        HasGuide ? [GuidePosture.Standing, GuidePosture.Stooping, GuidePosture.Away] : [GuidePosture.Away];

    private float WordsFoot => hasFinger ? FingerFoot : -WordsSize.Y / 2;

    /// <summary>The place that the script wants, or the nearest to that from which all is seen.</summary>
    public GuidePlace Find(IReadOnlyCollection<Sight> sights)
    {
        var areas = sights.Select(static sight => sight.Surroundings).ToList();
        var places = from posture in Postures
                     from x in FindPlacesAcross(areas)
                     from height in FindHeights(posture, areas)
                     from isRight in StandsAside ? [x > 0] : (bool[])[character.FlipPosX, !character.FlipPosX]
                     select new GuidePlace(new Vector2(x, height), isRight, posture);
        return places.MinBy(place =>
            MeasureHidden(place, areas) + (HasGuide && place.Posture == GuidePosture.Away ? Sliver : 0));
    }

    /// <summary>Whether she hides something from there now.</summary>
    public bool Hides(GuidePlace place, IReadOnlyCollection<Sight> sights) =>
        MeasureHidden(place, sights.Select(static sight => sight.Area)) > 0;

    /// <summary>The middle of her picture, seen from that of both.</summary>
    public float FindGuide(GuidePlace place)
    {
        var aside = ScreenCanvas.LeastSize.X / 2 - character.PosX;
        return place.IsRight ? aside : -aside;
    }

    private static float TopOf(GuidePosture posture) =>
        posture == GuidePosture.Away ? WordsSize.Y / 2 : HelmetHeight - GuidePlace.DepthOf(posture);

    /// <summary>
    /// The best first. Where the screen has sides the middle belongs to the site; half a screen has room for both. She rather stands as close
    /// to the edge as on an upright screen than go to the other one.
    /// </summary>
    private float[] FindPlacesAcross(List<Area> areas)
    {
        if (StandsAside)
        {
            return [FromEdge - Aside, -Aside, Aside - FromEdge, Aside];
        }

        return character.FlipPosX ? [0, Aside, -Aside] : [0, -Aside, Aside];
    }

    /// <summary>Where the words may lie, the best first.</summary>
    private IEnumerable<float> FindHeights(GuidePosture posture, List<Area> areas)
    {
        var top = TopOf(posture);
        var foot = posture == GuidePosture.Away ? -WordsSize.Y / 2 : NameFoot;
        var lowest = FromFoot - Edge - foot;
        var highest = MathF.Max(lowest, Edge - top - Distance);
        var wanted = StandsAside ? lowest
            : Math.Clamp((2 * Edge * position.Anchors.Y) - Edge + position.Pos.Y, lowest, highest);
        var above = areas.Select(area => MathF.Min(highest, area.High.Y + Distance - MathF.Min(foot, WordsFoot)));
        var below = areas.Select(area => MathF.Max(lowest, area.Low.Y - Distance - top));
        float[] others = [.. above, .. below, highest];
        return [wanted, lowest, .. others.OrderBy(height => MathF.Abs(height - wanted))];
    }

    /// <summary>How much of the areas lies behind her and her words.</summary>
    private float MeasureHidden(GuidePlace place, IEnumerable<Area> areas)
    {
        var words = Area.Around(place.Middle + place.Words, WordsSize);
        words = words with { Low = words.Low with { Y = place.Middle.Y + WordsFoot } };
        var guide = place.Posture == GuidePosture.Away ? default : FindBody(place);
        return areas.Sum(area => area.Common(words) + area.Common(guide));
    }

    /// <summary>Her arms may well hide something; her head and body must not.</summary>
    private Area FindBody(GuidePlace place)
    {
        const float halfWidth = 190;
        var middle = place.Middle + new Vector2(FindGuide(place), 0);
        return new Area(middle + new Vector2(-halfWidth, NameFoot), middle + new Vector2(halfWidth, TopOf(place.Posture)));
    }
}
