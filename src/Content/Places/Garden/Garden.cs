using static Content.Pictures.Garden;

namespace Content;

/// <summary>The garden behind the house, with a gate to the street.</summary>
public sealed class Garden : Place
{
    public static readonly PlaceDefinition Definition = new Garden().Define();

    public override float Width => 4095;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Grass;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.GardenDay, Sounds.Ambience.GardenNight);

    public override Doorway[] Doorways =>
    [
        new(Kitchen.Definition, 138, 554, door => door.Layers(Pictures.Street.Cottage, Pictures.Street.CottageDoorOpen)),
        new(Street.Definition, 1280, 554, gate => gate.Layers(GateClosed)),
    ];

    protected override void Paint(Backdrop scenery) => scenery.Horizon().Along(every: 480, Fence, Lawn);

    protected override void Furnish(Stage room) => room.Toy(Icons.SoccerBall, Stuff.Ball, 600, 700, high: 56);
}
