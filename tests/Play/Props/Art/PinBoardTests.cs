using Content;
using Content.Art;
using Content.Household;

namespace Play;

public class PinBoardTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddPinBoard(683, 262);
        room.AddToy(LetterBoxes.LoveLetter, 300, 740);
        room.AddDrawing(Pictures.Studio.DrawingMum, 420, 740);
    }

    [Theory, InlineData("love-letter"), InlineData("drawing-mum")]
    public void Letters_and_drawings_hang_on_it_until_they_are_taken_off(string paper)
    {
        Socket cork = Part<Socket>("Cork");
        Carry(Toy(paper), cork);
        Assert.True(Toy(paper).IsChildOf(cork));
        Carry(Toy(paper), 300, 740);
        Assert.False(Toy(paper).IsChildOf(cork));
    }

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
