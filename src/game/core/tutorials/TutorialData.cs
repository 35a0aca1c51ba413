using System.Text.Json.Serialization;

namespace Shaftwell.Core;

/// <summary>The tutorials that the player has completed.</summary>
public sealed class TutorialData
{
    [JsonRequired]
    public List<string> TutorialIds { get; set; } = [];
}
