using static Content.Pictures.Mountain;

namespace Content;

/// <summary>The snowy mountain that one sees from the town house's roof.</summary>
public sealed class Mountain : Place
{
    public static readonly PlaceDefinition Definition = new Mountain().Define();

    private const float STATION = 3960;

    public override float Width => 4320;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> Underfoot => Grounds.Snow;

    public override (SoundAsset Day, SoundAsset Night) QuietSound => (Sounds.Ambience.MountainDay, Sounds.Ambience.MountainNight);

    public override Doorway[] Doorways =>
        [new(Roof.Definition, STATION, 604, door => door.Layers(Pictures.LivingRoom.DoorClosed, Pictures.LivingRoom.DoorFrame))];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddHeavens(sunX: 340, sunY: 80);
        scenery.Along(Peaks, Snow);
        scenery.AddFirs();
        scenery.Thing("Station", STATION, 604).Shadow(340, 12).Layers(StationBack, StationFront);
        scenery.Put(TrampledSnow, STATION, 640);
    }

    protected override void Furnish(Stage room)
    {
        room.AddFence();
        room.AddFairy();
        room.AddWinterSports();
        room.AddMountainHomes();
        room.AddMountainHelicopter();
    }
}
