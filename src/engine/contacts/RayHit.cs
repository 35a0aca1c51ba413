using System.Numerics;

namespace Engine.Contacts;

/// <summary>What a ray came upon first.</summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, float Distance);
