using Engine;
using Gallery;
using Render;
using Shaftwell.Ui;

if (args is ["sound", var sound, var recording])
{
    return Recording.Take(sound, recording);
}

if (Options.Read(args) is not { } options || Exhibits.Find(options.Name) is not { } exhibit)
{
    Console.Error.WriteLine(
        "usage: gallery NAME out.png [--size 540x960] [--language en] [--after SECONDS] [--behind picture.png]");
    Console.Error.WriteLine("       in the world also: [--at X,Z] [--half HALF-HEIGHT] [--way card|kept]");
    Console.Error.WriteLine("       gallery sound NAME out.wav");
    Console.Error.WriteLine($"names: {string.Join(' ', Exhibits.All.Select(exhibit => exhibit.Name))}");
    return 2;
}

if (!exhibit.IsFlat && !Display.IsThere)
{
    return VirtualDisplay.Run(args);
}

var folder = Directory.CreateTempSubdirectory("shaftwell-gallery");
using var host = new Host(new HostOptions { DataFolder = folder.FullName, SystemLanguage = options.Language });
host.Logged += line => Console.Error.WriteLine(line.Text);
host.Screen.Resize(options.Width, options.Height);
using var scope = host.Enter();
host.Canvas.Language = options.Language;
Icons.Number(host.Canvas.Sprites);
host.Scene.Add(exhibit.Create());

if (exhibit.IsFlat)
{
    FlatPicture.Glance(host);
}

for (var second = 0.0; second < options.Seconds; second += 0.02)
{
    host.Step(0.02);
}

if (exhibit.IsFlat)
{
    FlatPicture.Take(host, options);
}
else
{
    WorldPicture.Take(host, exhibit, options);
}

folder.Delete(recursive: true);
return 0;
