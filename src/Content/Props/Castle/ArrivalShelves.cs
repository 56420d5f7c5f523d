namespace Content.Castle;

/// <summary>A shelf for what a child carries in from next door.</summary>
public static class ArrivalShelves
{
    /// <summary>For the <see cref="Doorway.ArrivalMark"/> of that door, whose arrivals come out just above the shelf.</summary>
    public const string ARRIVAL = "Arrivals for the shelf";

    private const string SHELF = "Arrival shelf";
    private const float HIGHEST = 1.4f; // units: horses and people land before it

    private static readonly Fitting _catching = Fitting.Of<CorvelleThreeSpawnPointCollider>(ARRIVAL, (catching, props) =>
    {
        catching.roomSpawnPoint = props.Find<RoomSpawnPoint>(ARRIVAL);
        catching.holderColliderReference = Fittings.ReferenceTo(SHELF);
        props.Find<PlacementCollider>(SHELF).canHoldCollider +=
            foot => foot.GetComponent<Draggable>() is not { } thing || thing.draggableCollider.Bounds.Size.Y < HIGHEST;
    });

    public static Surface AddArrivalShelf(this Stage room, float x, float y)
    {
        Surface shelf = room.Thing(SHELF, x, y).Layers(Pictures.Stable.ArrivalShelf).Shelf(-118, 118, -8);
        shelf.Marked(SHELF);
        return shelf;
    }
}
