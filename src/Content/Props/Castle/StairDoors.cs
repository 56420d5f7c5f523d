using static Content.Pictures.Ballroom;

namespace Content.Castle;

/// <summary>A round door of the castle, which stands open to its fair.</summary>
public static class StairDoors
{
    private const float STAIRS = 176; // pixels, up to its threshold

    /// <param name="steps">How high the stairs are on which it stands.</param>
    public static void AddStairDoor(this Piece door, float steps = STAIRS) =>
        door.Thing("Open door", 0, STAIRS - steps).Layers(StairDoor);

    /// <summary>The fair that is seen through it.</summary>
    public static void AddStairView(this Backdrop scenery, float x, float y, float steps = STAIRS) =>
        scenery.WindowView(StairView, x, y + STAIRS - steps);
}
