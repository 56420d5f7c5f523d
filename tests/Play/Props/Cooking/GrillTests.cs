using Content;
using Content.Cooking;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

public class GrillTests() : PropTest(FurnishRoom)
{
    private const string KNOB = "Grill/Knob";

    private static FoodItem Patty => Part<FoodItem>("patty-meat-raw(Clone)");

    private static void FurnishRoom(Stage room)
    {
        room.AddGrill(683, 620);
        room.AddFurniture("Table", 300, 640).AddRefillingSpot(0, -100, Burgers.MeatPatty);
    }

    [Fact]
    public void Food_browns_and_burns_only_while_it_is_lit()
    {
        Carry(Toy("patty-meat-raw(Clone)"), Part<Grill>("Grill").foodSocket);
        WaitSeconds(5);
        Assert.False(Patty.isCooked);

        Tap(KNOB);
        WaitSeconds(4);
        Assert.True(Patty.isCooked);
        Assert.False(Patty.isBurned);
        Assert.Equal(1, CountPlaying(Sounds.House.Fire));
        Tap(KNOB);
        WaitSeconds(5);
        Assert.False(Patty.isBurned);
        Assert.Equal(0, CountPlaying(Sounds.House.Fire));
        Assert.Equal(0, CountPlaying(Sounds.Kitchen.Sizzle));
    }

    [Fact]
    public void Left_lit_it_burns_what_lies_on_it()
    {
        Tap(KNOB);
        Carry(Toy("patty-meat-raw(Clone)"), Part<Grill>("Grill").foodSocket);
        WaitSeconds(1);

        LeaveAndComeBack();
        Assert.Equal(1, CountPlaying(Sounds.House.Fire));
        Assert.Equal(1, CountPlaying(Sounds.Kitchen.Sizzle));
        WaitSeconds(9);

        Assert.True(Patty.isBurned);
    }
}
