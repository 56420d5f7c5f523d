using Content;
using Content.Cooking;
using Content.Household;

namespace Play;

public class SeatingTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddStool(300, 640);
        room.AddShellSeat(600, 640);
        room.AddSunLounger(960, 640);
        room.AddToy(Foods.RedApple, 100, 740);
        room.AddPerson(Cast.Tilly, 1240, 740);
    }

    [Theory, InlineData("Stool"), InlineData("Shell seat"), InlineData("Sun lounger")]
    public void Things_lie_on_it_and_somebody_still_sits_down(string chair)
    {
        Socket seat = Part<Socket>($"{chair}/Seat");
        Carry(Toy("red-apple"), seat);
        Assert.Equal($"{chair}/Shelf", $"{Toy("red-apple").Transform.Parent!.Parent!.Name}/{Toy("red-apple").Transform.Parent!.Name}");
        Carry(Toy("Tilly"), seat);
        Assert.True(seat.IsHoldingMe(Toy("Tilly").GameObject));
    }
}
