using nkast.Aether.Physics2D.Dynamics;

namespace Engine;

/// <summary>
/// Connects an active collider with the physics world. It holds the collider's shapes in the solver, and remembers in which state
/// the collider was when triggers last looked for overlaps.
/// </summary>
internal sealed class ColliderLink(Collider2D collider, World world)
{
    private TriggerState _seenState;

    public Collider2D Collider => collider;

    public ColliderFixtures Fixtures { get; } = new(collider, world);

    /// <summary>The state that the last call of <see cref="UpdateSeenState"/> found.</summary>
    public ref readonly TriggerState SeenState => ref _seenState;

    /// <summary>Whether the last call of <see cref="UpdateSeenState"/> found another state than the one before.</summary>
    public bool HasChanged { get; private set; }

    public void UpdateSeenState()
    {
        Rigidbody2D? body = collider.AttachedBody;
        var state = new TriggerState(
            collider.WorldShape.Extent, body, collider.CanBeFound, collider.IsTrigger, collider.GameObject.Layer,
            (collider.Transform.Version, collider.ShapeVersion, collider.IgnoredVersion, body?.SettingsVersion));
        HasChanged = state != _seenState;
        if (HasChanged) _seenState = state;
    }

    /// <summary>
    /// Everything on which the collider's overlaps with triggers depend. They are looked for anew when any of it changes. The settings of
    /// the body are part of it, because a body that was switched off and on again has lost its contacts.
    /// </summary>
    public readonly record struct TriggerState(
        Extent Extent, Rigidbody2D? Body, bool CanBeFound, bool IsTrigger, int Layer,
        (int Pose, int Shape, int Ignored, int? BodySettings) Versions);
}
