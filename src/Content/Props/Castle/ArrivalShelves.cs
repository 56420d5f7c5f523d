namespace Content.Castle;

/// <summary>A shelf beside a door, on which the things land that a child carries in from the next place.</summary>
public static class ArrivalShelves
{
    /// <summary>
    /// The <see cref="Doorway.ArrivalMark"/> for the door beside the shelf. What comes through the door must appear just above the shelf.
    /// </summary>
    public const string ARRIVAL = "Arrivals for the shelf";

    private const string SHELF = "Arrival shelf"; // the name by which the shelf is found at each visit
    private const float TALLEST_THING = 1.4f; // units: people and horses are taller, and land on the floor

    // Lets the shelf catch what comes through the door. Nothing else reads this field: the game finds it by its type, and runs it at each
    // visit of a place that has the door.
    private static readonly Fitting _catching = Fitting.AtEachVisit<CorvelleThreeSpawnPointCollider>(ARRIVAL, (catching, props) =>
    {
        catching.roomSpawnPoint = props.Find<RoomSpawnPoint>(ARRIVAL);
        catching.holderColliderReference = FindableObjects.ReferenceTo(SHELF);
        props.Find<PlacementCollider>(SHELF).canHoldCollider += CanLieOnShelf;
    });

    /// <summary>Adds the shelf to the wall. The position is the middle of its picture.</summary>
    public static Surface AddArrivalShelf(this Stage room, float x, float y)
    {
        Surface shelf = room.AddGroup(SHELF, x, y).Layers(Pictures.Stable.ArrivalShelf).AddShelf(left: -118, right: 118, y: -8);
        shelf.FindableAs(SHELF);
        return shelf;
    }

    /// <summary>Returns whether a thing is small enough for the shelf.</summary>
    /// <param name="foot">The collider of the thing that would touch the shelf.</param>
    private static bool CanLieOnShelf(Collider2D foot)
    {
        Draggable? thing = foot.GetComponent<Draggable>();
        return thing is null || thing.draggableCollider.Bounds.Size.Y < TALLEST_THING;
    }
}
