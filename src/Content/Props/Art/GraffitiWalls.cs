using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>
/// A brick wall to spray on, with three spray cans on its ledge. Each can brings out a picture of its own, and a finger rubs the paint off.
/// </summary>
public static class GraffitiWalls
{
    private const string WALL = "wall"; // a part of the names of this wall's cans, by which they and the wall know each other
    private const string BEGUN = "Begun graffiti"; // the name by which the sketch finds the wall that it is sprayed on

    // The area that takes paint, in pixels.
    private const float PAINT_WIDTH = 330;
    private const float PAINT_HEIGHT = 146;
    private const float PAINT_MIDDLE_Y = -206; // from the foot of the wall

    private const float STAMP_SIZE = 48; // pixels of the square that a can paints at once: the size of the picture StampSpray
    private const float FIRST_CAN_X = -140; // pixels from the middle of the wall
    private const float CAN_SPACING = 80; // pixels

    private static readonly SprayCan _rocket = new("rocket", SprayCanRocket, Mist: 0x9b83e0, GraffitiRocket);

    /// <summary>The cans from left to right. The wall and its cans know each graffiti by its index in this list.</summary>
    private static readonly SprayCan[] _cans =
    [
        _rocket,
        new("dinosaur", SprayCanDinosaur, Mist: 0x7cc36a, GraffitiDinosaur),
        new("octopus", SprayCanOctopus, Mist: 0xf58fb0, GraffitiOctopus),
    ];

    // Sprays the left half of the rocket at the start of each visit. The game finds this field by its type.
    private static readonly Fitting _begun = Fitting.AtEachVisit<GraffitiSketch>(BEGUN, (sketch, props) =>
    {
        sketch.wall = props.Find<GraffitiWall>(BEGUN);
        sketch.picture = Array.IndexOf(_cans, _rocket);

        // The can goes up and down four times, and further to the right each time, until the middle of the paint. The points are in units
        // from the lower left corner of the paint.
        sketch.canPath =
        [
            new(0.24f, 0.14f), new(0.26f, 0.84f),
            new(0.66f, 0.92f), new(0.64f, 0.1f),
            new(1.08f, 0.06f), new(1.06f, 0.96f),
            new(1.5f, 0.92f), new(1.52f, 0.12f),
        ];
    });

    /// <summary>Adds the wall with its foot at this position, and its three cans.</summary>
    /// <param name="isBegun">Whether somebody has sprayed half of a picture on the wall, for the child to finish.</param>
    public static void AddGraffitiWall(this Stage room, float x, float y, bool isBegun = false)
    {
        Piece bricks = room.AddFurniture("Graffiti wall", x, y, shadowRadius: 210).Layers(Pictures.Studio.GraffitiWall);
        bricks.WobblesWhenTapped(Sounds.Tap.Wood);
        bricks.AddLure(WALL, 0, PAINT_MIDDLE_Y, PAINT_WIDTH, PAINT_HEIGHT); // cans hiss and spray over this area
        Piece paint = bricks.AddPaint();
        if (isBegun) paint.FindableAs(BEGUN);

        bricks.AddShelf(left: -204, right: 204, y: -328); // the top of the wall
        Surface ledge = bricks.AddShelf(left: -190, right: 190, y: -34);
        for (int i = 0; i < _cans.Length; i++) ledge.AddToy(NewCan(_cans[i], graffitiIndex: i), FIRST_CAN_X + i * CAN_SPACING);
    }

    /// <summary>Adds the area that takes paint.</summary>
    private static Piece AddPaint(this Piece bricks)
    {
        // GraffitiWall needs a pivot in the lower left corner of the paint.
        Piece paint = bricks.AddGroup("Paint", -PAINT_WIDTH / 2, PAINT_MIDDLE_Y + PAINT_HEIGHT / 2).LitByLamps();
        const float MIDDLE_X = PAINT_WIDTH / 2;
        const float MIDDLE_Y = -PAINT_HEIGHT / 2;
        Holder.AddZone<Zone>(paint, Board.Box(MIDDLE_X, MIDDLE_Y, PAINT_WIDTH, PAINT_HEIGHT));
        paint.TouchArea(MIDDLE_X, MIDDLE_Y, PAINT_WIDTH, PAINT_HEIGHT).KeepsRoomFromSliding();
        GraffitiWall wall = paint.Add<GraffitiWall>();
        wall.graffityTextures = SprayCans.Textures([.. _cans.Select(can => can.Graffiti)]);
        wall.brushTexture = StampSpray.Value.Texture;
        wall.eraserTexture = StampEraser.Value.Texture;
        wall.draggableName = SprayCans.NameFor(WALL);
        return paint;
    }

    private static Toy NewCan(SprayCan can, int graffitiIndex)
    {
        // GraffitiWall paints a square whose lower left corner is at the can's pivot. So the nozzle is in the middle of this square.
        var nozzle = new Vector2(STAMP_SIZE / 2, -STAMP_SIZE / 2);
        return SprayCans.New(WALL, can.Label, can.Look, Color.Hex(can.Mist), graffitiIndex, nozzle);
    }

    /// <summary>One of the cans.</summary>
    /// <param name="Label">The name of the graffiti, which is a part of the can's name.</param>
    /// <param name="Mist">The colour of the mist from the nozzle, as 0xRRGGBB.</param>
    /// <param name="Graffiti">The picture that the can brings out on the wall.</param>
    private record SprayCan(string Label, Picture Look, int Mist, Picture Graffiti);
}
