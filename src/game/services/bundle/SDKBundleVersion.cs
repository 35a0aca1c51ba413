namespace Shaftwell.Services;

/// <summary>Which edition of the services from outside this is. Their reports are told apart by it.</summary>
public static class SDKBundleVersion
{
    private const string MediationName = "max";

    public static string GetVersion() => $"{MediationName} - 1.11.0";
}
