using static Content.Pictures.WitchKitchen;

namespace Content;

/// <summary>The kitchen of a kind and untidy witch.</summary>
public sealed class WitchKitchen : Place
{
    public static readonly PlaceDefinition Definition = new WitchKitchen().Define();

    private const float TILE = 500;

    public override float Width => 4095;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.HomeDay, Sounds.Ambience.HomeNight);

    public override Doorway[] Doorways =>
    [
        new(Campsite.Definition, 146, 550, door => door.Layers(DoorView, DoorClosed, DoorFrame)) { ArrowHeight = 376 },
    ];

    protected override void Paint(Backdrop scenery)
    {
        for (float x = 0; x < Width; x += TILE)
        {
            scenery.Put(Wall, x, Board.FLOOR_LINE);
            scenery.Put(Pictures.WitchKitchen.Floor, x, Board.FLOOR_LINE);
        }
        foreach (float x in (float[])[300, 1290, 2226, 3056, 3800]) scenery.Put(Timber, x, Board.FLOOR_LINE);
    }

    protected override void Furnish(Stage room) { }
}
