using Content.Art;
using Content.Lights;
using static Content.Pictures.Studio;

namespace Content;

/// <summary>
/// The art room behind the school's front. From left to right there are a camera for portraits, the lessons, a wall and paper to paint on,
/// a filmed stage, and easels.
/// </summary>
public sealed class Studio : Place
{
    public static readonly PlaceDefinition Definition = new Studio().Define();

    public override float Width => 5820;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Wood;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Studio.Day, Sounds.Studio.Night);

    public override Doorway[] Doorways =>
    [
        new(Street.Definition, 140, 552, door => door.Layers(DoorClosed, DoorFrame)) { ArrowHeight = 376 },
    ];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddFullWidthStrips(Wall, Floor);
        scenery.AddStudioWindowView();
        scenery.AddOrnament(Bunting, 5108, 60).Pressed().Swings(degrees: 4).Sounds(Sounds.Bell.Jingle);
        scenery.AddSignaturePad(4640, 210);
    }

    protected override void Furnish(Stage room)
    {
        room.AddLessons();
        room.AddStudioCameras();
        room.AddPaintingCorner();
        room.AddCostumes();
        room.AddGraffitiCorner();

        // Added last, and so in front of what is on the wall.
        room.AddCeilingLamps([720, 1568, 2490, 3440, 4790], switchX: 262, switchY: 380);
    }
}
