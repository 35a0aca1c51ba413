namespace Shaftwell.Attic;

/// <summary>Who is asked for a campaign. The names stand in saved records.</summary>
public enum REQUEST_SERVER
{
    PROD = 0,
    PREPROD = 1,
    UNDEFINED = 2,
}
