using Engine.Log;

namespace Shaftwell.Core;

/// <summary>Takes what is worth knowing about how the game is played. It only writes it to the log.</summary>
public static class SessionEventManager
{
    public static void OnEvent(string eventId, IReadOnlyDictionary<string, object>? parameters = null)
    {
        if (string.IsNullOrEmpty(eventId))
        {
            Journal.Error("SessionManager.OnEvent: eventId cannot be null!");
            return;
        }

        var list = parameters is { Count: > 0 }
            ? string.Join(", ", parameters.Select(parameter => $"{parameter.Key}: {parameter.Value}"))
            : "none";
        Journal.Info($"SessionManager.OnEvent, eventId: {eventId}, params: {list}");
    }
}
