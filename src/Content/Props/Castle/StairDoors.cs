using static Content.Pictures.Ballroom;

namespace Content.Castle;

/// <summary>Round doors of the castle at the top of a few steps. They stand open to the fair.</summary>
public static class StairDoors
{
    private const float STAIRS_HEIGHT = 176; // pixels, in the picture of the door
    private const float ARROW_HEIGHT = 276; // pixels from the sill of the door up to its arrow

    /// <param name="steps">How high the stairs of this door are, in pixels.</param>
    public static Doorway To(PlaceDefinition fair, float x, float y, float steps = STAIRS_HEIGHT) =>
        new(fair, x, y, door => door.Layers(StairDoor))
        {
            LookHeight = steps - STAIRS_HEIGHT,
            ArrowHeight = steps + ARROW_HEIGHT,
            View = StairView,
        };
}
