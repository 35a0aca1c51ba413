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
            var right = first.Volume.High.X;

            for (var j = i + 1; j < triggers.Count && triggers[j].Volume.Low.X <= right; j++)
            {
                Compare(first, triggers[j]);
            }
        }
    }

    private void Compare(Collider first, Collider second)
    {
        ref readonly var one = ref first.Volume;
        ref readonly var other = ref second.Volume;

        if (one.Low.Z > other.High.Z || other.Low.Z > one.High.Z || one.Low.Y > other.High.Y || other.Low.Y > one.High.Y)
        {
            return;
        }

        var contact = Find(first, second);
        var measures = first.Measures + second.Measures;

        if (contact?.Measures == measures || Volume.Touch(one, other))
        {
            contact ??= Begin(first, second);
            contact.Measures = measures;
            contact.LastStep = host.Clock.FixedSteps;
        }
    }

    private static Contact? Find(Collider first, Collider second)
    {
        foreach (var contact in first.Contacts)
        {
            if (contact.First == second || contact.Second == second)
            {
                return contact;
            }
        }

        return null;
    }

    private Contact Begin(Collider first, Collider second)
    {
        var contact = spareContacts.TryPop(out var spare) ? spare : new Contact();
        contact.Begin(first, second);
        contacts.Add(contact);
        return contact;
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
        for (var i = 0; i < triggers.Count; i++)
        {
            var moved = triggers[i];
            moved.Follow();
            var left = moved.Volume.Low.X;
            var place = i;

            while (place > 0 && triggers[place - 1].Volume.Low.X > left)
            {
                triggers[place] = triggers[place - 1];
                place--;
            }

            if (place < i)
            {
                triggers[place] = moved;
            }
        }
    }
}
