namespace Engine.Contacts;

// Each call goes to the nearest object, at or above the trigger that was touched, that has such a component. The other
// collider stays readable with its object and its parents, also when it has just been destroyed.

/// <summary>Is called when another trigger comes into touch.</summary>
public interface IContactEnter
{
    void ContactEntered(Collider other);
}

/// <summary>Is called in each further fixed step of a contact.</summary>
public interface IContactStay
{
    void ContactStays(Collider other);
}

/// <summary>Is called when the other trigger is out of touch, switched off or gone.</summary>
public interface IContactLeave
{
    void ContactLeft(Collider other);
}
