namespace Framework.Core;

// Where a finger has lifted the thing from, and how far it has carried the thing since.
public sealed partial class Draggable
{
    /// <summary>Where the thing lay when a finger lifted it last. It is null if it was caught in mid-air, or has just arrived.</summary>
    internal FormerSpot? FormerSpot { get; private set; }

    /// <summary>
    /// Whether a finger has carried the thing away from where it lay, and not only lifted it a little. This is never so for a thing without
    /// a <see cref="FormerSpot"/>.
    /// </summary>
    internal bool IsCarriedOff => FormerSpot is { IsThingCarriedOff: true };

    /// <summary>
    /// Whether the view has moved on while the finger that holds the thing rested. What lies under the thing now is there by chance: the
    /// child hasn't pointed at it.
    /// </summary>
    internal bool WasMovedByCamera => cameraMovementModule is { HasMovedCamera: true };

    /// <summary>Whether a finger drags the thing, but has hardly moved it from its holder yet, and may still leave it there.</summary>
    internal bool IsBarelyLiftedFrom(Component holder) =>
        isInHand && wasDragged && FormerSpot is { IsThingBack: true } spot && spot.Holder == holder;

    /// <summary>Whether a finger has brought the thing to a zone, and the thing wasn't there already when it was pressed.</summary>
    internal bool WasBroughtTo(ZoneEventData over, Vector2 finger)
    {
        bool hasEnteredSincePress = over.EnterTime > pointerDownTime;
        if (hasEnteredSincePress) return true;

        // A large thing may have touched the zone from the beginning. Then it counts that the finger itself has come into the zone.
        Collider2D area = over.Zone!.zoneCollider;
        return area.Contains(finger) && FormerSpot is { } spot && !area.Contains(spot.GrabbedAt);
    }

    private void RememberFormerSpot(Vector2 grabbedAt)
    {
        var holder = IsFalling ? null : this.GetFirstComponentInParent<IHoldGameObject>(IsHeldBy) as Component;
        FormerSpot = holder is null ? null : new FormerSpot(this, holder, grabbedAt);
    }

    private bool IsHeldBy(IHoldGameObject holder) =>
        ((Component)holder).Transform == Transform.Parent || holder.IsHoldingMe(GameObject);
}
