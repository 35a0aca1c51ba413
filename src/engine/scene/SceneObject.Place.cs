using System.Numerics;

namespace Engine.Scene;

/// <summary>Where the object is. Its own values are relative to its parent; y points up, and models look along +z.</summary>
public partial class SceneObject
{
    private Vector3 position;
    private Quaternion rotation = Quaternion.Identity;
    private Vector3 scale = Vector3.One;
    private Matrix4x4 worldMatrix = Matrix4x4.Identity;
    private bool worldMatrixIsStale;
    private (Matrix4x4 Matrix, Quaternion Rotation) fromWorld;
    private int fromWorldVersion = -1;
    private int standingModels;

    public Vector3 Position
    {
        get => position;
        set => SetPlace(ref position, value);
    }

    public Quaternion Rotation
    {
        get => rotation;
        set => SetPlace(ref rotation, value);
    }

    public Vector3 Scale
    {
        get => scale;
        set => SetPlace(ref scale, value);
    }

    /// <summary>Degrees about the vertical axis, the only turn that most things on the ground know.</summary>
    public float Yaw
    {
        get => float.RadiansToDegrees(MathF.Atan2(Forward.X, Forward.Z));
        set => Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(value));
    }

    /// <summary>Degrees about its x axis alone: a nod, down if positive.</summary>
    public float Pitch
    {
        get => float.RadiansToDegrees(2 * MathF.Atan2(rotation.X, rotation.W));
        set => Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(value));
    }

    /// <summary>Degrees about its z axis alone: how far a picture leans to the left.</summary>
    public float Roll
    {
        get => float.RadiansToDegrees(2 * MathF.Atan2(rotation.Z, rotation.W));
        set => Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(value));
    }

    /// <summary>Where it looks, relative to its parent.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, rotation);

    public Vector3 WorldPosition
    {
        get => WorldMatrix.Translation;
        set => Position = Parent == null ? value : Vector3.Transform(value, Parent.FromWorld.Matrix);
    }

    public Vector3 WorldForward => Vector3.Normalize(Vector3.TransformNormal(Vector3.UnitZ, WorldMatrix));

    public Quaternion WorldRotation
    {
        get => Parent == null ? rotation : Quaternion.Normalize(Parent.WorldRotation * rotation);
        set => Rotation = Parent == null ? value : Parent.FromWorld.Rotation * value;
    }

    /// <summary>From its own space to the world's, for row vectors.</summary>
    public Matrix4x4 WorldMatrix
    {
        get
        {
            if (worldMatrixIsStale)
            {
                worldMatrix = LocalMatrix();
                worldMatrixIsStale = false;
            }

            return worldMatrix;
        }

        set
        {
            var own = Parent == null ? value : value * Parent.FromWorld.Matrix;

            if (Matrix4x4.Decompose(own, out var newScale, out var newRotation, out var newPosition))
            {
                scale = newScale;
                rotation = newRotation;
                position = newPosition;
                PlaceChanged();
            }
        }
    }

    /// <summary>
    /// Grows when the object moves in the world after somebody has asked for its matrix. Whoever keeps something derived from
    /// that compares.
    /// </summary>
    public int PlaceVersion { get; private set; }

    /// <summary>Leads from the world's space to its own. It is kept, since much moves within what stands.</summary>
    private ref readonly (Matrix4x4 Matrix, Quaternion Rotation) FromWorld
    {
        get
        {
            if (fromWorldVersion != PlaceVersion)
            {
                fromWorldVersion = PlaceVersion;
                var isFlat = !Matrix4x4.Invert(WorldMatrix, out var inverse);
                fromWorld = (isFlat ? Matrix4x4.Identity : inverse, Quaternion.Inverse(WorldRotation));
            }

            return ref fromWorld;
        }
    }

    /// <summary>Moves and turns it in the world in one go: all below it follow once instead of twice.</summary>
    public void PutAt(Vector3 worldPosition, Quaternion worldRotation)
    {
        if (Parent != null)
        {
            ref readonly var toParent = ref Parent.FromWorld;
            worldPosition = Vector3.Transform(worldPosition, toParent.Matrix);
            worldRotation = toParent.Rotation * worldRotation;
        }

        if (position != worldPosition || rotation != worldRotation)
        {
            (position, rotation) = (worldPosition, worldRotation);
            PlaceChanged();
        }
    }

    /// <summary>Counts the models on this object that belong to the standing world.</summary>
    internal void CountStanding(int change)
    {
        standingModels += change;
        Scene?.CountStandingChange();
    }

    /// <summary>Tells those who draw that something looks different, if it is part of the standing world.</summary>
    internal void StandingChanged()
    {
        if (standingModels > 0)
        {
            Scene?.CountStandingChange();
        }
    }

    /// <summary>Tells derived classes that the object moved.</summary>
    protected virtual void PlaceChanged()
    {
        PlaceVersion++;
        StandingChanged();

        // Children of a stale object were told already, and nobody has asked them since.
        if (worldMatrixIsStale)
        {
            return;
        }

        worldMatrixIsStale = true;

        for (var i = 0; i < children.Count; i++)
        {
            children[i].PlaceChanged();
        }
    }

    private void SetPlace<T>(ref T field, T value)
        where T : struct, IEquatable<T>
    {
        if (!field.Equals(value))
        {
            field = value;
            PlaceChanged();
        }
    }

    private Matrix4x4 LocalMatrix()
    {
        var own = Matrix4x4.CreateFromQuaternion(rotation);

        if (scale != Vector3.One)
        {
            own = Matrix4x4.CreateScale(scale) * own;
        }

        own.Translation = position;
        return Parent == null ? own : own * Parent.WorldMatrix;
    }
}
