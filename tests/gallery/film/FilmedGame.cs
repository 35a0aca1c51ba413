using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Log;
using Engine.Time;
using Player;
using Render;
using Shaftwell;

namespace Gallery;

/// <summary>
/// The whole game with a clock of its own: its frames are as long as the script wants, however busy the machine is, and
/// each paints as much as it would in the real program. So a slow machine can be seen on any.
/// </summary>
public sealed class FilmedGame : IDisposable
{
    private const double FirstCoins = 5000;
    private const int FirstGems = 20;

    private readonly NextFrameBackground background = new();
    private readonly string folder;
    private readonly DirectoryInfo? ownData;
    private readonly Host.Scope scope;
    private readonly HiddenWindow window;
    private readonly GamePicture picture;
    private readonly DateTime date;
    private double secondsAway;

    /// <param name="options">What is played, and where the pictures go.</param>
    /// <param name="threads">Paints beside the game, as in the real program; by default each film of a script is the same.</param>
    public FilmedGame(Options options, IBackground? threads = null)
    {
        folder = Directory.CreateDirectory(options.File).FullName;
        date = options.Date ?? new HostOptions { DataFolder = folder }.StartUtc;
        ownData = options.DataFolder == null ? Directory.CreateTempSubdirectory("shaftwell-film") : null;
        Host = new Host(new HostOptions
        {
            DataFolder = options.DataFolder ?? ownData!.FullName,
            SystemLanguage = options.Language,
            Background = threads ?? background,
            UtcNow = () => date.AddSeconds(secondsAway + (Host?.Clock.RealTime ?? 0)),
        });
        Host.Logged += Write;
        scope = Host.Enter();

        if (options.Bought.Count > 0)
        {
            OwnedMines.Write(Host.DataFolder, options.Bought);
        }

        if (options.Lesson != null)
        {
            KnownLessons.Write(Host.DataFolder, options.Lesson);
        }

        if (options.Rank != null)
        {
            SavedPlayer.Write(Host.DataFolder, new() { Level = options.Rank.Value, Soft = FirstCoins, Hard = FirstGems });
            TakenPresent.Write(Host.DataFolder, Host.Clock.UtcNow);
        }

        Host.Screen.Resize(options.Width, options.Height);
        window = new HiddenWindow(options.Width, options.Height);
        picture = new GamePicture(Host, options.IsKept);
        Root = Game.Begin(Host, skipsLessons: !options.IsTaught);
        PlayFrame();
    }

    public Host Host { get; }

    public GameRoot Root { get; }

    /// <summary>Frames a second.</summary>
    public double Pace { get; set; } = 30;

    public void PlayFrame()
    {
        HiddenWindow.Show();
        Step();
        picture.Draw();
    }

    public void Play(double seconds)
    {
        for (var end = Host.Clock.RealTime + seconds; Host.Clock.RealTime < end;)
        {
            PlayFrame();
        }
    }

    /// <summary>Lets time go by without showing it.</summary>
    public void Skip(double seconds)
    {
        for (var end = Host.Clock.RealTime + seconds; Host.Clock.RealTime < end;)
        {
            Step();
        }
    }

    public void Point(Vector2 place)
    {
        Host.Input.MoveMouse(place);
        PlayFrame();
    }

    /// <summary>Puts the game aside for some hours, as a player does who comes back to it.</summary>
    public void Leave(double hours)
    {
        Host.PutAside();
        secondsAway += hours * 3600;
        Host.TakeUp();
        PlayFrame();
    }

    /// <summary>Gives the window another size, as a player does who drags its corner.</summary>
    public void Resize(int width, int height)
    {
        window.Resize(width, height);
        Host.Screen.Resize(width, height);
        PlayFrame();
    }

    /// <summary>Presses a key and lets go.</summary>
    public void Press(Key key)
    {
        Host.Input.Press(key);
        PlayFrame();
        Host.Input.Release(key);
        PlayFrame();
    }

    /// <summary>Keeps what the player sees now.</summary>
    public void TakePicture(string name)
    {
        using var bitmap = window.TakePicture();
        FlatPicture.Save(bitmap, Path.Combine(folder, $"{name}.png"));
        Console.WriteLine($"{name} at {Host.Clock.RealTime:0.0} s");
    }

    /// <summary>Takes pictures at even distances.</summary>
    public void Record(string name, double seconds, double picturesPerSecond)
    {
        for (var i = 0; i < seconds * picturesPerSecond; i++)
        {
            Play(1 / picturesPerSecond);
            TakePicture($"{name}-{i:000}");
        }
    }

    public void Dispose()
    {
        Host.Quit();
        picture.Dispose();
        window.Dispose();
        scope.Dispose();
        Host.Dispose();
        ownData?.Delete(recursive: true);
    }

    private void Step()
    {
        background.HandOut();
        Host.Step(1 / Pace);
    }

    private static void Write(LogLine line)
    {
        if (line.Level != LogLevel.Info)
        {
            Console.Error.WriteLine(line.Text);
        }
    }
}
