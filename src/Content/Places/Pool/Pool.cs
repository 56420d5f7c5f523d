using Content.Lights;
using Content.Toys;
using Content.Ways;
using static Content.Pictures.Bathroom;
using static Content.Pictures.Pool;

namespace Content;

/// <summary>
/// The swimming pool beside the beach. From left to right there are the changing rooms, the pool, and round a corner the aquarium.
/// </summary>
public sealed class Pool : Place
{
    public static readonly PlaceDefinition Definition = new Pool().Define();

    /// <summary>The x at which the wall of the swimming hall ends.</summary>
    public const float CORNER_X = 2560;

    /// <summary>The x at which the wall of the aquarium begins.</summary>
    public const float AQUARIUM_X = CORNER_X + Corners.GAP;

    private const float TILE_WIDTH = 512; // of each picture of a wall or a floor
    private const int AQUARIUM_TILES = 6;

    public override float Width => AQUARIUM_X + AQUARIUM_TILES * TILE_WIDTH;

    public override (float Left, float Right)? Corner => Corners.HiddenAt(CORNER_X);

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.HomeDay, Sounds.Ambience.HomeNight);

    public override Doorway[] Doorways =>
    [
        new(Harbour.Definition, 116, 556, door => door.Layers(BeachDoorClosed, BeachDoorFrame))
        { ArrowHeight = 334, View = BeachDoorView },
    ];

    protected override void Paint(Backdrop scenery)
    {
        AddTiles(scenery, 0, CORNER_X, HallWall, HallFloor);

        // Between the two walls there is a gap, which is seen only while the view turns round the corner. It shows a piece of either wall,
        // the hall's in front of the aquarium's.
        AddTiles(scenery, CORNER_X, Width, AquariumWall, AquariumFloor);
        AddTiles(scenery, AQUARIUM_X - TILE_WIDTH, AQUARIUM_X, HallWall, HallFloor);
        scenery.Put(CornerPillar, CORNER_X, Board.FLOOR_Y + 4);
        scenery.Put(CornerPillar, AQUARIUM_X, Board.FLOOR_Y + 4);
        scenery.AddCorner(CORNER_X);
        AddSeaWindow(scenery);
        scenery.Put(Sign, 1010, 130);
    }

    protected override void Furnish(Stage room)
    {
        float[] lampXs = [720, 1300, 2240, AQUARIUM_X + 1290, AQUARIUM_X + 2340];
        room.AddCeilingLamps(lampXs, switchX: 236, switchY: 290, looks: (LampOff, LampOn));
        room.AddChangingRooms(); // up to x = 1430
        room.AddBathing(); // from x = 1440 on
        room.AddAquarium();
        room.AddToy(CuddlyToys.SpoutingWhale, 526, 744, height: 116).BecomesDailyGift(SeaGifts.Whale)
            .Tapped.Puffs(Puff.Drops, 0, -110);
    }

    /// <summary>Adds a window onto the sea. At a touch, a dolphin leaps past it.</summary>
    private static void AddSeaWindow(Backdrop scenery)
    {
        const float LEAP_SECONDS = 0.9f;

        Piece window = scenery.AddWindowView(WindowSea, 396, 136).Layers(WindowSeaFrame).TouchArea(0, 0, width: 394, height: 154);
        Piece dolphin = window.Put(Icons.Dolphin, -4, 50).ScaledToHeight(50).IgnoredByFingers();
        window.Pressed().Sounds(Sounds.Tap.Glass).Sounds(Sounds.Water.Splash).ShowsBriefly(dolphin, LEAP_SECONDS)
            .Hops(dolphin, height: 70, seconds: LEAP_SECONDS).Spins(dolphin, seconds: LEAP_SECONDS).Puffs(Puff.Drops, 0, 30);
    }

    /// <summary>Repeats wall and floor from one x to another.</summary>
    private static void AddTiles(Piece scenery, float from, float to, params ReadOnlySpan<Picture> tiles)
    {
        foreach (Picture tile in tiles)
        {
            for (float x = from; x < to; x += TILE_WIDTH) scenery.Put(tile, x, Board.FLOOR_Y);
        }
    }
}
