using Content.Pirates;
using Content.Water;

namespace Content;

/// <summary>The bay where the flying pirate ship lies, and its toothless crocodile.</summary>
public sealed class PirateBay : Place
{
    public const float SHIP = 1370;
    public const float WATERLINE = 640;
    public const float DECK = WATERLINE - FlyingShips.DECK;
    public const float SANDBANK = 2420; // from there to the right end one stands on sand

    public static readonly PlaceDefinition Definition = new PirateBay().Define();

    private const float WAY = 2100; // pixels that the ship sails

    public override float Width => 2900;

    public override float Start => 700;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Bay.Day, Sounds.Bay.Night);

    public override Rect[] FurtherViews => [FlyingShips.ViewBelow(this)];

    /// <summary>One comes and leaves by boat, or touches the island on the horizon.</summary>
    public override Doorway[] Doorways => [];

    protected override void Paint(Backdrop scenery) => scenery.AddHeavens(sunX: 560, sunY: 90);

    protected override void Furnish(Stage room)
    {
        (Piece sea, Piece wayOff) = room.AddBaySea(WAY);
        FlyingShip ship = room.AddFlyingShip(sea, WAY, wayOff, SHIP, WATERLINE);
        room.AddCloudBank(ship.Aloft);
        Piece crocodile = room.AddPlank(SHIP - 712, DECK + 6, WATERLINE);
        (Piece boatArrow, Holder bench) = room.AddLoweredBoat(SkullIsland.Definition, SkullIsland.LANDING, SHIP + 180, DECK + 2, WATERLINE);
        room.Thing("Arrival", SHIP - 420, DECK - 140).Add<RoomSpawnPoint>().originalRoom = SkullIsland.Definition;
        ship.Aloft.Hides(boatArrow);
        bench.Person(BayCrew.Rower, -65).Holds(Toy.Loose(Pictures.Harbour.Oar, Stuff.Wood).Named("Oar").FallsOver());

        room.AddCrew(ship);

        int aboard = room.Transform.ChildCount; // all else stands or floats in the sea
        Surface water = room.AddOpenWater(-200, SANDBANK, WATERLINE + 40);
        room.AddTickledCrocodile(2330, 700);
        room.AddSandbank();
        water.AddWhatFloats();
        ship.LeavesBelow([crocodile.Transform, room.Ground.Floor.Parent!, .. room.Transform.Children.Skip(aboard)]);
    }
}
