using Content;
using Content.Art;

namespace Play;

public class PinBoardTests() : PropTest(Bench)
{
    private static void Bench(Stage room) => room.AddPinBoard(683, 262);

    [Fact]
    public void It_refuses_a_second_badge_of_a_kind()
    {
        Socket cork = Part<Socket>("Cork");
        Carry(Toy("Second star badge"), cork);
        Assert.Equal(1, cork.Count);
        Carry(Toy("badge-heart"), cork);
        Assert.Equal(2, cork.Count);
    }
}
