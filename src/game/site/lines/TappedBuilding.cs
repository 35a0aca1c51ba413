using Engine.Contacts;
using Engine.Input;
using Shaftwell.Scene;
using Shaftwell.Sound;

namespace Shaftwell.Site;

/// <summary>A building that feels a tap: it is squeezed for a moment, and one hears what it is.</summary>
public sealed class TappedBuilding : SceneObject
{
    /// <param name="name">Finds it in the scene.</param>
    /// <param name="sound">How it answers.</param>
    /// <param name="size">The part of it that one can hit.</param>
    public TappedBuilding(string name, SoundProfile sound, Vector3 size)
        : base(name)
    {
        var squeeze = new Bounce { Softness = 0.1f, Seconds = 0.4f };
        Add(new BoxCollider { Size = size, Centre = new Vector3(0, size.Y / 2, 0) });
        Add(squeeze);
        Add(new Answer(sound, squeeze));
    }

    private sealed class Answer(SoundProfile sound, Bounce squeeze) : Component, IPointerClick
    {
        public void PointerClick(Pointer pointer)
        {
            sound.Play();
            squeeze.Begin();
        }
    }
}
