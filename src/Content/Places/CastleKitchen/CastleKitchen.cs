using static Content.Pictures.CastleKitchen;

namespace Content;

/// <summary>The castle's kitchen, and the workshop where dolls are sewn.</summary>
public sealed class CastleKitchen : Place
{
    public static readonly PlaceDefinition Definition = new CastleKitchen().Define();

    private const float STEPS_IN_PICTURE = 176; // the same door stands on a staircase in the ballroom

    public override float Width => 4095;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.HomeDay, Sounds.Ambience.HomeNight);

    public override Doorway[] Doorways =>
    [
        new(Fairground.Definition, 146, 550, door => door.Put(Pictures.Ballroom.StairDoor, 0, STEPS_IN_PICTURE)) { ArrowHeight = 276 },
    ];

    protected override void Paint(Backdrop scenery) => scenery.Along(Wall, Pictures.CastleKitchen.Floor);

    protected override void Furnish(Stage room) { }
}
