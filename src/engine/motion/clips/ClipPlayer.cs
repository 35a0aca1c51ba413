using Engine.Events;
using Engine.Log;
using Engine.Scene;

namespace Engine.Motion;

/// <summary>Plays the clips of a model. Signals start them; what happens in them can be listened to by name.</summary>
public sealed class ClipPlayer : Component, IUpdate
{
    private readonly List<Layer> layers = [];
    private readonly Dictionary<string, Event> moments = [];
    private readonly HashSet<string> signals = [];

    public IReadOnlyList<Clip> Clips { get; init; } = [];

    /// <summary>How fast all clips go; 0 holds them.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The moments of that name in all clips.</summary>
    public Event On(string moment)
    {
        if (!moments.TryGetValue(moment, out var found))
        {
            found = new Event();
            moments[moment] = found;
        }

        return found;
    }

    /// <summary>Plays a clip on its layer, in place of the one that plays there.</summary>
    /// <param name="clip">The name of the clip.</param>
    /// <param name="start">The share of the clip at which it begins, from 0 to 1.</param>
    public void Play(string clip, float start = 0)
    {
        if (Clips.FirstOrDefault(candidate => candidate.Name == clip) is { } found)
        {
            Play(found, start);
        }
        else
        {
            Journal.Error($"\"{SceneObject.Path}\" has no clip \"{clip}\"");
        }
    }

    public bool IsPlaying(string clip) => layers.Exists(layer => layer.Clip?.Name == clip);

    /// <summary>Starts the clips that wait for this signal, even if they play already.</summary>
    public void Trigger(string signal)
    {
        foreach (var clip in Clips)
        {
            if (clip.StartsOn == signal)
            {
                Play(clip, 0);
            }
        }
    }

    /// <summary>
    /// Starts the clips that wait for this signal when it turns on. When it turns off they come to their end, but are
    /// not repeated.
    /// </summary>
    public void Signal(string signal, bool isOn)
    {
        if (!isOn)
        {
            signals.Remove(signal);
        }
        else if (signals.Add(signal))
        {
            Trigger(signal);
        }
    }

    public void Update()
    {
        for (var i = 0; i < layers.Count; i++)
        {
            Advance(layers[i], Host.Current.Clock.Delta * Speed);
        }
    }

    protected override void Wake()
    {
        foreach (var clip in Clips)
        {
            if (clip.StartsOn == null && LayerOf(clip).Clip == null)
            {
                Play(clip, 0);
            }
        }
    }

    private void Play(Clip clip, float start)
    {
        var layer = LayerOf(clip);
        layer.Clip = clip;
        layer.Time = Math.Clamp(start, 0, 1) * clip.Duration;
        layer.Plays++;
        clip.Pose(layer.Time);
    }

    private void Advance(Layer layer, double seconds)
    {
        while (layer.Clip is { } clip && seconds > 0)
        {
            var from = layer.Time;
            var play = layer.Plays;
            layer.Time = Math.Min(from + seconds, clip.Duration);
            seconds -= layer.Time - from;

            if (!RaiseMoments(layer, clip, from, play))
            {
                return;
            }

            if (layer.Time < clip.Duration)
            {
                break;
            }

            if (clip is { Repeats: true, Duration: > 0 } && (clip.StartsOn == null || signals.Contains(clip.StartsOn)))
            {
                layer.Time = 0;
            }
            else
            {
                clip.Pose(clip.Duration);
                layer.Clip = null;
            }
        }

        layer.Clip?.Pose(layer.Time);
    }

    /// <summary>Tells whether the clip still plays after all who listened have answered.</summary>
    private bool RaiseMoments(Layer layer, Clip clip, double from, int play)
    {
        var until = layer.Time;

        foreach (var (second, name) in clip.MomentsInOrder)
        {
            if (second < from || second >= until && until < clip.Duration)
            {
                continue;
            }

            if (moments.TryGetValue(name, out var moment))
            {
                moment.Raise();
            }

            if (layer.Plays != play)
            {
                return false;
            }
        }

        return true;
    }

    private Layer LayerOf(Clip clip)
    {
        foreach (var layer in layers)
        {
            if (layer.Number == clip.Layer)
            {
                return layer;
            }
        }

        var newLayer = new Layer(clip.Layer);
        layers.Add(newLayer);
        return newLayer;
    }

    private sealed class Layer(int number)
    {
        public int Number { get; } = number;

        public Clip? Clip { get; set; }

        public double Time { get; set; }

        /// <summary>Tells whether a clip was started anew, even if it is the same one.</summary>
        public int Plays { get; set; }
    }
}
