using Content.Lights;
using Content.Railway;
using static Content.Pictures.Station;

namespace Content;

/// <summary>
/// The metro station below the street. From left to right there are the way out, the rails, machines that sell things, and a second hall
/// with luggage.
/// </summary>
public sealed class Station : MetroStation
{
    /// <summary>The x at which the second hall begins, where the luggage is.</summary>
    public const float LUGGAGE_HALL_X = 4100;

    public static readonly PlaceDefinition Definition = new Station().Define();

    public override string Name => "Q1MetroRoom"; // the game under the sea knows the place by this name

    public override float Width => 7160;

    protected override CastMember[] Travellers => [StationPeople.Flora, StationPeople.Zadie, StationPeople.Lio];

    protected override void Paint(Backdrop scenery)
    {
        base.Paint(scenery);
        AddPostersAcrossRails(scenery, 1125, PosterMountain, PosterMusic);
        AddPostersAcrossRails(scenery, 1375, PosterIceCream, PosterHarbour);
        AddPostersAcrossRails(scenery, 1625, PosterMusic, PosterMountain);
        scenery.AddPosters(3944, 300, PosterMountain, PosterMusic, PosterHarbour, PosterIceCream);
        scenery.AddPosters(5180, 300, PosterHarbour, PosterMusic, PosterIceCream, PosterMountain);
    }

    protected override void Furnish(Stage room)
    {
        room.AddCeilingLamps(
            [480, 2480, 3250, 3700, 4725, 5600, 6475], switchX: 706, switchY: 300, looks: (LampOff, LampOn), lightY: LAMP_Y);
        base.Furnish(room);

        room.AddMachines();
        room.AddLuggage(); // on both sides of the luggage belt
        room.AddLuggageBelt();
        room.AddLostProperty();

        room.AddMetroTravellers();
    }

    /// <summary>Adds a frame on the far wall of the tunnel, in which posters take turns.</summary>
    private static void AddPostersAcrossRails(Backdrop scenery, float x, params Picture[] posters)
    {
        Piece frame = scenery.AddPosters(x, 430, posters).Scaled(0.85f);
        frame.GetOrAdd<SortingGroup>().SortingOrder = StationRails.FAR_WALL_ORDER;
    }
}
