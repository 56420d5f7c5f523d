using Content;
using Content.Water;
using Framework.Custom;

namespace Play;

public class PoolHallTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.AddWaterSlide(263, 574);
        room.AddDivingBoard(1043, 574);
        room.AddSwimmingPool(683, 596);
        room.Person(Cast.Max, 60, 740);
        room.Person(Cast.Greta, 150, 740);
    }

    [Theory, InlineData("Max"), InlineData("Greta")]
    public void Slide_and_diving_board_end_in_the_water(string name)
    {
        Carry(Toy(name), Part<Socket>("Water slide/Chute/Top"));
        Pass(5);
        Assert.NotNull(Toy(name).GetComponentAbove<PoolSocket>());

        Carry(Toy(name), 1043 - 190, 200);
        Pass(5);
        Assert.NotNull(Toy(name).GetComponentAbove<PoolSocket>());
    }
}
