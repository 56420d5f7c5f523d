/*
 * Passes one phase of a contact to behaviours: Tell picks the side that hears first, TellSide goes
 * from the collider's object to its body's, and TellObject gathers each object's listeners before
 * calling them.
 */
namespace Engine;

/// <summary>Calls the contact hooks on both sides of a pair.</summary>
internal sealed class ContactHerald(bool isTrigger)
{
    /// <summary>
    /// Refilled for each object, so a hook must not lead back into Tell while the list is being
    /// walked.
    /// </summary>
    private readonly List<Behaviour> _listeners = [];

    public void Tell(ContactPair pair, ContactPhase phase)
    {
        // The surface goes first: water and trampolines decide what the falling thing does when it hears of them.
        if (pair.IsBTheSurface)
        {
            TellSide(pair.BodyB, phase, pair.SeenFromB);
            TellSide(pair.BodyA, phase, pair.SeenFromA);
        }
        else
        {
            TellSide(pair.BodyA, phase, pair.SeenFromA);
            TellSide(pair.BodyB, phase, pair.SeenFromB);
        }
    }

    private void TellSide(Rigidbody2D? body, ContactPhase phase, in Contact2D contact)
    {
        GameObject owner = contact.OwnCollider.GameObject;
        TellObject(owner, phase, contact);
        // A body on the collider's own object is skipped, or its behaviours would hear the same
        // news twice.
        if (body is not null && !ReferenceEquals(body.GameObject, owner)) TellObject(body.GameObject, phase, contact);
    }

    private void TellObject(GameObject target, ContactPhase phase, in Contact2D contact)
    {
        if (phase == ContactPhase.Lasts && !target.MayHearLastingContacts) return;
        // Collected first, because a hook may add or remove components of the target.
        foreach (Component component in target.Components)
        {
            if (component.Kind.HearsContacts) _listeners.Add((Behaviour)component);
        }
        foreach (Behaviour listener in _listeners)
        {
            // An earlier hook may have destroyed either one; without the other collider, only
            // Ended is still told.
            if (listener == null || (phase != ContactPhase.Ended && contact.Collider == null)) continue;
            var news = (listener, phase, isTrigger, contact);
            Guarded.Call(static news => news.listener.Hear(news.phase, news.isTrigger, news.contact), news, listener);
        }
        _listeners.Clear();
    }
}
