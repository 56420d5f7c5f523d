using Content.Animals;
using Content.Cooking;
using Content.Games;
using Content.Household;
using Content.Lights;
using Content.Music;
using Content.Puzzles;
using Content.Rides;
using Content.Shops;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Playground;
using static Content.Pictures.Street;

namespace Content;

/// <summary>
/// The playground: slide, swings and kiosk by the gate to the street, a rocket, a stage and a submarine further on, and at the right end
/// the castle's gate, which leads to the fair.
/// </summary>
/// <remarks>
/// Some props stand partly in the scenery, which is built anew at each visit, and partly among the saved things. The kiosk's house, for
/// example, is scenery, while its counter is saved, because toys lie on it.
/// </remarks>
public sealed class Playground : Place
{
    public static readonly PlaceDefinition Definition = new Playground().Define();

    private const float GATE_X = 272;
    private const float GATE_Y = 554;
    private const float KIOSK_X = 2660;
    private const float KIOSK_Y = 598;
    private const float ROCKET_X = 3850;
    private const float CASTLE_GATE_X = 7950;
    private const float CASTLE_GATE_Y = 584;

    public override float Width => 8160;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Carpet; // rubber sounds as soft

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds =>
        (Sounds.Ambience.PlaygroundDay, Sounds.Ambience.PlaygroundNight);

    public override Doorway[] Doorways =>
    [
        new(Street.Definition, GATE_X, GATE_Y, gate => gate.Layers(PlaygroundGateDoorOpen)),
        new(Fairground.Definition, CASTLE_GATE_X, CASTLE_GATE_Y, WayToTheFair.AddGate)
        {
            ArrowHeight = 334,
            View = Pictures.Doors.CastleGateView,
        },
    ];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.CastleGate, Tips.Tap, Tips.Hand];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddHorizon(sunX: 760, sunY: 90).AddStrayBalloon(1440, 150);
        scenery.AddPlaygroundTrees();
        scenery.AddFullWidthStrips(Fence, RubberFloor).AddSnowOnGround();
        scenery.AddVista(StreetView, StreetViewSnow, GATE_X, GATE_Y); // what is seen through the gate
        scenery.AddGroup("Street by night", GATE_X, GATE_Y).LitAtNight(StreetViewLights);
        scenery.AddPuddle(270, 716).AddPuddle(1420, 690, isLarge: false).AddPuddle(2560, 700).AddPuddle(3450, 724).AddPuddle(5560, 716);
        scenery.AddSnowman(110, 690);
        scenery.AddKiosk(KIOSK_X, KIOSK_Y);
        scenery.AddOuterSpace(ROCKET_X, 590);
        scenery.AddFireworks(5420, 590);
        scenery.AddDistantFair(CASTLE_GATE_X, CASTLE_GATE_Y);
    }

    protected override void Furnish(Stage room)
    {
        room.AddFurniture("Gate", GATE_X, GATE_Y).Layers(PlaygroundGate).WobblesWhenTapped(Sounds.Door.Knock)
            .AddSnowOnEdge(left: -46, right: 46, y: -386);
        room.AddStreetLamps([548, 1156, 1742, 2390, 3624, 4830, 6050, 6700, 7310], 578);

        room.AddDrinkingFountain(470, 640);
        room.AddTunnelWithChild(860, 600);
        room.AddRoundabout(690, 746).Left.AddToy(CuddlyToys.TeddyBear);
        room.AddSpringRider("Duck", 1110, 742, SpringDuckBack, SpringDuckFront, Sounds.Animal.Duck);
        Surface slideTower = room.AddSlide(1460, 614);
        slideTower.AddToy(Telescopes.Telescope, -164);
        room.AddSwings(2070, 600).Plain.AddPerson(Cast.Ada);
        room.AddSeeSaw(1690, 744).Left.AddPerson(Cast.Ravi);

        room.AddKioskCounter(KIOSK_X, KIOSK_Y);
        room.AddTetherball(2930, 590);
        room.AddTrampoline(3030, 746);
        room.AddMonkeysClimbingFrame(3330, 598);
        room.AddRocketRide(ROCKET_X, 716);
        room.HideKey(HiddenKeys.Pink, 3610, 610);
        room.AddHoopWithBalls(4150, 604);

        room.AddIceCreamStand(4530, 602).AddPerson(Cast.Greta);
        room.AddSpringRider("Dinosaur", 4790, 744, SpringDinosaurBack, SpringDinosaurFront, Sounds.Animal.Dinosaur)
            .AddPerson(Cast.Elsie).Holds(Foods.SoftIceCream);
        room.AddPlayWall(5060, 596);
        room.AddToy(Balls.Softball, 4950, 690);
        room.AddPicnic(5230, 726);
        room.AddLittleStage(5720, 610).AddConcert();

        room.AddSubmarine(6400, 612).AddPerson(PlaygroundPeople.Birk).Wears(Telescopes.Binoculars);
        room.AddDiggingPit(6490, 752).AddPerson(Cast.Juno);
        room.AddToy(Buckets.SandBucket, 6292, 748);
        room.AddToyRun(6990, 640);
        room.AddAnimalsToThrow(6800, 738);
        room.AddPerson(PlaygroundPeople.Hanno, 7270, 732);
        room.AddHeliumMachine(7440, 640);
        room.AddBalloonStand(7640, 650);
        room.AddLimpBalloons(7390, 736);
        room.AddThingsByCastleGate(CASTLE_GATE_X);

        room.AddSquirrel((1056, 250), (1630, 250), (2070, 194), (2370, 150)); // it leaps between three trees and the swings' frame
        room.AddPlaygroundToys();
    }
}
