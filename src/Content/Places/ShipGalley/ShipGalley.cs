using static Content.Pictures.ShipGalley;

namespace Content;

/// <summary>The pirate ship's kitchen, whose machines cook what looks like the sea.</summary>
public sealed class ShipGalley : Place
{
    public static readonly PlaceDefinition Definition = new ShipGalley().Define();

    public override float Width => 4095;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.HomeDay, Sounds.Ambience.HomeNight);

    public override Doorway[] Doorways =>
    [
        new(ShipDeck.Definition, 150, 550, door => door.Layers(DoorView, DoorFrame)) { ArrowHeight = 398 },
    ];

    protected override void Paint(Backdrop scenery) => scenery.Along(Wall, Floor);

    protected override void Furnish(Stage room) { }
}
