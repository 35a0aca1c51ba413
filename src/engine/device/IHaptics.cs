namespace Engine.Device;

/// <summary>The part of a device that can be felt.</summary>
public interface IHaptics
{
    /// <summary>Whether anything can be felt at all.</summary>
    bool IsThere { get; }

    void Initialise();

    void Release();

    void LightImpact();
}

/// <summary>A device that keeps still, as a desktop does.</summary>
public sealed class NoHaptics : IHaptics
{
    public bool IsThere => false;

    public void Initialise()
    {
    }

    public void Release()
    {
    }

    public void LightImpact()
    {
    }
}
