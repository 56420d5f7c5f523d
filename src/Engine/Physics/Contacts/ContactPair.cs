namespace Engine;

/// <summary>The stages of a contact, each with its own hook in <see cref="Behaviour"/>.</summary>
internal enum ContactPhase { Began, Lasts, Ended }

/// <summary>
/// Two colliders that touch or overlap. A <see cref="ContactList"/> keeps the pair from the step that finds it until behaviours
/// were told of its end, and then uses the object for another pair.
/// </summary>
internal sealed class ContactPair
{
    public Collider2D A = null!;
    public Collider2D B = null!;
    public Rigidbody2D? BodyA;
    public Rigidbody2D? BodyB;

    // Only set for solid contacts.
    public Vector2 Point; // where the two touch, in the world
    public Vector2 Normal; // leads from A to B
    public Vector2 RelativeVelocity; // of B, as seen from A

    /// <summary>Whether B's side is told of the contact before A's side.</summary>
    public bool IsBNotifiedFirst;

    /// <summary>
    /// Whether the present step has found the two in contact. If not, the contact ends with this step. For triggers, it stays true
    /// without a new test as long as neither collider changes.
    /// </summary>
    public bool WasFoundThisStep;

    /// <summary>
    /// Whether game code has ended the contact, for example by switching off a collider. If the two still touch in the next step,
    /// that is a new contact.
    /// </summary>
    public bool IsInterrupted;

    /// <summary>Whether behaviours were told that the contact has begun. Only then are they told of its end.</summary>
    public bool IsReported;

    public Contact2D SeenFromA => new(B, BodyB, A, Point, -Normal, RelativeVelocity);

    public Contact2D SeenFromB => new(A, BodyA, B, Point, Normal, -RelativeVelocity);

    /// <summary>Returns a key for two objects that doesn't depend on their order.</summary>
    public static (int, int) KeyOf(Object a, Object b) =>
        (Math.Min(a.InstanceId, b.InstanceId), Math.Max(a.InstanceId, b.InstanceId));
}
