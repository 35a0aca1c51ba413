using Engine;
using Engine.Assets;
using Engine.Scene;

namespace Wicker.Services;

/// <summary>Gives out large pieces of the scene on demand: one load for all who want the same piece.</summary>
public interface IAssetService
{
    /// <summary>Calls back with the loaded piece, within this call if it is there already.</summary>
    /// <param name="key">The piece; equal names mean the same one.</param>
    /// <param name="callback">Gives back the object that it made of the piece, or nothing.</param>
    void AssetLoad(Template key, Func<Template, SceneObject?> callback);

    /// <summary>Makes one of the piece as soon as it is there. It is the caller's to place.</summary>
    void AssetInstantiate(Template key, Action<SceneObject> callback) => AssetLoad(key, piece =>
    {
        var made = piece.Create();
        callback(made);
        return made;
    });

    /// <summary>Destroys an object, and forgets its piece when nobody else uses it.</summary>
    void AssetDestroy(SceneObject key);
}

/// <inheritdoc cref="IAssetService"/>
public sealed class AssetService : IAssetService
{
    private readonly List<Entry> entries = [];

    public void AssetLoad(Template key, Func<Template, SceneObject?> callback)
    {
        var entry = entries.Find(known => known.Asset.Name == key.Name);

        if (entry == null)
        {
            entry = new Entry(key);
            entries.Add(entry);
            Host.Current.MainThread.Post(() => FinishLoading(entry));
        }

        entry.Waiting.Enqueue(callback);

        if (entry.IsLoaded)
        {
            entry.Serve();
        }
    }

    public void AssetDestroy(SceneObject key)
    {
        var entry = entries.Find(known => known.Users.Remove(key));
        key.Destroy();
        ReleaseUnused(entry);
    }

    private void FinishLoading(Entry entry)
    {
        entry.IsLoaded = true;
        entry.Serve();
        ReleaseUnused(entry);
    }

    private void ReleaseUnused(Entry? entry)
    {
        if (entry is { IsLoaded: true, Users.Count: 0, Waiting.Count: 0 })
        {
            entries.Remove(entry);
        }
    }

    private sealed class Entry(Template asset)
    {
        public Template Asset { get; } = asset;

        public bool IsLoaded { get; set; }

        public List<SceneObject> Users { get; } = [];

        public Queue<Func<Template, SceneObject?>> Waiting { get; } = new();

        // A callback may ask for the same piece again: that is served in the same go.
        public void Serve()
        {
            while (Waiting.TryDequeue(out var callback))
            {
                if (callback(Asset) is { } user)
                {
                    Users.Add(user);
                }
            }
        }
    }
}
