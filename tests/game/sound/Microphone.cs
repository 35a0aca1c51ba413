using Engine;
using Engine.Sound;

namespace GameTests.Sound;

/// <summary>Records some of a game's sounds as a loudspeaker would play them, both sides in one.</summary>
internal sealed class Microphone(Host host, Predicate<SoundClip> hears)
{
    private readonly Dictionary<Voice, int> beginnings = [];
    private readonly List<Sounding> sounding = [];

    public List<float> Samples { get; } = [];

    /// <summary>To be called after each step of the game, with its length.</summary>
    public void Listen(double seconds)
    {
        foreach (var voice in host.Sounds.Voices.Where(voice => hears(voice.Clip)))
        {
            if (beginnings.GetValueOrDefault(voice) < voice.Beginnings)
            {
                beginnings[voice] = voice.Beginnings;
                sounding.Add(new Sounding(voice, voice.Clip.Make(voice.Version)));
            }
        }

        var frame = new float[(int)(seconds * Waveform.Rate)];
        sounding.ForEach(sound => sound.AddTo(frame));
        Samples.AddRange(frame);
    }

    private sealed class Sounding(Voice voice, Waveform waveform)
    {
        private float level;
        private int position;

        public void AddTo(Span<float> frame)
        {
            level = voice.WasStopped ? 0 : voice.IsOver ? level : voice.Level;
            var samples = waveform.Samples.AsSpan(position);
            var channels = waveform.Channels;

            for (var i = 0; i < Math.Min(frame.Length * channels, samples.Length); i++)
            {
                frame[i / channels] += level * samples[i] / short.MaxValue / channels;
            }

            position = Math.Min(position + (frame.Length * channels), waveform.Samples.Length);
        }
    }
}
