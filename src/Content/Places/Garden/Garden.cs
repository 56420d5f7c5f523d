using Content.Animals;
using Content.Games;
using Content.Household;
using Content.Lights;
using Content.Plants;
using Content.Puzzles;
using Content.Rides;
using static Content.Pictures.Doors;
using static Content.Pictures.Garden;

namespace Content;

/// <summary>
/// The garden. From left to right: a table and a swing by the kitchen door, the beds and the shed, the lawn, a tent, and plant pots up to
/// the farm's gate.
/// </summary>
public sealed class Garden : Place
{
    public static readonly PlaceDefinition Definition = new Garden().Define();

    private const float HOUSE_X = 138;
    private const float HOUSE_Y = 554;

    public override float Width => 5500;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Grass;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.GardenDay, Sounds.Ambience.GardenNight);

    public override Doorway[] Doorways =>
    [
        new(Kitchen.Definition, HOUSE_X, HOUSE_Y, door => door.Layers(Pictures.Street.CottageDoorOpen)),
        new(Street.Definition, 1280, 554, gate => gate.Layers(GateClosed)),
        new(Farm.Definition, 5320, 570, gate => gate.Layers(FarmGate, FarmGateOpen)) { ArrowHeight = 404, View = FarmGateView },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddHorizon(sunX: 560, sunY: 80).AddGardenTrees();
        scenery.AddFullWidthStrips(Fence, Lawn).AddSnowOnGround();
        scenery.AddBackOfTheHouse(HOUSE_X, HOUSE_Y);
        scenery.AddPath();
        scenery.AddMolehill(1590, 668);
        scenery.AddCrickets(2600, 600);
        scenery.AddPuddle(1070, 690).AddPuddle(1720, 712, isLarge: false).AddPuddle(3200, 716).AddSnowman(2560, 722);
    }

    protected override void Furnish(Stage room)
    {
        room.AddSandOfPath();
        room.AddStreetLamps([2480, 3420], 566);
        room.AddGardenTable(556, 638);
        room.AddSwingTree(880, 600);
        room.AddPedalCar(330, 710).AddPerson(Cast.Wren);
        room.AddSandpit(800, 750);

        room.AddGreenhouse(1650, 600);
        room.AddVegetableBed(1290, 716, Crop.Pumpkins, null, Crop.Tomatoes);
        room.AddFlowerBed(1900, 722, FlowerBedDry, PlantFlowerYellow, PlantFlowerPink, PlantFlowerBlue, PlantFlowerYellow);
        room.AddApples();
        room.AddShed(2070, 590);
        room.AddBirdHouse(2290, 600);
        room.AddCompost(2420, 602);
        room.AddWheelbarrow(2200, 704);

        room.AddWashingLine(2730, 578);
        room.AddPaddlingPoolWithOtto(2800, 742);
        room.AddLounger(3090, 624);
        room.AddStandingFan(3320, 618);
        room.AddCamp(3620, 612);
        room.AddCampFire(3700, 728);
        room.AddPerson(Cast.Nia, 3860, 736).Holds(CampFires.NewMarshmallows(), Side.Right);
        room.AddToy(Icons.Wood, Stuff.Wood, 3576, 744, height: 50);

        room.AddPottingCorner();
        room.AddGardenLife();

        room.AddThingsInGrass();
        room.HideKey(HiddenKeys.Yellow, 2100, 625);
    }
}
