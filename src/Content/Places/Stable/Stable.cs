using static Content.Pictures.Stable;

namespace Content;

/// <summary>The castle's stable, which opens on its garden.</summary>
public sealed class Stable : Place
{
    /// <summary>Where the stable ends and the garden begins.</summary>
    public const float END = 2230;

    public static readonly PlaceDefinition Definition = new Stable().Define();

    private const float PLANKS = 500;

    public override float Width => 4095;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Grass;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.GardenDay, Sounds.Ambience.GardenNight);

    public override Doorway[] Doorways =>
    [
        new(Fairground.Definition, 470, 560, door => door.Layers(DoorView, Door1, DoorFrame)) { ArrowHeight = 388 },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.Horizon(sunX: 3330, sunY: 84);
        scenery.Along(Hedge, Lawn);
        for (float x = END - PLANKS; x > -PLANKS; x -= PLANKS)
        {
            scenery.Put(StableWall, x, Board.FLOOR_LINE);
            scenery.Put(StableFloor, x, Board.FLOOR_LINE);
        }
        scenery.Put(Threshold, END, Board.FLOOR_LINE);
        scenery.Put(StableEnd, END, Board.FLOOR_LINE);
    }

    protected override void Furnish(Stage room) { }
}
