namespace Engine;

/// <summary>
/// Calls the contact hooks of <see cref="Behaviour"/>, such as <c>WhenTouched</c>, on both sides of a contact: on the collider's
/// object, and on the object of its body.
/// </summary>
internal sealed class ContactNotifier(bool isTrigger)
{
    private readonly List<Behaviour> _listeners = [];

    public void Notify(ContactPair pair, ContactPhase phase)
    {
        // Water and trampolines are told before the thing that falls on them, because they decide how the thing will react.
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
        GameObject colliderObject = contact.OwnCollider.GameObject;
        NotifyObject(colliderObject, phase, contact);
        if (body is not null && !ReferenceEquals(body.GameObject, colliderObject)) NotifyObject(body.GameObject, phase, contact);
    }

    private void NotifyObject(GameObject target, ContactPhase phase, in Contact2D contact)
    {
        if (phase == ContactPhase.Lasts && !target.HandlesLastingContacts) return;

        // A hook may add or destroy components. So the listeners are collected before the first hook runs.
        foreach (Component component in target.Components)
        {
            if (component.Kind.HandlesContacts) _listeners.Add((Behaviour)component);
        }
        foreach (Behaviour listener in _listeners)
        {
            bool isOtherGone = contact.Collider == null;
            if (listener == null || (isOtherGone && phase != ContactPhase.Ended)) continue;
            var call = (listener, phase, isTrigger, contact);
            Guarded.Call(static call => call.listener.RaiseContact(call.phase, call.isTrigger, call.contact), call, listener);
        }
        _listeners.Clear();
    }
}
