using Content;
using Content.Household;

namespace Play;

public class LetterBoxTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.AddLetterBox(683, 622);
        room.Toy(Icons.Envelope, Stuff.Paper, 300, 700, high: 30).AsMail();
        room.Toy(Icons.SoccerBall, Stuff.Ball, 1000, 700, high: 56);
    }

    [Fact]
    public void It_swallows_a_letter_but_no_ball()
    {
        Socket slot = Part<Socket>("Letter box/Inside");
        (Draggable letter, Draggable ball) = (Toy("envelope"), Toy("soccer-ball"));

        Carry(letter, slot.Transform.PositionXY + new Vector2(0, 0.3f));
        Carry(ball, slot.Transform.PositionXY + new Vector2(0, 0.3f));

        Assert.Equal((false, true), (letter.GameObject.IsActiveInHierarchy, ball.GameObject.IsActiveInHierarchy));
    }
}
