using Content.Castle;
using static Content.Pictures.Stable;

namespace Content;

/// <summary>
/// The castle's stable, with horses to wash, to ride and to paint, and to the right of it the castle's garden, with roses and a maze.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the place.</remarks>
public sealed class Stable : Place
{
    /// <summary>The x at which the stable ends and the garden begins.</summary>
    public const float GARDEN_LEFT_X = 2230;

    public static readonly PlaceDefinition Definition = new Stable().Define();

    private const float DOOR_X = 470;
    private const float DOOR_Y = 560;

    // The shelf on which things arrive that come from the fair. They appear a little above it, and fall onto it.
    private const float SHELF_X = 150;
    private const float SHELF_Y = 330;
    private const float DROP_HEIGHT = 80;

    public override float Width => 4095;

    public override bool IsOutdoors => true;

    public override (float Left, float Right)? Sheltered => (0, GARDEN_LEFT_X);

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Grass;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.GardenDay, Sounds.Ambience.GardenNight);

    public override Doorway[] Doorways =>
    [
        new(Fairground.Definition, DOOR_X, DOOR_Y)
        {
            ArrowHeight = 388,
            View = DoorView,
            LetsPeopleStay = true,
            Arrival = (SHELF_X - DOOR_X, SHELF_Y - DROP_HEIGHT - DOOR_Y), // from the door
            ArrivalMark = ArrivalShelves.ARRIVAL,
        },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddHorizon(sunX: 3330, sunY: 84);
        scenery.Put(Pictures.Fairground.CastleFar, 2640, 450);
        scenery.AddFullWidthStrips(Hedge, Lawn).AddSnowOnGround();
        scenery.AddPuddle(2700, 712, isLarge: false);

        // The group is at the right end of the stable, where the end wall is. So every x in it is negative.
        Piece stable = scenery.AddGroup("Stable", GARDEN_LEFT_X, Board.FLOOR_Y).IgnoredByLamps().InIndoorLight();
        stable.AddTileStrip(StableWall, 0, GARDEN_LEFT_X, left: -GARDEN_LEFT_X)
            .AddTileStrip(StableFloor, 0, GARDEN_LEFT_X, left: -GARDEN_LEFT_X);
        stable.TouchArea(-GARDEN_LEFT_X / 2, -Board.FLOOR_Y / 2, width: GARDEN_LEFT_X, height: Board.FLOOR_Y);
        stable.Tapped().Sounds(Sounds.Tap.Wood);

        // The end wall, with the threshold of its open gate.
        scenery.AddGroup("Way out", GARDEN_LEFT_X, Board.FLOOR_Y).Layers(Threshold, StableEnd).IgnoredByLamps();
        scenery.AddStableDoor(DOOR_X, DOOR_Y);
    }

    protected override void Furnish(Stage room)
    {
        room.AddGroundPatch("Stable floor", GARDEN_LEFT_X / 2, 658, width: GARDEN_LEFT_X, height: 220, Grounds.Wood);
        room.AddArrivalShelf(SHELF_X, SHELF_Y);
        room.AddHorses();
        room.AddTack();
        room.AddCastleGarden();
        room.AddStableToys();
    }
}
