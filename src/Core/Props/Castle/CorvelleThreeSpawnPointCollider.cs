namespace Framework.Custom;

/// <summary>Puts things that are carried in from the next room onto a shelf beside the door, unless they are too large for it.</summary>
public class CorvelleThreeSpawnPointCollider : Prop
{
    private const float HEIGHT_ABOVE_SHELF = 0.1f; // units from which a thing comes down onto the shelf
    private const int THINGS_SIDE_BY_SIDE = 4; // as many have room on the shelf

    public RoomSpawnPoint? roomSpawnPoint; // where things arrive
    public CrossSceneReference? holderColliderReference; // leads to the shelf; if it finds one, holderCollider is replaced
    public PlacementCollider? holderCollider; // the shelf

    // Things arrive before the start.
    protected override void WhenCreated() => WhenArrived(roomSpawnPoint, PutOnShelf);

    private void PutOnShelf(Draggable item)
    {
        if (item == null) return;
        if (holderColliderReference?.GameObject is { } shelf) holderCollider = shelf.GetComponent<PlacementCollider>();
        if (holderCollider == null || !holderCollider.CanHoldCollider(item.supportCollider)) return;
        item.Transform.X = BesideOthers.FindFreest(
            item.Transform.X, holderCollider.EventCollider!.Bounds, THINGS_SIDE_BY_SIDE, holderCollider.GetChildDraggables());
        float pivotAboveFoot = MathF.Abs(item.Transform.Y - item.supportCollider.Bounds.Min.Y);
        item.Transform.Y += pivotAboveFoot + HEIGHT_ABOVE_SHELF;
        holderCollider.HoldMe(item.GameObject);
    }
}
