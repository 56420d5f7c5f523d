using Content;
using Content.Water;
using Framework.Custom;

namespace Play;

public class PoolHallTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddWaterSlide(263, 574);
        room.AddDivingBoard(1043, 574);
        room.AddSwimmingPool(683, 596).FloatingPlace(380).AddToy(Icons.Duck, Stuff.Plastic, height: 44);
        room.AddPerson(Cast.Max, 60, 740);
        room.AddPerson(Cast.Greta, 150, 740);
    }

    [Theory, InlineData("Max"), InlineData("Greta")]
    public void Slide_and_diving_board_end_in_the_water(string name)
    {
        Carry(Toy(name), Part<Socket>("Water slide/Chute/Top"));
        WaitSeconds(5);
        Assert.NotNull(Toy(name).GetComponentAbove<PoolSocket>());

        Carry(Toy(name), 1043 - 190, 200);
        WaitSeconds(5);
        Assert.NotNull(Toy(name).GetComponentAbove<PoolSocket>());
    }

    [Fact]
    public void What_grows_back_in_the_water_weighs_as_much_as_before()
    {
        Draggable duck = Toy("duck");
        float mass = duck.GetComponentAbove<PoolSocket>()!.rigidbody2d.Mass;
        Assert.Equal(0.11f, mass, 0.02f);

        duck.DestroyMe();
        WaitSeconds(duck.respawnInterval + 3);
        Assert.Equal(mass, duck.GetComponentAbove<PoolSocket>()!.rigidbody2d.Mass, 0.01f);
        Assert.False(duck.GetComponentAbove<PoolSocket>()!.isEmpty);
    }
}
