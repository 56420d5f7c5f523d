using Content.Animals;
using Content.Cooking;
using Content.Lights;
using Content.Plants;
using static Content.Pictures.Farm;

namespace Content;

/// <summary>The farm behind the garden: the pets' house, the barn with its yard, the hens, the harvest and the meadow.</summary>
public sealed class Farm : Place
{
    public static readonly PlaceDefinition Definition = new Farm().Define();

    private const float BARN_X = 1800;

    public override float Width => 4900;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Grass;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.GardenDay, Sounds.Ambience.GardenNight);

    public override Doorway[] Doorways =>
        [new(Garden.Definition, 140, 554, gate => gate.Layers(Pictures.Garden.GateOpen))];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFarmland();
        scenery.Put(Yard, BARN_X, 640);
        scenery.AddRailFence();
        scenery.AddFenceCat(4420, to: 3880, y: 502); // along the fence
        scenery.AddPuddle(1240, 712).AddPuddle(3000, 716, isLarge: false).AddSnowman(3790, 706);
    }

    protected override void Furnish(Stage room)
    {
        room.AddPets();
        room.AddBarn(BARN_X, 606);
        room.AddGroundPatch("Yard", BARN_X, 668, width: 840, height: 90, Grounds.Sand);
        room.AddPerson(FarmPeople.Girl, BARN_X + 364, 690).Holds(Foods.Carrot)
            .Holds(Glassware.Mug, Side.Right); // which she can fill at the milk can
        room.AddHayAndVegetables(2400, 640);
        room.AddHens(2790, 606);
        room.AddFruitTree(3010, 590);
        room.AddHarvest(3480, 716);
        room.AddMeadowAnimals(3960);

        room.AddStreetLamps([1420, 2590, 3740], 566);
    }
}
