using Content.Water;
using static Content.Pictures.SeaBed;
using static Content.Pictures.ShipDeck;

namespace Content;

/// <summary>The bottom of the sea below the pirate ship, where everybody has a fish's tail.</summary>
public sealed class SeaBed : Place
{
    public static readonly PlaceDefinition Definition = new SeaBed().Define();

    private const float BELL = 186, TURTLE_X = 2800, TURTLE_Y = 740;

    public override float Width => 4500;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.SeaBed.Day, Sounds.SeaBed.Night);

    public override Doorway[] Doorways =>
        [new(ShipDeck.Definition, BELL, 606, AddBell) { ArrowTurn = -90, ArrowHeight = 196, ArrivesAside = 150 }];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddOpenWater();
        scenery.AddShipAbove(620, BELL);
        scenery.AddShoal();
        scenery.AddHideAndSeek(TURTLE_X, TURTLE_Y);
    }

    protected override void Furnish(Stage room)
    {
        room.AddMermaidsHome(); // up to 1430
        room.AddWreck(1950, 610);
        room.AddGarden();       // from 2420 on
        room.AddTurtle(TURTLE_X, TURTLE_Y);
        room.AddSeaToys();
        room.AddSeaBedGifts();
    }

    private static void AddBell(Piece landing)
    {
        const float STANDS_ON = -22;
        landing.Put(BellLanding);
        landing.Put(DivingBellBack, 0, STANDS_ON);
        landing.Put(DivingBellFront, 0, STANDS_ON);
    }
}
