namespace Framework.Custom;

/// <summary>Things that are carried in from next door come to lie on a shelf, unless they are too large for it.</summary>
public class CorvelleThreeSpawnPointCollider : Prop
{
    private const float CLEARANCE = 0.1f; // units
    private const int PLACES = 4; // side by side on the shelf

    public RoomSpawnPoint? roomSpawnPoint;
    public CrossSceneReference? holderColliderReference; // to the shelf; it goes before the next one
    public PlacementCollider? holderCollider;

    // What is carried along arrives before the start.
    protected override void WhenCreated() => WhenArrived(roomSpawnPoint, RoomSpawnPoint_OnItemSpawned);

    private void RoomSpawnPoint_OnItemSpawned(Draggable item)
    {
        if (item == null) return;
        if (holderColliderReference?.GameObject is { } shelf) holderCollider = shelf.GetComponent<PlacementCollider>();
        if (holderCollider == null || !holderCollider.CanHoldCollider(item.supportCollider)) return;
        item.Transform.X = BesideOthers.FindFreest(
            item.Transform.X, holderCollider.EventCollider!.Bounds, PLACES, holderCollider.GetChildDraggables());
        item.Transform.Y += MathF.Abs(item.Transform.Y - item.supportCollider.Bounds.Min.Y) + CLEARANCE;
        holderCollider.HoldMe(item.GameObject);
    }
}
