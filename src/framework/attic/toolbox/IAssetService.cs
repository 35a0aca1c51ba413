using Engine.Assets;
using Engine.Scene;

namespace Wicker.Toolbox;

/// <summary>Takes a piece that is there now.</summary>
/// <returns>What was made of it, or nothing.</returns>
public delegate SceneObject? LoadingCallback(Template piece);

/// <summary>Takes an object that was made of a piece.</summary>
public delegate void InstantiateCallback(SceneObject made);

/// <summary>Gives out large pieces of the scene on demand: one load for all who want the same piece.</summary>
public interface IAssetService
{
    /// <summary>Calls back with the loaded piece, within this call if it is there already.</summary>
    /// <param name="key">The piece; equal names mean the same one.</param>
    /// <param name="callback">The piece is kept for as long as the object lives that this gives back.</param>
    void AssetLoad(Template key, LoadingCallback callback);

    /// <summary>Makes one of the piece as soon as it is there. It is the caller's to place.</summary>
    void AssetInstantiate(Template key, InstantiateCallback callback) => AssetLoad(key, piece =>
    {
        var made = piece.Create();
        callback(made);
        return made;
    });

    /// <summary>Destroys an object, and forgets its piece when nobody else uses it.</summary>
    void AssetDestroy(SceneObject key);
}
