using Content.Household;
using Content.Lights;
using Content.Railway;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Station;

namespace Content;

/// <summary>The metro station of the game under the sea, at the far end of the street.</summary>
public sealed class SeaStation : MetroStation
{
    public static readonly PlaceDefinition Definition = new SeaStation().Define();

    private const float PROMENADE = 3170;
    private const float WINDOW = 4080;
    private const float WINDOW_HEIGHT = 286;

    public override string Name => "SeaMetroRoom"; // metros go there by this one

    public override float Width => 5440;

    protected override void Paint(Backdrop scenery)
    {
        base.Paint(scenery);
        scenery.AddPosters(3020, 300, PosterHarbour, PosterIceCream, PosterMountain, PosterMusic);
        scenery.AddSeaWindow(WINDOW, WINDOW_HEIGHT);
        scenery.AddSeaBehindTheRails(1344, 296);
    }

    protected override void Furnish(Stage room)
    {
        room.AddCeilingLamps([480, 2480, 3180, 5250], switchX: 706, switchY: 300, looks: (LampOff, LampOn), lightY: GLOBE);
        base.Furnish(room);
        room.AddWhaleCall(WINDOW, WINDOW_HEIGHT, hornX: WINDOW + 230);
        room.AddPromenade(PROMENADE);
        AddSeasidePeople(room);
        room.AddSeasideLuggage();
        room.AddSeasideToys();
    }

    /// <summary>His catch would rather take the train.</summary>
    private static void AddAngler(Stage room, float x, float y)
    {
        room.Person(StationPeople.Kai, x, y).Holds(FishingGear.Pole);
        room.Toy(FishingGear.Bucket, x + 104, y + 18).Inside.Toy(CuddlyToys.TropicalFish);
        room.Toy(CuddlyToys.Lobster, x + 170, y + 30);
    }

    private static void AddSeasidePeople(Stage room)
    {
        room.Person(StationPeople.Delphine, 1120, 704).Holds(SeaFinds.SpiralShell, Side.Right);
        AddAngler(room, 1900, 712);
        room.Person(StationPeople.Perla, 2258, 690).Holds(MetroTickets.Blue, Side.Right);
        (Holder left, Holder right) = room.Bench(2930, 640);
        left.Person(StationPeople.Ansel);
        right.Toy(CuddlyToys.Seal);
    }
}
