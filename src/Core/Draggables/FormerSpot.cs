namespace Framework.Core;

/// <summary>
/// Remembers where and how a thing lay when a finger lifted it, and measures how far the finger has carried it since. Somebody who is held
/// only a little above their seat, for example, is still meant for that.
/// </summary>
internal sealed class FormerSpot
{
    private const float SAME_SPOT = ColliderFitting.SMALLEST_SIZE / 2; // units; a finger hits no spot more exactly
    private const float CARRIED_OFF = 0.7f; // units; what is nearer has only been lifted a little
    private const float HOLDER_MOVES = 1; // units by which a holder may move meanwhile: a hand sinks once it is empty

    private readonly Draggable _thing;
    private readonly Vector2 _holderWasAt;
    private readonly Vector2 _grabbedPart; // measured from the thing's pivot: the part of it that the finger holds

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
        Ground = thing.draggableCollider.Bounds.Min.Y;
        Angle = thing.Transform.Angle;
    }

    public Component Holder { get; }

    public Vector2 GrabbedAt { get; }

    public float X { get; }

    /// <summary>The height of the thing's lower edge.</summary>
    public float Ground { get; }

    public float Angle { get; }

    /// <summary>How far the grabbed part has moved. That the thing has turned upright about that part doesn't count.</summary>
    public Vector2 Way => _thing.Transform.ToWorld(_grabbedPart) - GrabbedAt;

    /// <summary>Whether the thing is held where it lay.</summary>
    public bool IsHere => Way.Length() <= SAME_SPOT;

    /// <summary>Whether the thing is held lower than it lay.</summary>
    public bool IsAbove => Way.Y < -SAME_SPOT;

    /// <summary>Whether the thing has been carried off, and not only lifted a little.</summary>
    public bool IsFar => Way.Length() > CARRIED_OFF;

    /// <summary>Finds the holder, if the thing may go back there.</summary>
    public IHoldGameObject? FindHolderToReturnTo()
    {
        if (Holder.OrNone() is not IHoldGameObject holder || !holder.CanHold(_thing.GameObject)) return null;
        bool wasCarriedOff = Vector2.Distance(_holderWasAt, Holder.Transform.PositionXY) > HOLDER_MOVES;
        if (wasCarriedOff) return null;

        // Somebody who has stood before a seat may be meant for that now.
        if (holder is PlacementCollider && _thing.IsPerson) return null;
        bool isShut = holder is Socket and not { zone.zoneCollider.IsActiveAndEnabled: true };
        return isShut ? null : holder;
    }
}
