namespace Framework.Core;

// Let go where it lay, it lies there again: not in the hand of whoever is near, nor in the drawer below, nor on the next hook.
public sealed partial class Draggable
{
    private const float SAME_SPOT = ColliderFitting.SMALLEST / 2; // for a finger
    private const float SAME_HOLDER = 1;                          // units that it may have moved: a hand sinks once it is empty

    private Spot? _liftedFrom; // none if it was caught in mid-air

    /// <summary>Until it is lifted again: a finger has let it go where it had lifted it from.</summary>
    internal bool IsPutBack { get; private set; }

    private void RememberWhereItLay()
    {
        IsPutBack = false;
        _liftedFrom = !IsFalling && Transform.Parent is { } holder ? new(holder, holder.PositionXY, Transform.PositionXY) : null;
    }

    /// <summary>What it was lifted from, if it is there again.</summary>
    private IHoldGameObject? FindHolderToReturnTo()
    {
        if (_liftedFrom is not { } spot || Vector2.Distance(spot.ItemWasAt, Transform.PositionXY) > SAME_SPOT) return null;
        if (spot.Holder.OrNone()?.GetComponent<IHoldGameObject>() is not { } holder || !holder.CanHold(GameObject)) return null;
        if (Vector2.Distance(spot.HolderWasAt, spot.Holder.PositionXY) > SAME_HOLDER) return null; // carried or driven off meanwhile
        if (holder is PlacementCollider && GameObject.Layer == LayerTable.CHARACTER_INTERACTIVE) return null; // they stood before a seat
        return holder is not Socket || holder is Socket { zone.zoneCollider.IsActiveAndEnabled: true } ? holder : null;
    }

    private void PutBackInto(IHoldGameObject holder)
    {
        IsPutBack = true;
        holder.HoldMe(GameObject, new ReceivingSetting());
        if (holder is Socket { draggableDrop: { } given } && holder.IsHoldingMe(GameObject)) given.Invoke();
    }

    private readonly record struct Spot(Transform Holder, Vector2 HolderWasAt, Vector2 ItemWasAt);
}
