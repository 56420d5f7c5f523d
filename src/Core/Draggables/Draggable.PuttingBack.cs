using Framework.Actions;
using Framework.Extensions;

namespace Framework.Core;

// A thing that is let go where it was lifted from lies there again. It goes neither into the hand of whoever is near, nor into the drawer
// below, nor onto the next hook. A tool that has done its work on somebody also goes back, if its place is in view: otherwise people's
// hands would soon be full.
public sealed partial class Draggable
{
    private const float SAME_SPOT = ColliderFitting.SMALLEST_SIZE / 2; // units; a finger hits no spot more exactly
    private const float OFF_THE_SEAT = 0.7f; // units: who is that far from their seat has left it
    private const float ABOVE_A_HAND = 0.2f; // units: what is held higher above a hand is not taken out of it
    private const float STEP_HEIGHT = 0.55f; // units by which people are moved up or down onto a deck
    private const float GLIDE_SECONDS = 0.3f;
    private const float HOLDER_MOVES = 1; // units by which a holder may have moved: a hand sinks once it is empty

    private Spot? _liftedFrom; // none if it was caught in mid-air
    private Tween? _glide; // brings its picture back from whomever it has worked on

    /// <summary>Whether a finger has let the thing go where it had lifted it from. This is so until the thing is touched again.</summary>
    internal bool IsPutBack { get; private set; }

    /// <summary>
    /// Whether a finger has let the thing go for whoever has it now. A tool that has just done its work on them is no gift.
    /// </summary>
    internal bool IsGiven => IsDropped && !_hasWorked;

    /// <summary>Whether the thing is in a place that takes things, or is gone.</summary>
    internal bool IsTaken => !IsAlive(this) || GetComponent<SocketHandlerBase>() is { InSocket: true };

    /// <summary>
    /// Whether a finger has carried the thing off, and not only lifted it a little. What was caught in mid-air or has just come out of the
    /// strip of people is not carried off: it is to be put down.
    /// </summary>
    internal bool IsCarriedOff => _liftedFrom is { } spot && WayFrom(spot).Length() > OFF_THE_SEAT;

    /// <summary>Whether the room has moved on under the resting finger that holds the thing, so that nobody chose what lies under it now.</summary>
    internal bool HasComeWithRoom => cameraMovementModule is { HasBroughtRoom: true };

    private bool IsWhereItLay => _liftedFrom is { } spot && WayFrom(spot).Length() <= SAME_SPOT;

    private bool StandsOnFloor => Placement.RaycastForPlacementCollider(supportCollider) is not null;

    /// <summary>Whether a finger has hardly moved the thing yet, and may as well leave it in its holder.</summary>
    internal bool IsStillIn(Component holder) => isInHand && wasDragged && _liftedFrom?.Holder == holder && IsWhereItLay;

    /// <summary>Whether the thing stays outside a place, if it is let go where it is now.</summary>
    internal bool StaysOutOf(Component place) => HasGotUpFrom(place) || IsBeforeHidingPlace(place);

    /// <summary>
    /// Whether somebody was lifted off a seat, and is now held with their feet before the furniture, or on the open ground behind a low
    /// bed.
    /// </summary>
    private bool HasGotUpFrom(Component place)
    {
        if (!IsPerson || _liftedFrom is not { } spot || spot.Holder != place) return false;

        // A little beside or above their seat, they are still meant for it: the feet of a tall person are always before the furniture.
        Vector2 way = WayFrom(spot);
        bool hasLeftSeat = way.Y < -SAME_SPOT || way.Length() > OFF_THE_SEAT;
        if (!hasLeftSeat) return false;
        return GetLowestPoint < OutOfReach.WholeOf(place)?.Transform.Y || (Furniture.IsForLying(place as Socket) && StandsOnFloor);
    }

    /// <summary>
    /// Whether the thing is on the floor before a fridge or a chest in which only small ones hide. This is not so before a kennel, which
    /// has its place at the height of the floor.
    /// </summary>
    private bool IsBeforeHidingPlace(Component place)
    {
        bool isForSmallOnes = place.GetComponent<SocketLimiter>() is not null;
        if (!isForSmallOnes || OutOfReach.WholeOf(place)?.Transform.Y is not { } ground) return false;
        return place.Transform.Y > ground && Transform.Y < ground && StandsOnFloor;
    }

    /// <summary>Whether the foot of the thing is on a board, or on the floor before a piece of furniture.</summary>
    /// <param name="place">Any part of the furniture.</param>
    internal bool StandsBefore(Component place) =>
        BoardJustBelow is not null || (StandsOnFloor && GetLowestPoint < OutOfReach.WholeOf(place)?.Transform.Y);

    /// <summary>
    /// Whether the thing is meant for a board at that height, if it is let go where it is now. Toys always are. People may also stand
    /// before a table, and are lifted only onto a deck, a bridge or a pier.
    /// </summary>
    internal bool IsMeantForBoardAt(float height)
    {
        if (!IsPerson) return true;

        // Before a pier there is only water. Who is held a step too low is meant to stand on the pier, and any lower to swim.
        if (FindSurfaceAt(Transform.X) is { IsWater: true }) return height - GetLowestPoint < STEP_HEIGHT;

        // Who was lifted off a deck or a bridge is moved along it, up to a step higher or lower.
        return _liftedFrom is { Holder.GameObject.Layer: LayerTable.NON_FLOOR, Ground: var ground } &&
            MathF.Abs(height - ground) < STEP_HEIGHT;
    }

    /// <summary>
    /// Whether a finger has brought the thing to a zone: the thing did not touch the zone yet when it was pressed, or the finger has come
    /// into the zone since.
    /// </summary>
    internal bool WasBroughtTo(ZoneEventData over, Vector2 finger)
    {
        if (over.EnterTime > pointerDownTime) return true;
        Collider2D area = over.Zone!.zoneCollider;
        return area.Contains(finger) && _liftedFrom is { } spot && !area.Contains(spot.GrabbedAt);
    }

    /// <summary>
    /// Whether the thing was lifted out of that hand, and is held beside or below it. If it is let go there, it is put down.
    /// </summary>
    internal bool IsTakenOutOf(Component hand) => _liftedFrom is { } spot && spot.Holder == hand && WayFrom(spot).Y < ABOVE_A_HAND;

    private void RememberWhereItLay(Vector2 grabbedAt)
    {
        var holder = IsFalling ? null : this.GetFirstComponentInParent<IHoldGameObject>(Holds) as Component;
        _liftedFrom = holder is null ? null : new Spot(
            holder, holder.Transform.PositionXY, Transform.X, draggableCollider.Bounds.Min.Y, Transform.Angle, grabbedAt,
            Transform.ToLocal(grabbedAt));
    }

    /// <summary>Lets a tool finish its work on whomever it is let go at.</summary>
    /// <returns>Whether the thing is a tool, and has worked on somebody.</returns>
    private bool FinishWork()
    {
        bool hasWorked = false;
        foreach (IWorksOnPeople tool in GetComponents<IWorksOnPeople>())
        {
            if (tool.FinishWork()) hasWorked = true;
        }
        return hasWorked;
    }

    private bool Holds(IHoldGameObject holder) =>
        ((Component)holder).Transform == Transform.Parent || holder.IsHoldingMe(GameObject);

    /// <summary>Finds the holder from which the thing was lifted, if the thing may go back there.</summary>
    private IHoldGameObject? FindHolderToReturnTo()
    {
        if (_liftedFrom is not { } spot) return null;
        if (spot.Holder.OrNone() is not IHoldGameObject holder || !holder.CanHold(GameObject)) return null;
        bool wasHolderCarriedOff = Vector2.Distance(spot.HolderWasAt, spot.Holder.Transform.PositionXY) > HOLDER_MOVES;
        if (wasHolderCarriedOff) return null;

        // Somebody who has stood before a seat may be meant for that now.
        if (holder is PlacementCollider && IsPerson) return null;
        return holder is not Socket || holder is Socket { zone.zoneCollider.IsActiveAndEnabled: true } ? holder : null;
    }

    private IHoldGameObject? FindHolderInView()
    {
        if (_liftedFrom is not { } spot) return null;
        bool isInView = ComponentExtensions.CalculateMainCameraBounds().Contains(new Vector2(spot.X, spot.Ground));
        return isInView ? FindHolderToReturnTo() : null;
    }

    /// <summary>Measures how far the grabbed point has moved. That the thing has turned upright about this point doesn't count.</summary>
    private Vector2 WayFrom(Spot spot) => Transform.ToWorld(spot.Grabbed) - spot.GrabbedAt;

    /// <summary>Puts the thing back into the holder from which it was lifted.</summary>
    private void PutBackInto(IHoldGameObject holder)
    {
        Spot spot = _liftedFrom!.Value;
        bool isThere = IsWhereItLay;
        Vector2 way = isThere ? WayFrom(spot) : Vector2.Zero;
        Vector2 from = Transform.PositionXY;
        _turnTween?.Kill(complete: true);
        if (!isThere) FinishPuffs();

        // What lay on its side stands upright now, on the same ground, and may fall over again.
        Transform.PositionXY = new Vector2(spot.X, Transform.Y + spot.Ground - draggableCollider.Bounds.Min.Y) + way;
        if (!isThere) GlideFrom(from);
        holder.HoldMe(GameObject, new ReceivingSetting());
        IsPutBack = IsAlive(this) && holder.IsHoldingMe(GameObject);
        if (IsPutBack && holder is Socket { draggableDrop: { } given }) given.Invoke();
    }

    /// <summary>Lets a tool puff out all that is still due, while it is still at whomever it has worked on.</summary>
    private void FinishPuffs()
    {
        foreach (ParticleSystem puff in GetComponentsBelow<ParticleSystem>()) puff.EmitDue();
    }

    /// <summary>Lets the picture glide from a point to where the thing is already.</summary>
    private void GlideFrom(Vector2 point)
    {
        if (Picture is not { } picture) return;
        _glide?.Kill(complete: true);
        GetComponent<DraggableSocketHandler>()?.ComeToRest(); // whatever it was held to may still have its picture
        picture.PositionXY += point - Transform.PositionXY;
        _glide = picture.TweenLocalPosition(Vector3.Zero, GLIDE_SECONDS);
    }

    /// <summary>Where and how a thing lay when a finger lifted it.</summary>
    /// <param name="Ground">The height of its lower edge.</param>
    /// <param name="GrabbedAt">The point of the world at which the finger has grabbed it.</param>
    /// <param name="Grabbed">The same point, in the thing's own units. It goes along with the thing.</param>
    private readonly record struct Spot(
        Component Holder, Vector2 HolderWasAt, float X, float Ground, float Angle, Vector2 GrabbedAt, Vector2 Grabbed);
}
