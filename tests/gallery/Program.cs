using Gallery;
using Render;

try
{
    return args switch
    {
        ["check"] => Check.Run(),
        ["where", var words] => Where.Find(words),
        ["sound", var name, var file] => Recording.Take(name, file),
        ["film", .. var rest] => Film.Take(rest),
        _ => TakePicture(),
    };
}
catch (Mistake mistake)
{
    Console.Error.WriteLine(mistake.Message);
    return 2;
}

int TakePicture()
{
    if (Options.Read(args) is not { } options)
    {
        return Explain();
    }

    var exhibit = Exhibits.Find(options.Name);

    if (!exhibit.IsFlat && !Display.IsThere)
    {
        return VirtualDisplay.Run(args);
    }

    using var showing = new Showing(exhibit, options, Console.Error.WriteLine);

    if (exhibit.IsFlat)
    {
        var host = showing.Host;
        using var picture = Strip.TakeIfAsked(host, options.Strip, () => FlatPicture.Draw(host, options.Behind));
        FlatPicture.Save(picture, options.File);
    }
    else
    {
        WorldPicture.Take(showing.Host, exhibit, options);
    }

    return 0;
}

static int Explain()
{
    Console.Error.WriteLine(
        $"""
        gallery NAME out.png [--size 540x960] [--language en] [--after SECONDS] [--behind picture.png]
                             [--strip 0,2.5,5]    several moments side by side
                             in the world also: [--at X,Z] [--half HALF-HEIGHT] [--way card|kept]
                             [--season grass|desert|winter] [--quality 0..3]
        gallery sound NAME out.wav    records a sound
        gallery film SCRIPT FOLDER    plays the game by a script and takes pictures
        gallery where "Dumper speed"  names the classes that show these words
        gallery check                 tells what is wrong with the flat pages
        names: {string.Join(' ', Exhibits.All.Select(exhibit => exhibit.Name))}
        """);
    return 2;
}
