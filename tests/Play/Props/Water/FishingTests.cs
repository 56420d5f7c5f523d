using Content;
using Content.Water;
using Framework.Custom;
using static Content.Pictures.Harbour;

namespace Play;

public class FishingTests() : PropTest(Bench)
{
    private static Talloway15FishMovement School => Find<Talloway15FishMovement>();

    private static void Bench(Stage room)
    {
        room.FishIn(room.AddPond(600, 1300, FishTang, FishClownfish));
        room.Thing("Pier", 300, 420).AddRodHolder(0, 0).Take(Rods.NewShortRod(Bait.Worm));
        Holder edge = room.Thing("Edge", 640, 430).FishingPlace().Seat(0, 0);
        edge.Person(Cast.Max).Holds(Rods.NewLongRod(Bait.Worm));
        room.Take(Bait.Shrimp.New(), 200, 740);
    }

    [Fact]
    public void A_tap_on_a_rod_lets_the_line_down_and_brings_up_a_fish_that_likes_the_bait()
    {
        Tap(Toy("Fishing rod"));
        PassUntil(() => Hook("Fishing rod").Count > 0, 40);
        Pass(2);
        Assert.Equal("fish-clownfish", Hook("Fishing rod").Elements[0].Name);
        Assert.Single(School.individualFishes);
    }

    private static Socket Hook(string rod) => Part<Socket>($"{rod}/Bait/Hook");
}

internal static class Ponds
{
    public static Talloway15FishMovement AddPond(this Stage room, float left, float right, params Picture[] fish)
    {
        Piece water = room.Thing("Pond", (left + right) / 2, 660);
        Holder inside = new Holder(water, Board.Box(0, 0, right - left, 120), SocketTagValues.MISC_AQUARIUM).For(SocketBase.UNLIMITED);
        inside.Snapping(ReceiveData.SnapAxisMode.None, ReceiveData.SnapAxisMode.None);
        Talloway15FishMovement school = water.Add<Talloway15FishMovement>();
        (school.fishesParent, school.waterCollider) = (water.Transform, (BoxCollider2D)inside.Zone.zoneCollider);
        foreach (Picture kind in fish)
        {
            Toy swimmer = inside.Take(Toy.Loose(kind, Stuff.Food).Bites(kind == FishClownfish ? Bait.Worm : Bait.Shrimp));
            school.AddNewFish(swimmer.Transform);
        }
        return school;
    }
}
