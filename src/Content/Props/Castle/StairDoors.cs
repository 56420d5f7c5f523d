using static Content.Pictures.Ballroom;

namespace Content.Castle;

/// <summary>Round doors of the castle, at the top of a few steps. They lead to the fair, and always stand open.</summary>
public static class StairDoors
{
    private const float STAIRS_HEIGHT = 176; // pixels, in the picture of the door
    private const float ARROW_HEIGHT = 276; // pixels from the sill of the door up to its arrow

    /// <summary>Makes a door. The position is the middle of the stairs at the ground.</summary>
    /// <param name="stairsHeight">
    /// How much of the stairs is seen, in pixels. If this is less than in the picture, the lower steps are below the ground.
    /// </param>
    public static Doorway To(PlaceDefinition fair, float x, float y, float stairsHeight = STAIRS_HEIGHT) =>
        new(fair, x, y, door => door.Layers(StairDoor))
        {
            LookHeight = stairsHeight - STAIRS_HEIGHT,
            ArrowHeight = stairsHeight + ARROW_HEIGHT,
            View = StairView,
        };
}
