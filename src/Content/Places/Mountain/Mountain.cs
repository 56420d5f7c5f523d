using Content.Beauty;
using Content.Fairies;
using Content.Vehicles;
using Content.Ways;
using static Content.Pictures.Mountain;

namespace Content;

/// <summary>
/// The snowy mountain behind the town, to which a gondola goes from the roof of the town house. From left to right there are a hut, an ice
/// rink, an igloo, a helicopter, a sledge hill and the gondola's station.
/// </summary>
public sealed class Mountain : Place
{
    public static readonly PlaceDefinition Definition = new Mountain().Define();

    private const float STATION_X = 3960;

    public override float Width => 4320;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Snow;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.MountainDay, Sounds.Ambience.MountainNight);

    public override Doorway[] Doorways => []; // people come and leave by the gondola

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddSky(sunX: 340, sunY: 80);
        scenery.AddFullWidthStrips(Peaks, Snow);
        scenery.AddFirs();
        scenery.Put(TrampledSnow, STATION_X, 640);
    }

    protected override void Furnish(Stage room)
    {
        room.AddMountainStation(Roof.Definition, STATION_X, 604);
        Surface fenceMat = room.AddElectricFence(240, 664, isLive: false); // until a child pulls its lever
        fenceMat.AddPerson(MountainPeople.Curious, -60);
        room.AddFairy(1168, 280);
        room.AddHeroWithFairy(1662, 690);
        room.AddWinterSports();
        room.AddMountainHomes();
        room.AddSmallHelicopter(2570, 690).AddPerson(MountainPeople.Pilot);
        room.AddFurniture("Helicopter steps", 2526, 726).Layers(HelicopterSteps).WobblesWhenPressed(Sounds.Tap.Wood);
    }
}
