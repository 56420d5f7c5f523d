using Content.Castle;
using Content.Lights;
using Content.Toys;
using static Content.Pictures.Fairground;

namespace Content;

/// <summary>The fair in the castle's yard, from the playground's gate past carousel and big wheel to the castle itself.</summary>
public sealed class Fairground : Place
{
    public static readonly PlaceDefinition Definition = new Fairground().Define();

    private const float GATE_X = 190;
    private const float CASTLE_X = 3830;
    private const float CASTLE_DOOR_DISTANCE = 96; // from the castle's middle to either door
    private const float STABLE_X = 4310;

    public override float Width => 4500;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Fair.Day, Sounds.Fair.Night);

    public override Doorway[] Doorways =>
    [
        new(Playground.Definition, GATE_X, 560, AddGate) { ArrowHeight = 328, View = GateView },
        new(Ballroom.Definition, CASTLE_X - CASTLE_DOOR_DISTANCE, 566, door => door.Layers(KeepDoorRoseClosed)) { ArrowHeight = 256 },
        new(CastleKitchen.Definition, CASTLE_X + CASTLE_DOOR_DISTANCE, 566, door => door.Layers(KeepDoorBlueClosed)) { ArrowHeight = 256 },
        new(Stable.Definition, STABLE_X, 566, AddStableDoor) { ArrowHeight = 388 },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddSky(sunX: 470, sunY: 80);
        scenery.AddFullWidthStrips(Pictures.Sky.HillsFar).AddSnowStrip(Pictures.Sky.HillsFarSnow);
        scenery.Put(CastleFar, 1430, 430);
        scenery.AddFullWidthStrips(YardWall, Cobbles).AddSnowOnGround();
        float[] buntingXs = [380, 1270, 1520, 2240, 3000];
        foreach (float x in buntingXs) scenery.AddOrnament(Bunting, x, 356).Pressed().Swings(degrees: 4).Sounds(Sounds.Animal.Wings);
        scenery.AddKeep(Ballroom.Definition, CASTLE_X, 566);
        scenery.AddFireworks(3596, 600);
        scenery.AddPuddle(700, 716).AddPuddle(1900, 726, isLarge: false).AddPuddle(2960, 720).AddPuddle(4090, 724);
        scenery.AddSnowman(346, 690);
    }

    protected override void Furnish(Stage room)
    {
        room.AddStreetLamps([1330, 2222, 3066], 576);

        room.AddTicketBooth(500, 600).AddPerson(FairPeople.TicketSeller);

        Holder[] seats = room.AddCarousel(962, 640, button: (1318, 690)); // from the left
        seats[0].AddPerson(FairPeople.CarouselRider);
        seats[2].AddToy(Icons.Monkey, Stuff.Plush, height: 84).BehavesLikeDoll();

        room.AddCandyStall(1536, 610).AddPerson(FairPeople.CandySeller);
        room.AddBalloonPost(1740, 720);

        Holder[] gondolas = room.AddFerrisWheel(1980, 652, button: (2214, 704)); // clockwise from the top
        gondolas[4].AddPerson(FairPeople.Baby);
        gondolas[1].AddToy(CuddlyToys.TeddyBear);

        room.AddPuppetTheatre(2434, 606).AddPuppets();
        (Surface tower, Holder mat) = room.AddHelterSkelter(2776, 636);
        tower.AddToy(Icons.Giraffe, Stuff.Plush, 28, height: 140).BehavesLikeDoll()
            .SoundsWhenTapped(Sounds.Toy.Squeak).Tapped.Hops(height: 24);
        mat.DropsOldestWhenFull().AddPerson(FairPeople.SlideRider);

        room.AddLuckyWheel(3186, 708);
        room.AddPrizeShelf(3392, 590).AddPrizes();
        room.AddBulbString(CASTLE_X, 132, size: 0.8f);
        room.AddPumpkin(2470, 736);

        room.AddPerson(FairPeople.Visitor, 1190, 736).Holds(FairStalls.FrogBalloon, Side.Right);
        room.AddFairToys();
    }

    private static void AddStableDoor(Piece door) =>
        door.Layers(Pictures.Stable.Door1, Pictures.Stable.DoorFrame).AddSnowOnEdge(left: -96, right: 96, y: -350);

    private static void AddGate(Piece gate)
    {
        gate.Put(Gate);
        gate.AddSnowOnEdge(left: -184, right: -116, y: -346).AddSnowOnEdge(left: 116, right: 184, y: -346);
        gate.Layers(GateDoorLeft, GateDoorRight);
    }
}
