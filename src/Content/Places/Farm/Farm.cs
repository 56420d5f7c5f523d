using static Content.Pictures.Farm;

namespace Content;

/// <summary>The farm behind the garden: the pets' house, the barn with its yard, the hens, the harvest and the meadow.</summary>
public sealed class Farm : Place
{
    private const float BARN = 1800;

    public static readonly PlaceDefinition Definition = new Farm().Define();

    public override float Width => 4750;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Grass;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.GardenDay, Sounds.Ambience.GardenNight);

    public override Doorway[] Doorways =>
        [new(Garden.Definition, 140, 554, gate => gate.Layers(Pictures.Garden.GateOpen))];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFarmland();
        scenery.Put(Yard, BARN, 640);
    }

    protected override void Furnish(Stage room)
    {
        room.AddBarn(BARN, 606);
        room.AddPets();
    }
}
