using Content.Vehicles;
using Content.Ways;
using static Content.Pictures.Doors;
using static Content.Pictures.Roof;

namespace Content;

/// <summary>
/// The roof of the town house. From left to right there are a garden, a helicopter, and the station of the gondola to the snowy mountain.
/// </summary>
public sealed class Roof : Place
{
    public static readonly PlaceDefinition Definition = new Roof().Define();

    private const float STATION_X = 3540;
    private const float STATION_Y = 606;

    public override float Width => 4295;

    public override bool IsOutdoors => true;

    public override Asset<ColliderMaterial> GroundMaterial => Grounds.Tiles;

    public override (SoundAsset Day, SoundAsset Night) BackgroundSounds => (Sounds.Ambience.StreetDay, Sounds.Ambience.StreetNight);

    public override Doorway[] Doorways => [Stairways.Down(Salon.Definition, 4190, StairsSalonDownBack, StairsSalonDownFront)];

    protected override Asset<Texture2D>[] LoadingTips => [Tips.Gondola, Tips.Tap, Tips.Hand];

    protected override void Paint(Backdrop scenery)
    {
        scenery.AddHorizon(townHeight: 60, sunX: 480);
        scenery.Put(Pictures.Roof.Mountain, 3866, Board.FLOOR_Y);
        scenery.AddFullWidthStrip(this, Roofs, raised: 68);
        scenery.AddFullWidthStrips(Parapet, Floor).AddSnowOnGround();
        scenery.Put(LiftHouse, 215, 600).AddSnowOnEdge(left: -200, right: -88, y: -531).AddSnowOnEdge(left: 92, right: 200, y: -531);
        scenery.Put(MountainStation, STATION_X + 350, STATION_Y - 392); // in the distance, at the other end of the gondola's way
    }

    protected override void Furnish(Stage room)
    {
        room.AddTownHouseLift(Definition);
        room.AddWindowCleaning();
        room.AddTownStation(Mountain.Definition, STATION_X, STATION_Y);
        room.AddRoofGarden();
        room.AddHelipad(2525, 680, deskX: 3055, deskY: 616).PilotSeat.AddPerson(RoofPeople.Pilot);
        room.AddToy(PigeonPilot, Stuff.Plush, 2152, 728).BehavesLikeDoll();
    }
}
