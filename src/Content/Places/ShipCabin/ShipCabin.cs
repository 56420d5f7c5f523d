using Content.Pirates;
using Content.Puzzles;
using static Content.Pictures.ShipCabin;

namespace Content;

/// <summary>
/// The cabin below the pirate ship's deck. From left to right there are the crew's beds, the captain's desk, and the treasures.
/// </summary>
/// <remarks>Positions are pixels from the upper left corner of the cabin.</remarks>
public sealed class ShipCabin : Place
{
    public static readonly PlaceDefinition Definition = new ShipCabin().Define();

    private const float GHOST_WALL_X = 4100; // from here on, light from the ghosts' room next door shines between the planks
    private const float PORTHOLE_X = 3046; // above the pirate's chest
    private const float PORTHOLE_Y = 230;
    private const float HIDDEN_TREASURE_X = 2646; // and of the picture lock above it, which opens it

    public override string Name => "ShipInterior"; // saves know the place by this name

    public override float Width => 4500;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Cabin.Day, Sounds.Cabin.Night);

    public override Doorway[] Doorways =>
    [
        new(ShipDeck.Definition, 120, 552, ladder => ladder.Layers(WayUp))
        {
            ArrowTurn = -90,
            ArrowHeight = 218,
            ArrivesAside = 180,
        },
        new(GhostRoom.Definition, 4296, 552, door => door.Layers(GhostDoorView, GhostDoorClosed, GhostDoorFrame))
        {
            ArrowHeight = 440,
        },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Floor);
        scenery.Put(WallGhosts, GHOST_WALL_X, Board.FLOOR_Y);
        float[] ribXs = [262, 744, 1236, 2110, 2836, 3250, 3640, GHOST_WALL_X - 10]; // the last hides where the walls meet
        scenery.PutAlong(Rib, ribXs, Board.FLOOR_Y);
        scenery.AddSternWindow();
        scenery.AddWindowView(Pictures.ShipGalley.Porthole, PORTHOLE_X, PORTHOLE_Y);
        scenery.AddPictureLock(HIDDEN_TREASURE_X, 280);
    }

    protected override void Furnish(Stage room)
    {
        room.AddQuarters();
        room.AddCaptainsDesk();
        room.AddTreasureMap();
        room.AddPorthole(PORTHOLE_X, PORTHOLE_Y);

        room.AddTreasureCabinet(2316, 604, ShipCabinTreasures.FillCabinet);
        Holder hiddenChest = room.AddHiddenTreasure(HIDDEN_TREASURE_X);
        ShipCabinTreasures.FillHiddenChest(hiddenChest);
        room.AddPirateChest(PORTHOLE_X, 648);
        room.AddFishBarrel(3444, 628);
        room.AddTreasures();
        room.AddCabinToys();
    }
}
