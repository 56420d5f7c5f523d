using static Content.Pictures.FairyDoors;

namespace Content;

/// <summary>A campsite on an island in the evening sky, and the night sky above it.</summary>
public sealed class Campsite : Place
{
    // The doors to the other islands stand before the rocks. A bush hides the path at the end.
    public const float PIRATE_BAY = 3620, ROCKS = 4440, PATH = 4730, END_AT_BUSH = PATH + 165;

    public static readonly PlaceDefinition Definition = new Campsite().Define();

    /// <inheritdoc/>
    public override string Name => "Lq2_CampsiteRoom";

    public override float Width => 5430;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Grass;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.GardenDay, Sounds.Ambience.GardenNight);

    public override Doorway[] Doorways =>
    [
        new(SkullIsland.Definition, PIRATE_BAY, 600,
            door => door.Layers(DoorPirateBayView, DoorPirateBayClosed, DoorPirateBayFrame)),
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddEvening();
        scenery.AddIsland();
    }

    protected override void Furnish(Stage room) { }
}
