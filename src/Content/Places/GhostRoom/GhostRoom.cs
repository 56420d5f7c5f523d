using static Content.Pictures.GhostRoom;

namespace Content;

/// <summary>The cabin of the shy ghosts.</summary>
public sealed class GhostRoom : Place
{
    public static readonly PlaceDefinition Definition = new GhostRoom().Define();

    public override float Width => 3844;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.HomeDay, Sounds.Ambience.HomeNight);

    public override Doorway[] Doorways =>
    [
        new(ShipCabin.Definition, 146, 550, door => door.Layers(DoorView, DoorClosed, DoorFrame)) { ArrowHeight = 398 },
    ];

    protected override void Paint(Backdrop scenery) => scenery.Along(Wall, Floor);

    protected override void Furnish(Stage room) { }
}
