using System.Diagnostics;
using Engine;
using Engine.Log;
using Engine.Sound;

namespace Shaftwell.Desktop;

/// <summary>
/// Plays what the game's mixing desk says. The sound card is opened and the sounds are made beside the game; until
/// then, and on a machine without a card, it is silent.
/// </summary>
public sealed class Loudspeaker : IDisposable
{
    /// <summary>How long everything takes to fade when sound is paused, and to come back.</summary>
    private const float PauseFadeSeconds = 0.3f;

    private readonly Host host;
    private readonly CancellationTokenSource cancellation = new();
    private readonly Task<LoudspeakerShelf?> preparation;
    private readonly List<LoudspeakerChannel> channels = [];
    private readonly Stopwatch sinceUpdate = Stopwatch.StartNew();
    private float master = 1;

    public Loudspeaker(Host host)
    {
        this.host = host;
        preparation = Task.Run(Prepare);
    }

    /// <summary>To be called once a frame, also while the game stands still.</summary>
    public void Update()
    {
        var seconds = (float)sinceUpdate.Elapsed.TotalSeconds;
        sinceUpdate.Restart();

        if (preparation is not { IsCompletedSuccessfully: true, Result: { } shelf })
        {
            return;
        }

        FadeForPause(seconds / PauseFadeSeconds);

        if (master == 0)
        {
            return;
        }

        for (var i = 0; i < host.Sounds.Voices.Count; i++)
        {
            Listen(host.Sounds.Voices[i], shelf);
        }

        for (var i = channels.Count - 1; i >= 0; i--)
        {
            if (!channels[i].Update(seconds, master))
            {
                channels[i].Dispose();
                channels.RemoveAt(i);
            }
        }
    }

    public void Dispose()
    {
        cancellation.Cancel();
        channels.ForEach(static channel => channel.Dispose());

        if (preparation.Result is { } shelf)
        {
            shelf.Dispose();
            LoudspeakerDevice.Close();
        }

        cancellation.Dispose();
    }

    private LoudspeakerShelf? Prepare()
    {
        using var scope = host.Enter();

        try
        {
            if (LoudspeakerDevice.Open())
            {
                return new LoudspeakerShelf(host.Sounds.Book, cancellation.Token);
            }

            Journal.Warning("No sound card was found: the game is silent");
        }
        catch (Exception exception)
        {
            Journal.Error("The game is silent, as its sounds could not be made", exception);
        }

        return null;
    }

    private void FadeForPause(float step)
    {
        var before = master;
        master = host.Sounds.IsPaused ? Math.Max(0, master - step) : Math.Min(1, master + step);

        if (master == 0 && before > 0)
        {
            channels.ForEach(static channel => channel.Pause());
        }
        else if (master > 0 && before == 0)
        {
            channels.ForEach(static channel => channel.Resume());
        }
    }

    /// <summary>Gives a new voice its channel.</summary>
    private void Listen(Voice voice, LoudspeakerShelf shelf)
    {
        foreach (var channel in channels)
        {
            // Two songs at once would quarrel: the new one waits until the old one has faded.
            if (channel.Voice == voice || (channel.IsMusic && voice.Clip.Kind == SoundKind.Music))
            {
                return;
            }
        }

        if (!voice.IsOver)
        {
            var isStream = voice.IsLoop || voice.Clip.IsLong;
            channels.Add(isStream ? new LoudspeakerStream(voice) : new LoudspeakerEffect(voice, shelf));
        }
    }
}
