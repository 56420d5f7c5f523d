using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>A brick wall to spray on. Each can brings out its picture, and a finger rubs it off.</summary>
public static class GraffitiWalls
{
    private const string WALL = "wall";
    private const string BEGUN = "Begun graffiti";
    private const float WIDTH = 330;
    private const float HEIGHT = 146;
    private const float STAMP = 48;
    private const int ROCKET = 0;

    // Up and down, and it still lacks the right half.
    private static readonly Fitting _begun = Fitting.Of<GraffitiSketch>(BEGUN, (sketch, props) =>
    {
        sketch.wall = props.Find<GraffitiWall>(BEGUN);
        sketch.picture = ROCKET;
        sketch.way =
        [
            new(0.24f, 0.14f), new(0.26f, 0.84f), new(0.66f, 0.92f), new(0.64f, 0.1f), new(1.08f, 0.06f), new(1.06f, 0.96f),
            new(1.5f, 0.92f), new(1.52f, 0.12f),
        ];
    });

    /// <param name="isBegun">Somebody has sprayed half of a picture on it.</param>
    public static void AddGraffitiWall(this Stage room, float x, float y, bool isBegun = false)
    {
        Piece bricks = room.Stand("Graffiti wall", x, y, shadow: 210).Layers(Pictures.Studio.GraffitiWall);
        bricks.Knocks(Sounds.Tap.Wood);
        bricks.Lure(WALL, 0, -206, WIDTH, HEIGHT);

        // Its pivot is the lower left corner.
        Piece paint = bricks.Thing("Paint", -WIDTH / 2, -206 + HEIGHT / 2).Lit();
        Holder.AddZone<Zone>(paint, Board.Box(WIDTH / 2, -HEIGHT / 2, WIDTH, HEIGHT));
        paint.TouchArea(WIDTH / 2, -HEIGHT / 2, WIDTH, HEIGHT).KeepsTheFinger();
        GraffitiWall wall = paint.Add<GraffitiWall>();
        wall.graffityTextures = SprayCans.Pictures(GraffitiRocket, GraffitiDinosaur, GraffitiOctopus);
        wall.brushTexture = StampSpray.Value.Texture;
        wall.eraserTexture = StampEraser.Value.Texture;
        wall.draggableName = SprayCans.NameFor(WALL);
        if (isBegun) paint.Marked(BEGUN);

        bricks.Shelf(-204, 204, -328);
        Surface ledge = bricks.Shelf(-190, 190, -34);
        ledge.Take(NewCan("rocket", SprayCanRocket, 0x9b83e0, ROCKET), -140);
        ledge.Take(NewCan("dinosaur", SprayCanDinosaur, 0x7cc36a, 1), -60);
        ledge.Take(NewCan("octopus", SprayCanOctopus, 0xf58fb0, 2), 20);
    }

    // The wall paints up and to the right of a can, by a whole stamp.
    private static Toy NewCan(string label, Picture look, int mist, int picture) =>
        SprayCans.Make(WALL, label, look, Color.Hex(mist), picture, new Vector2(STAMP / 2, -STAMP / 2));
}
