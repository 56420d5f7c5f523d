using Content.Animals;
using Content.Cooking;
using Content.Lights;
using Content.Plants;
using static Content.Pictures.Farm;

namespace Content;

/// <summary>The farm behind the garden: the pets' house, the barn with its yard, the hens, the harvest and the meadow.</summary>
public sealed class Farm : Place
{
    private const float BARN = 1800;
    private const float HAY = 2400;
    private const float HENS = 2790;
    private const float TRACTOR = 3480;
    private const float MEADOW = 3960;

    public static readonly PlaceDefinition Definition = new Farm().Define();

    public override float Width => 4900;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Grass;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.GardenDay, Sounds.Ambience.GardenNight);

    public override Doorway[] Doorways =>
        [new(Garden.Definition, 140, 554, gate => gate.Layers(Pictures.Garden.GateOpen))];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFarmland();
        scenery.Put(Yard, BARN, 640);
        scenery.AddRails(3800, count: 3);
        scenery.AddFenceCat(4420, to: 3880, 502);
        scenery.Puddle(1240, 712).Puddle(3000, 716, isLarge: false).Snowman(3790, 706);
    }

    protected override void Furnish(Stage room)
    {
        room.AddPets();
        room.AddBarn(BARN, 606);
        room.Patch("Yard", BARN, 668, 840, 90, Grounds.Sand);
        room.Person(FarmPeople.Girl, BARN + 364, 690).Holds(Foods.Carrot)
            .Holds(Glassware.Mug, Side.Right); // for the milk can
        room.AddHay(HAY, 640);
        room.AddHens(HENS, 606);
        room.AddFruitTree(3010, 590);
        room.AddHarvest(TRACTOR, 716);
        room.AddMeadowAnimals(MEADOW);

        room.AddStreetLamps([1420, 2590, 3740], 566);
    }
}
