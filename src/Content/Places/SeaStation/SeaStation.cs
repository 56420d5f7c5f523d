using Content.Household;
using Content.Lights;
using Content.Railway;
using static Content.Pictures.Station;

namespace Content;

/// <summary>The metro station of the game under the sea, at the far end of the street.</summary>
public sealed class SeaStation : MetroStation
{
    public static readonly PlaceDefinition Definition = new SeaStation().Define();

    private const float PROMENADE = 3170, WINDOW = 4080, WINDOW_HEIGHT = 286;

    public override string Name => "SeaMetroRoom"; // metros go there by this one

    public override float Width => 5440;

    protected override void Paint(Backdrop scenery)
    {
        base.Paint(scenery);
        scenery.AddPosters(3020, 300, PosterHarbour, PosterIceCream, PosterMountain, PosterMusic);
        scenery.AddSeaWindow(WINDOW, WINDOW_HEIGHT);
    }

    protected override void Furnish(Stage room)
    {
        room.AddCeilingLamps([480, 2480, 3180, 4840], switchX: 706, switchY: 300, looks: (LampOff, LampOn), lightY: GLOBE);
        base.Furnish(room);
        room.AddWhaleCall(WINDOW, WINDOW_HEIGHT, hornX: WINDOW + 230);
        room.AddPromenade(PROMENADE);
        AddSeasidePeople(room);
        AddSeasideToys(room);
    }

    private static void AddSeasidePeople(Stage room)
    {
        room.Person(StationPeople.Delphine, 1120, 704).Holds(Icons.SpiralShell, Stuff.Stone, high: 42, Side.Right);
        room.Person(StationPeople.Kai, 1930, 712).Holds(Icons.FishingPole, Stuff.Wood, high: 90);
        room.Person(StationPeople.Perla, 2258, 690).Holds(TicketBlue, Stuff.Paper, side: Side.Right);
        (Holder left, Holder right) = room.Bench(2930, 640);
        left.Person(StationPeople.Ansel);
        right.Toy(Icons.Seal, Stuff.Plush, high: 76).Doll().Says(Sounds.Animal.Dog).Tapped.Hops(height: 20);
    }

    private static void AddSeasideToys(Stage room)
    {
        (Picture Look, Stuff Stuff, float High, SoundAsset Says)[] toys =
        [
            (Icons.Turtle, Stuff.Plush, 46, Sounds.Tap.Cushion), (Icons.Bucket, Stuff.LightMetal, 54, Sounds.Tap.Metal),
            (Icons.DivingMask, Stuff.Plastic, 46, Sounds.Water.Bubbles), (Icons.SpoutingWhale, Stuff.Plush, 70, Sounds.Water.Squirt),
            (Icons.Anchor, Stuff.Metal, 58, Sounds.Tap.Metal), (Icons.RingBuoy, Stuff.Plastic, 58, Sounds.Tap.Boing),
            (Icons.Crab, Stuff.Plush, 44, Sounds.Tap.Rattle), (Icons.Sailboat, Stuff.Wood, 70, Sounds.Water.Splash),
            (Icons.Lobster, Stuff.Plush, 54, Sounds.Tap.Rattle), (Icons.Coral, Stuff.Stone, 52, Sounds.Magic.Sparkle),
            (Icons.Swan, Stuff.Plastic, 60, Sounds.Animal.Duck), (Icons.Backpack, Stuff.Cloth, 80, Sounds.Handle.Zip),
            (Icons.Umbrella, Stuff.Cloth, 64, Sounds.Toy.Inflate), (Icons.Blowfish, Stuff.Plush, 50, Sounds.Toy.Squeak),
            (Icons.Squid, Stuff.Plush, 62, Sounds.Tap.Plop), (Icons.Oyster, Stuff.Stone, 44, Sounds.Magic.Sparkle),
            (Icons.TropicalFish, Stuff.Plush, 46, Sounds.Animal.Fish), (Icons.Shark, Stuff.Plush, 56, Sounds.Water.Bubbles),
        ];
        float[] spots = [470, 620, 800, 960, 1280, 1420, 1600, 1740, 2080, 2400, 2560, 2720, 3010, 3400, 3700, 3960, 4230, 4640];
        foreach (((Picture look, Stuff stuff, float high, SoundAsset says), float x) in toys.Zip(spots))
            room.Toy(look, stuff, x, 724 + x % 3 * 6, high).Says(says).Tapped.Hops(height: 24);
        room.Food(Icons.Sushi, 3080, 734, high: 34);
        room.Food(Icons.SoftIceCream, 560, 640, high: 56);
        room.Food(Icons.FriedShrimp, 3130, 706, high: 40);
    }
}
