namespace Framework.Custom;

/// <summary>Puts things that are carried in from the next room onto a shelf beside the door, unless they are too large for it.</summary>
public class CorvelleThreeSpawnPointCollider : Prop
{
    private const float HEIGHT_ABOVE_SHELF = 0.1f; // units from which a thing comes down onto the shelf
    private const int THINGS_SIDE_BY_SIDE = 4; // as many have room on the shelf

    public RoomSpawnPoint? roomSpawnPoint; // where things arrive, just above the shelf
    public CrossSceneReference? holderColliderReference; // leads to the shelf
    public PlacementCollider? holderCollider; // the shelf, if the reference finds nothing

    protected override void WhenCreated() => WhenArrived(roomSpawnPoint, PutOnShelf);

    private void PutOnShelf(Draggable item)
    {
        if (item == null || FindShelf() is not { } shelf) return;
        bool isTooLarge = !shelf.CanHoldCollider(item.supportCollider);
        if (isTooLarge) return;

        Bounds shelfArea = shelf.EventCollider!.Bounds;
        item.Transform.X = SideBySide.FindFreestPlaceIn(item.Transform.X, shelfArea, THINGS_SIDE_BY_SIDE, shelf.GetChildDraggables());

        // A thing arrives with its pivot at the spawn point. This lifts its foot to there.
        float pivotAboveFoot = MathF.Abs(item.Transform.Y - item.supportCollider.Bounds.Min.Y);
        item.Transform.Y += pivotAboveFoot + HEIGHT_ABOVE_SHELF;
        shelf.HoldMe(item.GameObject);
    }

    private PlacementCollider? FindShelf()
    {
        GameObject? found = holderColliderReference?.GameObject;
        PlacementCollider? shelf = found is null ? holderCollider : found.GetComponent<PlacementCollider>();
        return shelf.OrNone();
    }
}
