using Content.Ways;
using static Content.Pictures.FairyDoors;

namespace Content;

/// <summary>A campsite on an island in the evening sky, and the night sky above it.</summary>
public sealed class Campsite : Place
{
    public const float BUBBLE = 176;
    public const float PIRATE_BAY = 3524;
    public const float SECOND_TENT = 3836;
    public const float FAIRY_GARDEN = 4142;
    public const float ROCKS = 4440;

    /// <summary>A bush hides the path, and the end of the place with it.</summary>
    public const float PATH = 4730;
    public const float END_AT_BUSH = PATH + 165;
    public const float PATH_END = PATH + 700;

    public static readonly PlaceDefinition Definition = new Campsite().Define();

    /// <inheritdoc/>
    public override string Name => "Lq2_CampsiteRoom";

    public override float Width => PATH_END;

    /// <summary>The end of the path behind the bush, and the sky.</summary>
    public override Rect[] FurtherViews =>
        [ViewAt(PATH_END - Board.VIEW / 2, Board.HEIGHT / 2), ViewAt(CampsiteSky.X, CampsiteSky.Y)];

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Grass;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.CampDay, Sounds.Ambience.CampNight);

    public override Doorway[] Doorways =>
    [
        new(SkullIsland.Definition, PIRATE_BAY, 600, door => door.Layers(DoorPirateBayClosed, DoorPirateBayFrame)),
        new(FairyGarden.Definition, FAIRY_GARDEN, 600, door => door.Layers(DoorFairyGardenClosed, DoorFairyGardenFrame)),
        new(WitchKitchen.Definition, PATH + 560, 578, door => door.Layers(Pictures.Campsite.SecretDoor))
        { ArrowHeight = 196, ArrivesAside = -170 },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddEvening();
        scenery.AddNightSky();
        scenery.AddIsland();
    }

    protected override void Furnish(Stage room)
    {
        NavigatorWithAnimation dream =
            room.AddFloatingBubble(Definition, Hub.Definition, Hub.BUBBLE_FLOWER, BUBBLE, 380, arrival: 260);
        room.AddCampSign(dream);
        room.AddCampTrees();
        room.AddTents();
        room.AddFireplace();
        room.AddCamper(3136, 640);
        room.AddWonders();
        room.AddCampToys();
        room.AddFlyingBoat();
    }
}
