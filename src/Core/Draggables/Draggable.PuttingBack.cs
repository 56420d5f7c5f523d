using Framework.Actions;
using Framework.Extensions;

namespace Framework.Core;

// Let go where it lay, it lies there again: not in the hand of whoever is near, nor in the drawer below, nor on the next hook.
// So does a tool that has done its work on somebody, if its place is in view: their hands would soon be full.
public sealed partial class Draggable
{
    private const float SAME_SPOT = ColliderFitting.SMALLEST / 2; // for a finger
    private const float OFF_THE_SEAT = 0.7f; // units
    private const float ABOVE_A_HAND = 0.2f; // units
    private const float A_STEP = 0.55f; // units
    private const float GLIDES_FOR = 0.3f; // seconds
    private const float SAME_HOLDER = 1; // units that it may have moved: a hand sinks once it is empty

    private Spot? _liftedFrom; // none if it was caught in mid-air
    private Tween? _glide; // of its picture, back from whoever it has worked on

    /// <summary>Until it is touched again: a finger has let it go where it had lifted it from.</summary>
    internal bool IsPutBack { get; private set; }

    /// <summary>A finger has let it go for whoever has it now, and not after it has worked on somebody.</summary>
    internal bool IsGiven => IsDropped && !_hasWorked;

    private bool IsWhereItLay => _liftedFrom is { } spot && WayFrom(spot).Length() <= SAME_SPOT;

    private bool HasGround => Placement.RaycastForPlacementCollider(supportCollider) is not null;

    /// <summary>A place has it, or it is gone.</summary>
    internal bool IsTaken => !IsAlive(this) || GetComponent<SocketHandlerBase>() is { InSocket: true };

    /// <summary>A finger has it, but may as well leave it in that holder, for it is still there.</summary>
    internal bool IsStillIn(Component holder) => isInHand && wasDragged && _liftedFrom?.Holder == holder && IsWhereItLay;

    /// <summary>Let go where it is now, it stands before that place.</summary>
    internal bool StaysOutOf(Component place) => HasGotUpFrom(place) || IsBeforeHole(place);

    /// <summary>
    /// Somebody was lifted off that place, and is now held with their feet before the furniture that it is on, or out of a low bed on
    /// the open ground behind it: let go there, they stay up.
    /// A little beside or above where they were, they are still meant for it, for a tall one's feet are always there.
    /// </summary>
    private bool HasGotUpFrom(Component place) =>
        GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE && _liftedFrom is { } spot && spot.Holder == place &&
            WayFrom(spot) is var way && (way.Y < -SAME_SPOT || way.Length() > OFF_THE_SEAT) &&
            (GetLowestPoint < OutOfReach.WholeOf(place)?.Transform.Y || (Furniture.IsForLying(place as Socket) && HasGround));

    /// <summary>
    /// It is on the ground before a fridge or a chest in which only small ones hide, and with more than its legs below that. In a kennel,
    /// which has its floor there, it would be just right.
    /// </summary>
    private bool IsBeforeHole(Component place) =>
        place.GetComponent<SocketLimiter>() is not null && OutOfReach.WholeOf(place)?.Transform.Y is { } ground &&
            place.Transform.Y > ground && Transform.Y < ground && HasGround;

    /// <summary>Its feet are on the ground before that furniture, or on a board: let go there, it stays up.</summary>
    internal bool StandsBefore(Component place) =>
        BoardJustBelow is not null || (HasGround && GetLowestPoint < OutOfReach.WholeOf(place)?.Transform.Y);

    /// <summary>
    /// People may also stand before a table, but whoever was lifted off a deck or a bridge is moved along it, up to a step higher or lower.
    /// Before a pier there is only water: a step too low they stand on it, and any lower they are to swim.
    /// </summary>
    internal bool IsMeantForBoardAt(float height) => GameObject.Layer != LayerTable.CHARACTER_INTERACTIVE ||
        (FindSurfaceAt(Transform.X) is { IsWater: true }
            ? height - GetLowestPoint < A_STEP
            : _liftedFrom is { Holder.GameObject.Layer: LayerTable.NON_FLOOR, Ground: var ground } && MathF.Abs(height - ground) < A_STEP);

    /// <summary>
    /// Whether the finger has brought it to that zone: it did not touch that yet as it was picked up, or the finger has come in since.
    /// </summary>
    internal bool WasBroughtTo(ZoneEventData over, Vector2 finger) => over.EnterTime > pointerDownTime ||
        (over.Zone!.zoneCollider is var area && area.Contains(finger) && _liftedFrom is { } spot && !area.Contains(spot.GrabbedAt));

    /// <summary>
    /// A finger has carried it off from where it was, and not only lifted it a little. Not so who was caught in mid-air, or has just come
    /// out of the strip of people: they are to be put down.
    /// </summary>
    internal bool IsCarriedOff => _liftedFrom is { } spot && WayFrom(spot).Length() > OFF_THE_SEAT;

    /// <summary>It was lifted out of that hand, and is held beside or below it: let go there, it is put down.</summary>
    internal bool IsTakenOutOf(Component hand) => _liftedFrom is { } spot && spot.Holder == hand && WayFrom(spot).Y < ABOVE_A_HAND;

    private void RememberWhereItLay(Vector2 grabbedAt)
    {
        var holder = IsFalling ? null : this.GetFirstComponentInParent<IHoldGameObject>(Holds) as Component;
        _liftedFrom = holder is null ? null : new(
            holder, holder.Transform.PositionXY, Transform.X, draggableCollider.Bounds.Min.Y, Transform.Angle, grabbedAt,
            Transform.ToLocal(grabbedAt));
    }

    /// <returns>Whether it is a tool, and has worked on whoever it is let go at.</returns>
    private bool FinishWork() => GetComponents<IWorksOnPeople>().FindAll(static tool => tool.FinishWork()) is not [];

    private bool Holds(IHoldGameObject holder) =>
        ((Component)holder).Transform == Transform.Parent || holder.IsHoldingMe(GameObject);

    /// <summary>What it was lifted from, if that would have it again.</summary>
    private IHoldGameObject? FindHolderToReturnTo()
    {
        if (_liftedFrom is not { } spot) return null;
        if (spot.Holder.OrNone() is not IHoldGameObject holder || !holder.CanHold(GameObject)) return null;
        if (Vector2.Distance(spot.HolderWasAt, spot.Holder.Transform.PositionXY) > SAME_HOLDER) return null; // carried off
        if (holder is PlacementCollider && GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE) return null; // they stood before a seat
        return holder is not Socket || holder is Socket { zone.zoneCollider.IsActiveAndEnabled: true } ? holder : null;
    }

    private IHoldGameObject? FindHolderInView() =>
        _liftedFrom is { } spot && ComponentExtensions.CalculateMainCameraBounds().Contains(new Vector2(spot.X, spot.Ground))
            ? FindHolderToReturnTo()
            : null;

    // It has turned upright about the point that was grabbed, which does not count.
    private Vector2 WayFrom(Spot spot) => Transform.ToWorld(spot.Grabbed) - spot.GrabbedAt;

    // What lay there stands on the same ground now, and may fall over again.
    private void PutBackInto(IHoldGameObject holder)
    {
        Spot spot = _liftedFrom!.Value;
        bool isThere = IsWhereItLay;
        Vector2 way = isThere ? WayFrom(spot) : Vector2.Zero;
        Vector2 from = Transform.PositionXY;
        _turnTween?.Kill(complete: true);
        if (!isThere) GetComponentsBelow<ParticleSystem>().ForEach(static puff => puff.EmitDue()); // at whomever it has worked on
        Transform.PositionXY = new Vector2(spot.X, Transform.Y + spot.Ground - draggableCollider.Bounds.Min.Y) + way;
        if (!isThere) GlideFrom(from);
        holder.HoldMe(GameObject, new ReceivingSetting());
        IsPutBack = IsAlive(this) && holder.IsHoldingMe(GameObject);
        if (IsPutBack && holder is Socket { draggableDrop: { } given }) given.Invoke();
    }

    private void GlideFrom(Vector2 point)
    {
        if (Picture is not { } picture) return;
        _glide?.Kill(complete: true);
        GetComponent<DraggableSocketHandler>()?.ComeToRest(); // whatever it was held to may still have its picture
        picture.PositionXY += point - Transform.PositionXY;
        _glide = picture.TweenLocalPosition(Vector3.Zero, GLIDES_FOR);
    }

    /// <param name="Grabbed">What the finger has grabbed, in the item's own units.</param>
    private readonly record struct Spot(
        Component Holder, Vector2 HolderWasAt, float X, float Ground, float Angle, Vector2 GrabbedAt, Vector2 Grabbed);
}
