using Content.Household;
using Content.Lights;
using Content.Railway;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Station;

namespace Content;

/// <summary>The metro station at the seaside, below the right end of the street. It has a promenade before a window onto the sea.</summary>
public sealed class SeaStation : MetroStation
{
    public static readonly PlaceDefinition Definition = new SeaStation().Define();

    private const float WINDOW_X = 4080;
    private const float WINDOW_Y = 286;

    public override string Name => "SeaMetroRoom"; // the trains know the place by this name

    public override float Width => 5440;

    protected override void Paint(Backdrop scenery)
    {
        base.Paint(scenery);
        scenery.AddPosters(3020, 300, PosterHarbour, PosterIceCream, PosterMountain, PosterMusic);
        scenery.AddSeaWindow(WINDOW_X, WINDOW_Y);
        scenery.AddSeaBehindTheRails(1344, 296);
    }

    protected override void Furnish(Stage room)
    {
        room.AddCeilingLamps([480, 2480, 3180, 5250], switchX: 706, switchY: 300, looks: (LampOff, LampOn), lightY: LAMP_Y);
        base.Furnish(room);
        room.AddWhaleCall(WINDOW_X, WINDOW_Y, hornX: WINDOW_X + 230);
        room.AddPromenade(3170);
        AddSeasidePeople(room);
        room.AddSeasideLuggage();
        room.AddSeasideToys();
    }

    /// <summary>Adds a man who waits for the train with his fishing rod and what he has caught.</summary>
    private static void AddAngler(Stage room, float x, float y)
    {
        room.AddPerson(StationPeople.Kai, x, y).Holds(FishingGear.Pole);
        room.AddToy(FishingGear.Bucket, x + 104, y + 18).Inside.AddToy(CuddlyToys.TropicalFish);
        room.AddToy(CuddlyToys.Lobster, x + 170, y + 30);
    }

    private static void AddSeasidePeople(Stage room)
    {
        room.AddPerson(StationPeople.Delphine, 1120, 704).Holds(SeaFinds.SpiralShell, Side.Right);
        AddAngler(room, 1900, 712);
        room.AddPerson(StationPeople.Perla, 2258, 690).Holds(MetroTickets.Blue, Side.Right);
        (Holder left, Holder right) = room.AddBenchForTwo(2930, 640);
        left.AddPerson(StationPeople.Ansel);
        right.AddToy(CuddlyToys.Seal);
    }
}
