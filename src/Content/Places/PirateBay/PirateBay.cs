using Content.Pirates;
using Content.Water;

namespace Content;

/// <summary>
/// The bay of the flying pirate ship. A plank leads from its stern to a toothless crocodile, a boat to the skull island, and at the right
/// end there is a sandbank.
/// </summary>
public sealed class PirateBay : Place
{
    public const float SHIP_X = 1370; // the middle of the ship
    public const float WATERLINE_Y = 640;

    /// <summary>The middle of the view for people who come from the skull island. It shows the ship's deck.</summary>
    public const float ARRIVAL_VIEW_X = SHIP_X - 300;

    public const float DECK_Y = WATERLINE_Y - FlyingShips.DECK_HEIGHT; // the y on which people stand

    public static readonly PlaceDefinition Definition = new PirateBay().Define();

    /// <summary>How far the ship flies to the left, in pixels.</summary>
    public const float VOYAGE = 2100;

    private const float SANDBANK_LEFT = 2420; // from here to the right end there is sand
    private const float FLOATING_Y = WATERLINE_Y + 40; // the waterline of what floats before the ship, nearer to the viewer

    public override float Width => 2900;

    public override float FirstViewX => 700; // the middle of the first view

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.PirateBay.Day, Sounds.PirateBay.Night);

    public override Rect[] FurtherViews => [FlyingShips.ViewBelow(this)];

    /// <summary>None: people come and leave by boat, or by a touch on the island on the horizon.</summary>
    public override Doorway[] Doorways => [];

    protected override void Paint(Backdrop scenery) => scenery.AddSky(sunX: 560, sunY: 90);

    protected override void Furnish(Stage room)
    {
        (Piece sea, Piece islandArrow) = room.AddBaySea();
        FlyingShip ship = room.AddFlyingShip(sea, VOYAGE, wayOff: islandArrow, SHIP_X, WATERLINE_Y);
        room.AddCloudBank(ship.Aloft);
        Piece crocodile = room.AddPlank(SHIP_X - 712, DECK_Y + 6, WATERLINE_Y); // at the stern
        AddBoatToIsland(room, ship);
        room.FurnishShip(ship);

        List<Transform> inTheSea = AddThingsInTheSea(room);
        ship.LeavesBelow([crocodile.Transform, room.Ground.Root, .. inTheSea]);
    }

    /// <summary>Adds the boat that goes to the skull island, and the point on the deck where people from there arrive.</summary>
    private static void AddBoatToIsland(Stage room, FlyingShip ship)
    {
        (Piece arrow, Holder bench) =
            room.AddLoweredBoat(SkullIsland.Definition, SkullIsland.LANDING_X, SHIP_X + 180, deck: DECK_Y + 2, WATERLINE_Y);
        RoomSpawnPoint arrival = room.AddGroup("Arrival", SHIP_X - 420, DECK_Y - 140).Add<RoomSpawnPoint>();
        arrival.originalRoom = SkullIsland.Definition;
        ship.Aloft.Hides(arrow); // nobody leaves by boat while the ship flies
        bench.AddPerson(BayCrew.Rower, -65).Holds(Toy.FromPicture(Pictures.Harbour.Oar, Stuff.Wood).Named("Oar").FallsOver());
    }

    /// <summary>
    /// Adds what stands or floats in the sea, and so stays below when the ship lifts off. If such a thing were added elsewhere, it would
    /// hang in the air then.
    /// </summary>
    /// <returns>All that this has added to the room.</returns>
    private static List<Transform> AddThingsInTheSea(Stage room)
    {
        int present = room.Transform.ChildCount;
        float floorLeft = -Board.Pixels(Ground.EXTRA_WIDTH);
        Surface water = room.AddOpenWater(floorLeft, SANDBANK_LEFT, FLOATING_Y);
        room.AddTickledCrocodile(2330, 700);
        room.AddSandbank();
        water.AddFloatingToys();
        return [.. room.Transform.Children.Skip(present)];
    }
}
