using System.Text.Json.Serialization;

namespace Shaftwell.Core;

public sealed class TutorialConfigData
{
    [JsonRequired]
    public List<string> DisabledTutorialIds { get; set; } = [];
}
