using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>
/// A brick wall to spray on, with three spray cans on its ledge. Each can brings out a picture of its own, and a finger rubs the paint off.
/// </summary>
public static class GraffitiWalls
{
    private const string WALL = "wall"; // what the cans are for: see SprayCans
    private const string BEGUN = "Begun graffiti";

    // The area that takes paint, in pixels.
    private const float PAINT_WIDTH = 330;
    private const float PAINT_HEIGHT = 146;
    private const float PAINT_MIDDLE_Y = -206;

    private const float STAMP_SIZE = 48; // pixels of the square that a can paints at once

    // The indices of the pictures.
    private const int ROCKET = 0;
    private const int DINOSAUR = 1;
    private const int OCTOPUS = 2;

    // The left half of a rocket, sprayed up and down at the start of each visit.
    private static readonly Fitting _begun = Fitting.AtEachVisit<GraffitiSketch>(BEGUN, (sketch, props) =>
    {
        sketch.wall = props.Find<GraffitiWall>(BEGUN);
        sketch.picture = ROCKET;
        sketch.canPath =
        [
            new(0.24f, 0.14f), new(0.26f, 0.84f), new(0.66f, 0.92f), new(0.64f, 0.1f), new(1.08f, 0.06f), new(1.06f, 0.96f),
            new(1.5f, 0.92f), new(1.52f, 0.12f),
        ];
    });

    /// <param name="isBegun">Whether somebody has sprayed half of a picture on the wall, for the child to finish.</param>
    public static void AddGraffitiWall(this Stage room, float x, float y, bool isBegun = false)
    {
        Piece bricks = room.Stand("Graffiti wall", x, y, shadow: 210).Layers(Pictures.Studio.GraffitiWall);
        bricks.Knocks(Sounds.Tap.Wood);
        bricks.Lure(WALL, 0, PAINT_MIDDLE_Y, PAINT_WIDTH, PAINT_HEIGHT);
        Piece paint = bricks.AddPaint();
        if (isBegun) paint.FindableAs(BEGUN);

        bricks.Shelf(-204, 204, y: -328);
        Surface ledge = bricks.Shelf(-190, 190, y: -34);
        ledge.Take(NewCan("rocket", SprayCanRocket, 0x9b83e0, ROCKET), -140);
        ledge.Take(NewCan("dinosaur", SprayCanDinosaur, 0x7cc36a, DINOSAUR), -60);
        ledge.Take(NewCan("octopus", SprayCanOctopus, 0xf58fb0, OCTOPUS), 20);
    }

    private static Piece AddPaint(this Piece bricks)
    {
        // The component needs a pivot in the lower left corner of the paint.
        Piece paint = bricks.Thing("Paint", -PAINT_WIDTH / 2, PAINT_MIDDLE_Y + PAINT_HEIGHT / 2).Lit();
        Holder.AddZone<Zone>(paint, Board.Box(PAINT_WIDTH / 2, -PAINT_HEIGHT / 2, PAINT_WIDTH, PAINT_HEIGHT));
        paint.TouchArea(PAINT_WIDTH / 2, -PAINT_HEIGHT / 2, PAINT_WIDTH, PAINT_HEIGHT).HoldsRoomStill();
        GraffitiWall wall = paint.Add<GraffitiWall>();
        wall.graffityTextures = SprayCans.Textures(GraffitiRocket, GraffitiDinosaur, GraffitiOctopus);
        wall.brushTexture = StampSpray.Value.Texture;
        wall.eraserTexture = StampEraser.Value.Texture;
        wall.draggableName = SprayCans.NameFor(WALL);
        return paint;
    }

    /// <param name="picture">The index of the picture that the can brings out.</param>
    private static Toy NewCan(string label, Picture look, int mist, int picture)
    {
        // The wall paints to the right of a can's pivot and above it. So the nozzle is there, in the middle of what is painted.
        var nozzle = new Vector2(STAMP_SIZE / 2, -STAMP_SIZE / 2);
        return SprayCans.New(WALL, label, look, Color.Hex(mist), picture, nozzle);
    }
}
