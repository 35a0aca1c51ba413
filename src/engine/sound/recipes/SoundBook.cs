using Engine.Log;

namespace Engine.Sound;

/// <summary>
/// All sounds of a game, read from a folder: tones.txt has the instruments, effects.txt the short sounds, songs/ one
/// text for each song. A bad entry is reported with its words and left out.
/// </summary>
public sealed class SoundBook
{
    private readonly Dictionary<string, Tone> tones = [];
    private readonly Dictionary<string, SoundClip> clips = [];
    private SoundKind? kind;

    public SoundBook(string folder)
    {
        Read(Path.Combine(folder, "tones.txt"), line => tones[line.Name] = new Tone(line));
        Read(Path.Combine(folder, "effects.txt"), ReadEffect);
        var songs = new DirectoryInfo(Path.Combine(folder, "songs"));

        foreach (var file in songs.Exists ? songs.GetFiles("*.txt") : [])
        {
            var song = new Song(Path.GetFileNameWithoutExtension(file.Name), tones);
            Read(file.FullName, song.Read);

            if (song.Versions > 0)
            {
                clips[song.Name] = song;
            }
        }
    }

    public IReadOnlyCollection<SoundClip> Clips => clips.Values;

    public SoundClip? Find(string name) => clips.GetValueOrDefault(name);

    private static void Read(string file, Action<RecipeLine> read)
    {
        if (!File.Exists(file))
        {
            Journal.Error($"{file} is missing; its sounds stay silent");
            return;
        }

        foreach (var line in RecipeLine.Read(File.ReadAllText(file)))
        {
            try
            {
                read(line);
                line.ExpectNoMore();
            }
            catch (FormatException exception)
            {
                Journal.Error($"{file}: {exception.Message} in \"{line.Text}\"");
            }
        }
    }

    private void ReadEffect(RecipeLine line)
    {
        if (line.Name == "kind")
        {
            kind = new SoundKind(line);
            return;
        }

        clips[line.Name] = new Effect(line, kind ?? throw new FormatException("no kind stands before it"), tones);
    }
}
