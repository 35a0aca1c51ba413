namespace Engine.Contacts;

/// <summary>Two triggers that touch. Used again for others when they have parted.</summary>
internal sealed class Contact
{
    public Collider First { get; private set; } = null!;

    public Collider Second { get; private set; } = null!;

    /// <summary>The fixed step in which they were last seen to touch.</summary>
    public long LastStep { get; set; }

    /// <summary>How often both had been measured then. Until one of them is again, they go on touching.</summary>
    public int Measures { get; set; }

    public bool IsNew { get; set; }

    public void Begin(Collider first, Collider second)
    {
        First = first;
        Second = second;
        IsNew = true;
        first.Contacts.Add(this);
        second.Contacts.Add(this);
    }

    public void End()
    {
        First.Contacts.Remove(this);
        Second.Contacts.Remove(this);
    }
}
