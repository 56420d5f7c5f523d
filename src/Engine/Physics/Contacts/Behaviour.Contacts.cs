namespace Engine;

// These hooks run after a step, so they may move, switch or destroy anything. They reach every behaviour on a collider's
// object and on its body's, disabled ones too; the side that is not dynamic is told first.
public partial class Behaviour
{
    internal static readonly (string Name, Type Takes)[] LastingContactHooks =
        [(nameof(WhenTouching), typeof(Contact2D)), (nameof(WhenInTrigger), typeof(Collider2D))];

    internal static readonly (string Name, Type Takes)[] ContactHooks =
    [
        (nameof(WhenTouched), typeof(Contact2D)), (nameof(WhenTriggerEntered), typeof(Collider2D)),
        .. LastingContactHooks,
        (nameof(WhenUntouched), typeof(Contact2D)), (nameof(WhenTriggerLeft), typeof(Collider2D)),
    ];

    /// <summary>A solid collider has begun to touch one of ours; at least one of the two is dynamic.</summary>
    protected virtual void WhenTouched(Contact2D contact) { }

    /// <summary>Once in each later step while they touch.</summary>
    protected virtual void WhenTouching(Contact2D contact) { }

    /// <summary>They touch no more; the other collider may have been destroyed.</summary>
    protected virtual void WhenUntouched(Contact2D contact) { }

    /// <summary>A collider has begun to overlap one of ours; one of the two is a trigger, and one has a body.</summary>
    protected virtual void WhenTriggerEntered(Collider2D other) { }

    /// <summary>Once in each later step while they overlap.</summary>
    protected virtual void WhenInTrigger(Collider2D other) { }

    /// <summary>They overlap no more; the other collider may have been destroyed.</summary>
    protected virtual void WhenTriggerLeft(Collider2D other) { }

    internal void RaiseContact(ContactPhase phase, bool isTrigger, in Contact2D contact)
    {
        switch (phase, isTrigger)
        {
            case (ContactPhase.Began, false): WhenTouched(contact); break;
            case (ContactPhase.Lasts, false): WhenTouching(contact); break;
            case (ContactPhase.Ended, false): WhenUntouched(contact); break;
            case (ContactPhase.Began, true): WhenTriggerEntered(contact.Collider); break;
            case (ContactPhase.Lasts, true): WhenInTrigger(contact.Collider); break;
            case (ContactPhase.Ended, true): WhenTriggerLeft(contact.Collider); break;
        }
    }
}
