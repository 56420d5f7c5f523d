using static Content.Pictures.Ballroom;

namespace Content;

/// <summary>The castle's ballroom, with a band of animals and clothes for everybody.</summary>
public sealed class Ballroom : Place
{
    public static readonly PlaceDefinition Definition = new Ballroom().Define();

    public override float Width => 4095;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.HomeDay, Sounds.Ambience.HomeNight);

    public override Doorway[] Doorways =>
    [
        new(Fairground.Definition, 280, 610, door => door.Layers(StairDoor)) { ArrowHeight = 452 },
    ];

    protected override void Paint(Backdrop scenery) => scenery.Along(Wall, Pictures.Ballroom.Floor);

    protected override void Furnish(Stage room) { }
}
