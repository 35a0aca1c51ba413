using Engine;
using Engine.Log;
using Engine.Scene;
using Shaftwell.Scene;
using Shaftwell.Ui;

namespace Gallery;

/// <summary>An exhibit in a game of its own, as it looks after a while.</summary>
internal sealed class Showing : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("shaftwell-gallery");
    private readonly Host.Scope scope;

    /// <param name="exhibit">What is shown.</param>
    /// <param name="options">How large, in which language and after how many seconds.</param>
    /// <param name="complain">Hears of the game's warnings and errors.</param>
    public Showing(Exhibit exhibit, Options options, Action<string> complain)
    {
        Host = new Host(new HostOptions { DataFolder = folder.FullName, SystemLanguage = options.Language });
        Host.Logged += line =>
        {
            if (line.Level != LogLevel.Info)
            {
                complain(line.Text);
            }
        };
        Host.Screen.Resize(options.Width, options.Height);
        scope = Host.Enter();
        Localization.SetCurrentLanguage(Language.ForSystem(options.Language).Name);
        Icons.Number(Host.Canvas.Sprites);
        EnvironmentControlView.SetSeason(options.Season);
        Host.Scene.Add(exhibit.Create());

        if (exhibit.IsFlat)
        {
            FlatPicture.Glance(Host);
        }

        for (var second = 0.0; second < options.Seconds; second += 0.02)
        {
            Host.Step(0.02);
        }
    }

    public Host Host { get; }

    /// <summary>The classes of ours that an object and those above it are made of, its own last.</summary>
    public static string ClassesOf(SceneObject part)
    {
        const int Enough = 5;
        var classes = new List<string>();

        for (var above = part; above != null && classes.Count < Enough; above = above.Parent)
        {
            classes.InsertRange(0, above.Components.Select(component => component.GetType()).Prepend(above.GetType())
                .Where(type => type.Assembly == typeof(Icons).Assembly || type.Assembly == typeof(Showing).Assembly)
                .Select(type => type.Name));
        }

        return string.Join(" > ", classes);
    }

    public void Dispose()
    {
        Host.Dispose();
        scope.Dispose();
        folder.Delete(recursive: true);
    }
}
