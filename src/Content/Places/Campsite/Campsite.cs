using Content.Ways;
using static Content.Pictures.FairyDoors;

namespace Content;

/// <summary>A campsite on an island in the evening sky, and the night sky above it.</summary>
public sealed class Campsite : Place
{
    public const float BUBBLE_X = 176; // of the soap bubble that takes people to the Hub
    public const float VIEW_AFTER_RIDE_X = BUBBLE_X + 400; // what people see first who come from the Hub
    public const float PIRATE_BAY_DOOR_X = 3524;
    public const float SECOND_TENT_X = 3836;
    public const float FAIRY_GARDEN_DOOR_X = 4142;
    public const float ROCKS_X = 4440;

    // The campsite ends at a bush, until a child finds the path behind that.
    public const float PATH_X = 4730;
    public const float BUSH_END_X = PATH_X + 165;
    public const float PATH_END_X = PATH_X + 700;

    public static readonly PlaceDefinition Definition = new Campsite().Define();

    /// <inheritdoc/>
    public override string Name => "Lq2_CampsiteRoom"; // saved worlds know the campsite by this name

    public override float Width => PATH_END_X;

    /// <summary>The end of the path behind the bush, and the sky.</summary>
    public override Rect[] FurtherViews =>
        [ViewAt(PATH_END_X - Board.VIEW_WIDTH / 2, Board.HEIGHT / 2), ViewAt(CampsiteSky.SKY_X, CampsiteSky.SKY_Y)];

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Grass;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.CampDay, Sounds.Ambience.CampNight);

    public override Doorway[] Doorways =>
    [
        new(SkullIsland.Definition, PIRATE_BAY_DOOR_X, 600, door => door.Layers(DoorPirateBayClosed, DoorPirateBayFrame)),
        new(FairyGarden.Definition, FAIRY_GARDEN_DOOR_X, 600, door => door.Layers(DoorFairyGardenClosed, DoorFairyGardenFrame)),
        new(WitchKitchen.Definition, PATH_X + 560, 578, door => door.Layers(Pictures.Campsite.SecretDoor))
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
        NavigatorWithAnimation bubbleToHub =
            room.AddFloatingBubble(Definition, Hub.Definition, Hub.BUBBLE_FLOWER_X, BUBBLE_X, 380, arrivalOffset: 260);
        room.AddCampSign(bubbleToHub);
        room.AddCampTrees();
        room.AddTents();
        room.AddFireplace();
        room.AddCamper(3136, 640);
        room.AddMagicThings();
        room.AddCampToys();
        Piece boat = room.AddFlyingBoat();
        room.AddThingsInSky(boat);
    }
}
