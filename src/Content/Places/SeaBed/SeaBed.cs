using Content.Water;
using Content.Ways;
using static Content.Pictures.Hub;

namespace Content;

/// <summary>
/// The bottom of the sea below the pirate ship, where everybody has a fish's tail. From left to right there are a diving bell, the
/// mermaids' home, a wreck and a garden.
/// </summary>
public sealed class SeaBed : Place
{
    public static readonly PlaceDefinition Definition = new SeaBed().Define();

    public const float BELL_X = 186;
    public const float WRECK_X = 1950;

    /// <summary>The x of the bubble that leads to the family's home. People who come by another bubble arrive beside this one.</summary>
    public const float BUBBLE_X = 1385;

    private const float ARRIVAL_DISTANCE = 220; // from the bubble, so that nobody arrives before the button of the booth beside it
    private const float TURTLE_X = 2800;
    private const float TURTLE_Y = 740;

    public override float Width => 4500;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.SeaBed.Day, Sounds.SeaBed.Night);

    /// <summary>None: people come and leave by a diving bell and by a bubble.</summary>
    public override Doorway[] Doorways => [];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddUnderwaterView();
        scenery.AddShipAbove(620, BELL_X);

        // The way home ends in the living room. The bubbles that lead here are in the street and in the hub.
        Piece bubble = scenery.AddBubbleDoor(App.HOME_GAME_ID, DoorHome, BUBBLE_X, 150);
        bubble.AddArrival(Street.Definition, ARRIVAL_DISTANCE, 0);
        bubble.AddArrival(Hub.Definition, ARRIVAL_DISTANCE, 0);
        scenery.AddShoal();
        scenery.AddHideAndSeek(TURTLE_X, TURTLE_Y);
    }

    protected override void Furnish(Stage room)
    {
        room.AddLandedBell(Definition, ShipDeck.Definition, ShipDeck.BELL_X, BELL_X, 606);
        room.AddMermaidsHome(); // up to x = 1430
        room.AddWreck(WRECK_X, 610);
        room.AddGarden(); // from x = 2420 on
        room.AddTurtle(TURTLE_X, TURTLE_Y);
        room.AddSeaToys();
        room.AddSeaBedGifts();
    }
}
