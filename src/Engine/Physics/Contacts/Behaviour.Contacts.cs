namespace Engine;

// The contact hooks. They are called after each physics step, so they may move, switch or destroy anything. A contact is told to
// every behaviour on the collider's object and on the object of its body, also to those that are switched off.
public partial class Behaviour
{
    /// <summary>The hooks that are called in every step while a contact lasts. Few classes override them.</summary>
    internal static readonly (string Name, Type ParameterType)[] LastingContactHooks =
        [(nameof(WhenTouching), typeof(Contact2D)), (nameof(WhenInTrigger), typeof(Collider2D))];

    /// <summary>All contact hooks. <see cref="ComponentKind"/> checks which of them a class overrides, and only those are called.</summary>
    internal static readonly (string Name, Type ParameterType)[] ContactHooks =
    [
        (nameof(WhenTouched), typeof(Contact2D)), (nameof(WhenTriggerEntered), typeof(Collider2D)),
        .. LastingContactHooks,
        (nameof(WhenUntouched), typeof(Contact2D)), (nameof(WhenTriggerLeft), typeof(Collider2D)),
    ];

    /// <summary>Called when a solid collider begins to touch one of this object's. At least one of the two bodies is dynamic.</summary>
    protected virtual void WhenTouched(Contact2D contact) { }

    /// <summary>Called once in each later physics step while the two colliders touch.</summary>
    protected virtual void WhenTouching(Contact2D contact) { }

    /// <summary>Called when the two colliders no longer touch. The other one may have been destroyed.</summary>
    protected virtual void WhenUntouched(Contact2D contact) { }

    /// <summary>
    /// Called when a collider begins to overlap one of this object's, if one of the two is a trigger. At least one of them has a body.
    /// </summary>
    protected virtual void WhenTriggerEntered(Collider2D other) { }

    /// <summary>Called once in each later physics step while the two colliders overlap.</summary>
    protected virtual void WhenInTrigger(Collider2D other) { }

    /// <summary>Called when the two colliders no longer overlap. The other one may have been destroyed.</summary>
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
