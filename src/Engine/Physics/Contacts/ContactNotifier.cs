namespace Engine;

/// <summary>Calls the contact hooks on both sides of a pair.</summary>
internal sealed class ContactNotifier(bool isTrigger)
{
    private readonly List<Behaviour> _listeners = [];

    public void Notify(ContactPair pair, ContactPhase phase)
    {
        // The surface goes first: water and trampolines decide what the falling thing does when it hears of them.
        if (pair.IsBNotifiedFirst)
        {
            NotifySide(pair.BodyB, phase, pair.SeenFromB);
            NotifySide(pair.BodyA, phase, pair.SeenFromA);
        }
        else
        {
            NotifySide(pair.BodyA, phase, pair.SeenFromA);
            NotifySide(pair.BodyB, phase, pair.SeenFromB);
        }
    }

    private void NotifySide(Rigidbody2D? body, ContactPhase phase, in Contact2D contact)
    {
        GameObject owner = contact.OwnCollider.GameObject;
        NotifyObject(owner, phase, contact);
        if (body is not null && !ReferenceEquals(body.GameObject, owner)) NotifyObject(body.GameObject, phase, contact);
    }

    private void NotifyObject(GameObject target, ContactPhase phase, in Contact2D contact)
    {
        if (phase == ContactPhase.Lasts && !target.HandlesLastingContacts) return;
        foreach (Component component in target.Components)
        {
            if (component.Kind.HandlesContacts) _listeners.Add((Behaviour)component);
        }
        foreach (Behaviour listener in _listeners)
        {
            if (listener == null || (phase != ContactPhase.Ended && contact.Collider == null)) continue;
            var news = (listener, phase, isTrigger, contact);
            Guarded.Call(static news => news.listener.RaiseContact(news.phase, news.isTrigger, news.contact), news, listener);
        }
        _listeners.Clear();
    }
}
