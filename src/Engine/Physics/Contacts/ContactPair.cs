namespace Engine;

internal enum ContactPhase { Began, Lasts, Ended }

/// <summary>Two colliders that touch or overlap, from the step that finds them until their end is reported.</summary>
internal sealed class ContactPair
{
    public Collider2D A = null!;
    public Collider2D B = null!;
    public Rigidbody2D? BodyA;
    public Rigidbody2D? BodyB;

    /// <summary>Where they touch, the way from A to B, and B's velocity less A's.</summary>
    public Vector2 Point;
    public Vector2 Normal;
    public Vector2 RelativeVelocity;

    /// <summary>Whether A was dynamic and B was not, when they were last found together.</summary>
    public bool IsBNotifiedFirst;

    /// <summary>Found by the present step.</summary>
    public bool WasFoundThisStep;

    /// <summary>Ended by code: if the two still touch at the next step, that is a new contact.</summary>
    public bool IsInterrupted;

    /// <summary>Only a contact whose beginning was reported reports its end.</summary>
    public bool IsReported;

    public Contact2D SeenFromA => new(B, BodyB, A, Point, -Normal, RelativeVelocity);

    public Contact2D SeenFromB => new(A, BodyA, B, Point, Normal, -RelativeVelocity);

    /// <summary>The same number for two objects, whichever is named first.</summary>
    public static (int, int) KeyOf(Object a, Object b) =>
        (Math.Min(a.InstanceId, b.InstanceId), Math.Max(a.InstanceId, b.InstanceId));
}
