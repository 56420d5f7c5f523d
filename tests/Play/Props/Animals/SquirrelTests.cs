using Content;
using Content.Animals;

namespace Play;

public class SquirrelTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddSquirrel((200, 250), (1100, 250));

    [Fact]
    public void It_leaps_to_another_perch_and_looks_where_it_goes()
    {
        Transform squirrel = Part<Transform>("Squirrel");
        float before = squirrel.X;

        Tap("Squirrel");
        WaitSeconds(2.5f);

        Assert.True(squirrel.X > before + 4);
        Assert.Equal(-1, squirrel.LocalScale.X);
    }
}
