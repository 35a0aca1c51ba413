using Engine.Scene;

namespace Engine.Contacts;

/// <summary>All colliders of one game: who touches whom, and what a ray comes upon.</summary>
public sealed class ContactWorld
{
    private readonly Host host;
    private readonly List<Collider> colliders = [];
    private readonly List<Collider> triggers = [];
    private readonly List<Contact> contacts = [];
    private readonly Stack<Contact> spareContacts = [];

    internal ContactWorld(Host host) => this.host = host;

    /// <summary>The nearest collider that a ray comes upon.</summary>
    /// <param name="ray">Where to look.</param>
    /// <param name="layers">Only objects on these layers count; all if none is named.</param>
    public RayHit? Cast(Ray ray, params ReadOnlySpan<string> layers) => Cast(ray, true, layers);

    internal RayHit? Cast(Ray ray, bool withTriggers, ReadOnlySpan<string> layers)
    {
        RayHit? nearest = null;

        foreach (var collider in colliders)
        {
            if ((!collider.IsTrigger || withTriggers)
                && (layers.IsEmpty || layers.Contains(collider.SceneObject.Layer))
                && collider.Cast(ray) is { } distance
                && !(distance >= nearest?.Distance))
            {
                nearest = new RayHit(collider, ray.At(distance), distance);
            }
        }

        return nearest;
    }

    internal void Add(Collider collider)
    {
        colliders.Add(collider);

        if (collider.IsTrigger)
        {
            triggers.Add(collider);
        }
    }

    internal void Remove(Collider collider)
    {
        colliders.Remove(collider);
        triggers.Remove(collider);
    }

    /// <summary>Finds what touches now and tells those concerned: first who left, then who came or stays.</summary>
    internal void Step()
    {
        FindContacts();
        ReportLeft();

        // Answers may switch triggers off: they leave in the next step.
        for (var i = 0; i < contacts.Count; i++)
        {
            var contact = contacts[i];

            if (!contact.First.IsRunning || !contact.Second.IsRunning)
            {
                continue;
            }

            if (contact.IsNew)
            {
                contact.IsNew = false;
                Tell(contact, static (IContactEnter handler, Collider other) => handler.ContactEntered(other));
            }
            else
            {
                Tell(contact, static (IContactStay handler, Collider other) => handler.ContactStays(other));
            }
        }
    }

    private static void Tell<T>(Contact contact, Action<T, Collider> call)
    {
        HandlerCalls.ToNearest(contact.First.SceneObject, contact.Second, call);
        HandlerCalls.ToNearest(contact.Second.SceneObject, contact.First, call);
    }

    private void FindContacts()
    {
        SortFromLeftToRight();

        for (var i = 0; i < triggers.Count; i++)
        {
            var first = triggers[i];
            var right = first.High.X;

            for (var j = i + 1; j < triggers.Count && triggers[j].Low.X <= right; j++)
            {
                if (Touch(first, triggers[j]))
                {
                    Find(first, triggers[j]).LastStep = host.Clock.FixedSteps;
                }
            }
        }
    }

    private static bool Touch(Collider first, Collider second) =>
        first.Low.Z <= second.High.Z && second.Low.Z <= first.High.Z
        && first.Low.Y <= second.High.Y && second.Low.Y <= first.High.Y
        && Volume.Touch(first.Volume, second.Volume);

    private Contact Find(Collider first, Collider second)
    {
        foreach (var contact in first.Contacts)
        {
            if (contact.First == second || contact.Second == second)
            {
                return contact;
            }
        }

        var newContact = spareContacts.TryPop(out var spare) ? spare : new Contact();
        newContact.Begin(first, second);
        contacts.Add(newContact);
        return newContact;
    }

    private void ReportLeft()
    {
        for (var i = 0; i < contacts.Count; i++)
        {
            var contact = contacts[i];

            if (contact.LastStep == host.Clock.FixedSteps)
            {
                continue;
            }

            contacts.RemoveAt(i--);
            contact.End();

            if (!contact.IsNew)
            {
                Tell(contact, static (IContactLeave handler, Collider other) => handler.ContactLeft(other));
            }

            spareContacts.Push(contact);
        }
    }

    /// <summary>They hardly change places from one step to the next, so this is quick.</summary>
    private void SortFromLeftToRight()
    {
        for (var i = 1; i < triggers.Count; i++)
        {
            var moved = triggers[i];
            var left = moved.Low.X;
            var place = i;

            while (place > 0 && triggers[place - 1].Low.X > left)
            {
                triggers[place] = triggers[place - 1];
                place--;
            }

            triggers[place] = moved;
        }
    }
}
