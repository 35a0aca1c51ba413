using Wicker.Services;

namespace Shaftwell.Core;

/// <summary>
/// The addresses of this build. There is no store page, no privacy policy on the web and no service for the law yet.
/// </summary>
public sealed class GeneralConfig : IGeneralConfig
{
    public string PrivacyPolicyURL { get; init; } = "";

    public string LocationServiceURL { get; init; } = "";

    public string StorePageURI { get; set; } = "";

    public string StoreAppID { get; init; } = "shaftwell";
}
