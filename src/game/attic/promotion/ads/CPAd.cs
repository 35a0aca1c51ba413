namespace Shaftwell.Attic;

/// <summary>An ad of the running campaign, with how often it was shown.</summary>
public sealed class CPAd
{
    public CPAd(CPJSONAd source, int displayNumber, string firstDisplayDate)
    {
        (Id, StoreId, Placements) = (source.Id, source.StoreId, source.Placements);
        (CappingLimit, Priority) = (source.CappingLimit, source.Priority);
        (DisplayNumber, FirstDisplayDate) = (displayNumber, firstDisplayDate);
        Format = FormatOf(source.Format);
        AdMedia = CPMedia.Create(Format, source.Media);
        AdMedia?.Callback = MediaReady;
    }

    public int Id { get; }

    public string StoreId { get; }

    public CPAdFormat Format { get; }

    public int Priority { get; }

    /// <summary>What it shows, if this kit knows its format.</summary>
    public CPMedia? AdMedia { get; }

    /// <summary>How often it was shown since <see cref="FirstDisplayDate"/>.</summary>
    public int DisplayNumber { get; private set; }

    public string FirstDisplayDate { get; private set; }

    public bool IsCapped => DisplayNumber >= CappingLimit;

    /// <summary>Hears when its media is ready.</summary>
    public Action<CPAd>? Callback { private get; init; }

    private IReadOnlyDictionary<string, CPAdPlacementLinks> Placements { get; }

    private int CappingLimit { get; }

    public CPAdPlacementLinks? LinksForPlacement(string placement)
    {
        if (Placements.TryGetValue(placement, out var links))
        {
            return links;
        }

        CPLog.Log($"Placement : {placement} is unknown, unable to return corresponding tracking links");
        return null;
    }

    public void AddDisplay()
    {
        if (DisplayNumber == 0)
        {
            FirstDisplayDate = CPDateHandler.CurrentDate;
        }

        DisplayNumber++;
    }

    public void ResetDisplayCycle() => (DisplayNumber, FirstDisplayDate) = (0, CPDateHandler.MinValueDate);

    public void MediaReady() => Callback?.Invoke(this);

    private static CPAdFormat FormatOf(string name) =>
        Enum.GetValues<CPAdFormat>().FirstOrDefault(format => format.ToString() == name, CPAdFormat.unknown);
}
