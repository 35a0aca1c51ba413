/*
 * Keeps one entry for each piece name, shared by all who ask for it. AssetLoad queues the
 * callback, and the first request also posts FinishLoading to the main thread, which marks the
 * entry as loaded and serves the queue. AssetDestroy takes an object off its entry's users, after
 * which UnloadAsset drops an entry that is no longer required.
 */
using Engine;
using Engine.Assets;
using Engine.Scene;

namespace Wicker.Toolbox;

/// <inheritdoc cref="IAssetService"/>
public sealed class AssetService : IAssetService
{
    private readonly List<AssetEntry> entries = [];

    public void AssetLoad(Template key, LoadingCallback callback)
    {
        var entry = entries.Find(known => known.Asset.Name == key.Name);

        if (entry == null)
        {
            entry = new AssetEntry(key);
            entries.Add(entry);
            Host.Current.MainThread.Post(() => FinishLoading(entry));
        }

        entry.Waiting.Enqueue(callback);

        if (entry.IsLoaded)
        {
            entry.OnLoad();
        }
    }

    public void AssetDestroy(SceneObject key)
    {
        // The search itself removes the object from its entry. If no entry knows it, the result is
        // null, which UnloadAsset passes over.
        var entry = entries.Find(known => known.Users.Remove(key));
        key.Destroy();
        UnloadAsset(entry);
    }

    private void FinishLoading(AssetEntry entry)
    {
        entry.IsLoaded = true;
        entry.OnLoad();
        // If every callback gave back null, the entry has no users and goes at once.
        UnloadAsset(entry);
    }

    /// <summary>Forgets a piece, unless somebody needs it.</summary>
    private void UnloadAsset(AssetEntry? entry)
    {
        if (entry is { IsRequired: false })
        {
            entries.Remove(entry);
        }
    }

    private sealed class AssetEntry(Template asset)
    {
        public Template Asset { get; } = asset;

        public bool IsLoaded { get; set; }

        public List<SceneObject> Users { get; } = [];

        public Queue<LoadingCallback> Waiting { get; } = new();

        /// <summary>
        /// With two users, the first AssetDestroy leaves one and keeps the entry; the second lets
        /// it go.
        /// </summary>
        public bool IsRequired => !IsLoaded || Users.Count > 0 || Waiting.Count > 0;

        // A callback may ask for the same piece again: that is served in the same go.
        public void OnLoad()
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
