using Content.Water;
using Content.Ways;
using static Content.Pictures.Hub;

namespace Content;

/// <summary>The bottom of the sea below the pirate ship, where everybody has a fish's tail.</summary>
public sealed class SeaBed : Place
{
    public static readonly PlaceDefinition Definition = new SeaBed().Define();

    public const float BELL = 186;

    /// <summary>Beside the mermaids' home a bubble leads to the family's. Whoever comes by one from the street falls out of it.</summary>
    public const float BUBBLE = 1385;

    private const float BESIDE_BOOTH = 220; // or they would stand before its button
    private const float TURTLE_X = 2800;
    private const float TURTLE_Y = 740;

    public override float Width => 4500;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.SeaBed.Day, Sounds.SeaBed.Night);

    /// <summary>A diving bell comes from the ship.</summary>
    public override Doorway[] Doorways => [];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddOpenWater();
        scenery.AddShipAbove(620, BELL);
        Piece bubble = scenery.AddBubbleDoor(App.GAME_ID, DoorHome, BUBBLE, 150);
        foreach (PlaceDefinition from in new PlaceDefinition[] { Street.Definition, Hub.Definition }) bubble.AddArrival(from, BESIDE_BOOTH, 0);
        scenery.AddShoal();
        scenery.AddHideAndSeek(TURTLE_X, TURTLE_Y);
    }

    protected override void Furnish(Stage room)
    {
        room.AddLandedBell(Definition, ShipDeck.Definition, ShipDeck.BELL, BELL, 606);
        room.AddMermaidsHome(); // up to 1430
        room.AddWreck(1950, 610);
        room.AddGarden(); // from 2420 on
        room.AddTurtle(TURTLE_X, TURTLE_Y);
        room.AddSeaToys();
        room.AddSeaBedGifts();
    }
}
