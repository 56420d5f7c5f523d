using Content;
using Content.Toys;

namespace Play;

public class NestingDollTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddToy(Playthings.NestingDolls, 300, 700, height: 78).Named("Large");
        room.AddToy(Playthings.NestingDolls, 600, 700).Named("Middle");
        room.AddToy(Playthings.NestingDolls, 900, 700, height: 42).Named("Small");
    }

    [Fact]
    public void Each_doll_opens_for_a_smaller_one_and_shuts_over_it()
    {
        Carry(Toy("Small"), Toy("Middle").Transform.PositionXY);
        Carry(Toy("Middle"), Toy("Large").Transform.PositionXY);
        Assert.True(Toy("Small").IsChildOf(Toy("Middle")) && Toy("Middle").IsChildOf(Toy("Large")));

        Tap(Toy("Large"));
        Assert.False(IsShown("Middle"));
        LeaveAndComeBack();
        Tap(Toy("Large"));
        Assert.True(IsShown("Middle"));
    }

    [Fact]
    public void A_larger_doll_does_not_fit()
    {
        Carry(Toy("Large"), Toy("Small").Transform.PositionXY);
        Assert.False(Toy("Large").IsChildOf(Toy("Small")));
    }
}
