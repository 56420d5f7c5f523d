using Content;
using Content.Art;
using Content.Games;
using Content.Household;

namespace Play;

public class LetterBoxTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddLetterBox(683, 622);
        room.AddToy(LetterBoxes.Letter, 300, 700);
        room.AddDrawing(Pictures.Studio.DrawingMum, 420, 700);
        room.AddToy(Balls.SoccerBall, 1000, 700);
    }

    [Theory, InlineData("envelope", 0.3f), InlineData("envelope", -0.6f), InlineData("drawing-mum", 0.3f)]
    public void It_swallows_a_letter_put_high_or_low_on_it_but_no_ball(string mail, float height)
    {
        Socket slot = Part<Socket>("Letter box/Inside");
        Draggable letter = Toy(mail);
        Draggable ball = Toy("soccer-ball");

        Carry(letter, slot.Transform.PositionXY + new Vector2(0, height));
        Carry(ball, slot.Transform.PositionXY + new Vector2(0, height));

        Assert.Equal((false, true), (letter.GameObject.IsActiveInHierarchy, ball.GameObject.IsActiveInHierarchy));
    }
}
