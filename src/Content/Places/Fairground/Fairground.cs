using static Content.Pictures.Fairground;

namespace Content;

/// <summary>The fair in the castle's yard.</summary>
public sealed class Fairground : Place
{
    public const float GATE = 190, KEEP = 3830, STABLE = 4310;

    public static readonly PlaceDefinition Definition = new Fairground().Define();

    public override float Width => 4500;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) QuietSound =>
        (Sounds.Ambience.PlaygroundDay, Sounds.Ambience.PlaygroundNight);

    public override Doorway[] Doorways =>
    [
        new(Playground.Definition, GATE, 560, gate => gate.Layers(Gate, GateDoorLeft, GateDoorRight)) { ArrowHeight = 328 },
        new(Ballroom.Definition, KEEP - 96, 566, door => door.Layers(KeepDoorRoseClosed)) { ArrowHeight = 256 },
        new(CastleKitchen.Definition, KEEP + 96, 566, door => door.Layers(KeepDoorBlueClosed)) { ArrowHeight = 256 },
        new(Stable.Definition, STABLE, 566, door => door.Layers(Pictures.Stable.Door1, Pictures.Stable.DoorFrame)) { ArrowHeight = 388 },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.Horizon(sunX: 470, sunY: 80);
        scenery.Along(YardWall, Cobbles);
        scenery.Put(Keep, KEEP, 566);
    }

    protected override void Furnish(Stage room) { }
}
