namespace Framework.Core;

/// <summary>
/// Remembers where and how a thing lay when a finger lifted it, and measures how far the finger has carried it since. By this, somebody who
/// is lifted only a little above their seat sits down there again.
/// </summary>
internal sealed class FormerSpot
{
    private const float SAME_SPOT = ColliderFitting.SMALLEST_SIZE / 2; // units; a finger hits no spot more exactly
    private const float CARRIED_OFF = 0.7f; // units; a thing that is nearer has only been lifted a little
    private const float HOLDER_TOLERANCE = 1; // units by which a holder may move meanwhile: a hand sinks once it is empty

    private readonly Draggable _thing;
    private readonly Vector2 _holderWasAt;
    private readonly Vector2 _grabbedPart; // the part of the thing that the finger holds, measured from the thing's pivot

    /// <param name="holder">What had the thing: a surface, a socket, or the top of a pile.</param>
    /// <param name="grabbedAt">The point of the world at which the finger has grabbed the thing.</param>
    public FormerSpot(Draggable thing, Component holder, Vector2 grabbedAt)
    {
        _thing = thing;
        _holderWasAt = holder.Transform.PositionXY;
        _grabbedPart = thing.Transform.ToLocal(grabbedAt);
        Holder = holder;
        GrabbedAt = grabbedAt;
        X = thing.Transform.X;
        BottomY = thing.draggableCollider.Bounds.Min.Y;
        Angle = thing.Transform.Angle;
    }

    public Component Holder { get; }

    public Vector2 GrabbedAt { get; }

    public float X { get; }

    /// <summary>The height at which the thing's lower edge was.</summary>
    public float BottomY { get; }

    public float Angle { get; }

    /// <summary>
    /// How far the grabbed part has moved since. The thing turns upright about that part when it is lifted, which doesn't count.
    /// </summary>
    public Vector2 Displacement => _thing.Transform.ToWorld(_grabbedPart) - GrabbedAt;

    /// <summary>Whether the thing is where it lay, be it that it has come back or has never left.</summary>
    public bool IsThingBack => Displacement.Length() <= SAME_SPOT;

    /// <summary>Whether the thing is now lower than it lay.</summary>
    public bool IsThingLower => Displacement.Y < -SAME_SPOT;

    /// <summary>Whether the thing has been carried off, and not only lifted a little.</summary>
    public bool IsThingCarriedOff => Displacement.Length() > CARRIED_OFF;

    /// <summary>Finds the holder, if the thing may go back there.</summary>
    /// <returns>Null if the holder is gone, shut or full, or was itself carried away.</returns>
    public IHoldGameObject? FindHolderToReturnTo()
    {
        if (Holder.OrNone() is not IHoldGameObject holder || !holder.CanHold(_thing.GameObject)) return null;
        bool hasHolderMoved = Vector2.Distance(_holderWasAt, Holder.Transform.PositionXY) > HOLDER_TOLERANCE;
        if (hasHolderMoved) return null;

        // Somebody who stood on the floor in front of a seat may be meant to sit down there now, and not to stand again.
        bool stoodOnFloor = holder is PlacementCollider && _thing.IsPerson;
        if (stoodOnFloor) return null;

        bool isShut = holder is Socket and not { zone.zoneCollider.IsActiveAndEnabled: true };
        return isShut ? null : holder;
    }
}
