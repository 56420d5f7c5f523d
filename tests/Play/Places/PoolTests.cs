using Content;

namespace Play;

public class PoolTests() : PlaceTest(Pool.Definition)
{
    [Fact]
    public void Lamps_hang_also_in_the_aquarium() =>
        Assert.Equal(2, All<Transform>().Count(part => part.Name == "Lamp" && part.X > Here.Place.Point(Pool.AQUARIUM_X, 0).X));

    [Fact]
    public void The_diving_board_throws_nobody_who_swims_there_as_the_child_comes()
    {
        float before = Person("Linh").Transform.X;
        WaitSeconds(2);
        Assert.Equal(before, Person("Linh").Transform.X, tolerance: 0.05f);
    }
}
