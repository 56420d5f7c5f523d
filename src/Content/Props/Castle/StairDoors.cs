using static Content.Pictures.Ballroom;

namespace Content.Castle;

/// <summary>Round doors of the castle, which stand open to its fair.</summary>
public static class StairDoors
{
    // Pixels: as high as it is drawn; from its sill.
    private const float STAIRS = 176;
    private const float ARROW = 276;

    /// <param name="steps">How high the stairs are on which it stands.</param>
    public static Doorway To(PlaceDefinition fair, float x, float y, float steps = STAIRS) =>
        new(fair, x, y, door => door.Layers(StairDoor)) { Raised = steps - STAIRS, ArrowHeight = steps + ARROW, View = StairView };
}
