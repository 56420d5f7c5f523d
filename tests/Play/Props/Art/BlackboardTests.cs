using Content;
using Content.Art;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests of the blackboard. The chalk or sponge that was tapped last jumps to any finger on the board, and goes back to the ledge
/// below it when the finger leaves.
/// </summary>
public class BlackboardTests() : PropTest(FurnishRoom)
{
    private const float TOP_EDGE = 1.16f; // units above the middle of the board

    private static Blackboard Slate => Part<Blackboard>("Slate");

    private static Vector2 Middle => Slate.Transform.PositionXY;

    private static void FurnishRoom(Stage room) => room.AddBlackboard(683, 300);

    [Fact]
    public void The_chalk_that_was_tapped_follows_the_finger_as_far_as_the_edge_and_goes_back()
    {
        Tap("chalk-blue");
        BlackboardChalk blue = Part<BlackboardChalk>("chalk-blue");
        Assert.Same(blue, Slate.currentChalk.obj);
        WaitSeconds(0.5f);
        Vector2 ledge = blue.Transform.PositionXY;

        Finger finger = FingerDown(Middle).MoveTo(Middle + new Vector2(0.5f, 0.5f), frames: 3);
        AssertNear(Middle + new Vector2(0.5f, 0.5f), blue.Transform.PositionXY);
        Assert.Equal(1, CountPlaying(Sounds.Studio.Chalk));
        finger.MoveTo(Middle + new Vector2(0.5f, 3), frames: 3);
        AssertNear(Middle + new Vector2(0.5f, TOP_EDGE), blue.Transform.PositionXY);

        FingerDown(Middle - Vector2.One).MoveTo(Middle - Vector2.UnitX, frames: 2).Up(); // a second finger is turned away
        AssertNear(Middle + new Vector2(0.5f, TOP_EDGE), blue.Transform.PositionXY);

        finger.Up();
        WaitSeconds(0.5f);
        AssertNear(ledge, blue.Transform.PositionXY);
        Assert.Equal(90, MathF.Round(blue.Transform.LocalAngle));
        Assert.Equal(0, CountPlaying(Sounds.Studio.Chalk));
    }

    [Theory, InlineData("chalk-white", false), InlineData("chalk-blue", false), InlineData("sponge", true)]
    public void Dragged_onto_the_board_a_chalk_draws_and_the_sponge_wipes_without_a_tap_before(string name, bool wipes)
    {
        BlackboardChalk stick = Part<BlackboardChalk>(name);
        Vector2 ledge = stick.Transform.PositionXY;

        Finger finger = Press(stick.GetRequiredComponent<Clickable>()).MoveTo(Middle, frames: 10);
        AssertNear(Middle, stick.Transform.PositionXY);
        Assert.Equal(1, CountPlaying(wipes ? Sounds.Studio.Wipe : Sounds.Studio.Chalk));
        Assert.Equal(stick, Slate.currentChalk.obj);
        WaitSeconds(0.3f);
        AssertNear(Middle, stick.Transform.PositionXY);

        finger.Up();
        WaitSeconds(0.5f);
        AssertNear(ledge, stick.Transform.PositionXY);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Closed_in_the_middle_of_a_stroke_the_chalk_lies_on_its_ledge_again_and_is_still_chosen(bool afterRestart)
    {
        Tap("chalk-blue");
        WaitSeconds(0.5f);
        Vector2 ledge = Part<BlackboardChalk>("chalk-blue").Transform.PositionXY;
        FingerDown(Middle).MoveTo(Middle + Vector2.One, frames: 3);
        if (afterRestart) Restart();
        else LeaveAndComeBack();
        WaitSeconds(0.5f);

        BlackboardChalk blue = Part<BlackboardChalk>("chalk-blue");
        AssertNear(ledge, blue.Transform.PositionXY);
        Finger finger = FingerDown(Middle).MoveTo(Middle + Vector2.One, frames: 3);
        AssertNear(Middle + Vector2.One, blue.Transform.PositionXY);
        finger.Up();
        WaitSeconds(0.5f);
        AssertNear(ledge, blue.Transform.PositionXY);
    }

    [Fact]
    public void A_sponge_that_is_needed_while_it_hops_lies_straight_afterwards()
    {
        Tap("sponge");
        WaitSeconds(0.1f);
        FingerDown(Middle).MoveTo(Middle + Vector2.One, frames: 3).Up();
        WaitSeconds(0.5f);
        Assert.Equal(0, Part<BlackboardChalk>("sponge").Transform.LocalAngle);
    }

    [Fact]
    public void Changed_for_another_in_the_middle_of_a_stroke_a_chalk_lies_among_the_others_again()
    {
        Tap("chalk-blue");
        BlackboardChalk blue = Part<BlackboardChalk>("chalk-blue");
        BlackboardChalk pink = Part<BlackboardChalk>("chalk-pink");
        int orderOnLedge = blue.Sprite.SortingOrder;
        Finger finger = FingerDown(Middle).MoveTo(Middle + Vector2.One, frames: 3);
        Tap("chalk-pink");
        finger.MoveTo(Middle, frames: 3);
        AssertNear(Middle, pink.Transform.PositionXY);
        finger.Up();
        Assert.Equal(orderOnLedge, blue.Sprite.SortingOrder);
        Assert.Equal(orderOnLedge, pink.Sprite.SortingOrder);
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"It is at {actual}, not at {expected}.");
}
