namespace Framework.Core;

// Where a finger has lifted the thing from, and how far it has carried the thing since.
public sealed partial class Draggable
{
    /// <summary>Where the thing lay when a finger lifted it last. It is null if it was caught in mid-air, or has just arrived.</summary>
    internal FormerSpot? FormerSpot { get; private set; }

    /// <summary>
    /// Whether a finger has carried the thing off, and not only lifted it a little. What was caught in mid-air or has just come out of the
    /// strip of people is not carried off: it is to be put down.
    /// </summary>
    internal bool IsCarriedOff => FormerSpot is { IsFar: true };

    /// <summary>
    /// Whether the room has moved on under the resting finger that holds the thing, so that nobody chose what lies under it now.
    /// </summary>
    internal bool HasComeWithRoom => cameraMovementModule is { HasBroughtRoom: true };

    /// <summary>Whether a finger has hardly moved the thing yet, and may as well leave it in its holder.</summary>
    internal bool IsStillIn(Component holder) =>
        isInHand && wasDragged && FormerSpot is { IsHere: true } spot && spot.Holder == holder;

    /// <summary>
    /// Whether a finger has brought the thing to a zone: the thing did not touch the zone yet when it was pressed, or the finger has come
    /// into the zone since.
    /// </summary>
    internal bool WasBroughtTo(ZoneEventData over, Vector2 finger)
    {
        if (over.EnterTime > pointerDownTime) return true;
        Collider2D area = over.Zone!.zoneCollider;
        return area.Contains(finger) && FormerSpot is { } spot && !area.Contains(spot.GrabbedAt);
    }

    private void RememberWhereItLay(Vector2 grabbedAt)
    {
        var holder = IsFalling ? null : this.GetFirstComponentInParent<IHoldGameObject>(Holds) as Component;
        FormerSpot = holder is null ? null : new FormerSpot(this, holder, grabbedAt);
    }

    private bool Holds(IHoldGameObject holder) =>
        ((Component)holder).Transform == Transform.Parent || holder.IsHoldingMe(GameObject);
}
