using Content;

namespace Play;

public class ArcadeTests() : PlaceTest(Arcade.Definition)
{
    [Theory]
    [InlineData("Mole machine", 790, 150)]
    [InlineData("Claw machine", 1222, 120)]
    [InlineData("Robot", 1976, 135)]
    [InlineData("Car game", 2730, 115)]
    [InlineData("Car game", 2730, 385)] // below its screen
    [InlineData("Saucer game", 3524, 385)]
    public void Toys_lie_on_the_machines(string machine, float x, float y)
    {
        Carry(Toy("doughnut"), x, y);
        Assert.Equal(machine, Toy("doughnut").Transform.Parent!.Parent!.Name);
    }
}
