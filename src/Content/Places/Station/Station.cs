using Content.Lights;
using Content.Railway;
using static Content.Pictures.Station;

namespace Content;

/// <summary>The metro station under the street, with a second hall for luggage.</summary>
public sealed class Station : MetroStation
{
    /// <summary>Where the second hall begins, with the luggage.</summary>
    public const float LUGGAGE_HALL = 4100;

    public static readonly PlaceDefinition Definition = new Station().Define();

    public override string Name => "Q1MetroRoom"; // the game under the sea asks for it by this one

    public override float Width => 7160;

    protected override CastMember[] Travellers => [StationPeople.Flora, StationPeople.Zadie, StationPeople.Lio];

    protected override void Paint(Backdrop scenery)
    {
        base.Paint(scenery);
        foreach ((float x, Picture first, Picture second) in new (float, Picture, Picture)[] { (1125, PosterMountain, PosterMusic), (1375, PosterIceCream, PosterHarbour), (1625, PosterMusic, PosterMountain) })
            scenery.AddPosters(x, 430, first, second).Scaled(0.85f).Own<SortingGroup>().SortingOrder = StationRails.ACROSS_THE_RAILS;
        scenery.AddPosters(3944, 300, PosterMountain, PosterMusic, PosterHarbour, PosterIceCream);
        scenery.AddPosters(5180, 300, PosterHarbour, PosterMusic, PosterIceCream, PosterMountain);
    }

    protected override void Furnish(Stage room)
    {
        room.AddCeilingLamps(
            [480, 2480, 3250, 3700, 4725, 5600, 6475], switchX: 706, switchY: 300, looks: (LampOff, LampOn), lightY: GLOBE);
        base.Furnish(room);

        room.AddMachines(); // 2770 to 3700
        room.AddLuggage(); // 4160 to 4800, and 5780 to 6500
        room.AddLuggageBelt(); // 4860 to 5740
        room.AddLostProperty();

        room.AddMetroTravellers();
    }
}
