using static Content.Pictures.Playground;

namespace Content;

/// <summary>The playground at the end of the street.</summary>
public sealed class Playground : Place
{
    public static readonly PlaceDefinition Definition = new Playground().Define();

    public override float Width => 4640;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Sand;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.PlaygroundDay, Sounds.Ambience.PlaygroundNight);

    public override Doorway[] Doorways =>
    [
        new(Street.Definition, 272, 554, gate => gate.Layers(Pictures.Street.PlaygroundGate, Pictures.Street.PlaygroundGateDoorOpen)),
    ];

    protected override void Paint(Backdrop scenery) => scenery.Horizon().Along(every: 480, Fence).Along(every: 960, RubberFloor);

    protected override void Furnish(Stage room) => room.Toy(Icons.SoccerBall, Stuff.Ball, 600, 700, high: 56);
}
