using System.Text.Json;
using Wicker.Services;
using Wicker.Tools;

namespace Shaftwell.Services;

/// <summary>Asks a service on the web which privacy law holds where the player is.</summary>
public sealed class IPGeolocationRequest(IGeneralConfig config)
{
    /// <summary>Such as "GDPR", or null if there is no answer.</summary>
    public async Task<string?> GeolocateUser()
    {
        if (!StringHelper.HasUrl(config.LocationServiceURL))
        {
            return null;
        }

        try
        {
            var answer = await Host.Current.Web.Read(new Uri(new Uri(config.LocationServiceURL), "/iploc/"));
            var law = JsonSerializer.Deserialize<IPLocApplicableLaw>(answer)?.law;
            Journal.Info($"IP Geolocation request succeed with law: {law}");
            return law;
        }
        catch (Exception exception) when (exception is HttpRequestException or JsonException or UriFormatException)
        {
            Journal.Warning($"IP Geolocation request failed: {exception.Message}");
            return null;
        }
    }

    private sealed record IPLocApplicableLaw(string? law);
}
