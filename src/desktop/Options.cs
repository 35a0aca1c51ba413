namespace Shaftwell.Desktop;

/// <summary>What the program was started with.</summary>
internal sealed class Options
{
    /// <summary>Where the game keeps what it saves.</summary>
    public string DataFolder { get; private set; } = Path.Combine(
        Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.DoNotVerify),
        "Shaftwell");

    public static Options? Read(string[] arguments) => arguments switch
    {
        [] => new Options(),
        ["--data", { Length: > 0 } folder] => new Options { DataFolder = Path.GetFullPath(folder) },
        _ => null,
    };
}
