using Content;
using Content.Shops;
using Content.Toys;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Balloons. Held at somebody's mouth, an empty one gets a breath. Two breaths fill it, and the third one bursts it. A whale fills it with
/// helium, and then it flies. Those of a stand are always full of helium, and have a string. A burst balloon comes back after 30 seconds.
/// </summary>
public class BalloonTests() : PropTest(FurnishRoom)
{
    private const string HELIUM_BALLOON = "Helium balloon"; // from the stand
    private const float SIZE_AFTER_ONE_BREATH = 0.7f; // as a share of the full size
    private const float SECONDS_TO_COME_BACK = 32;

    // Units.
    private const float LEAST_CEILING_Y = 6;
    private const float MOST_CEILING_Y = 7;
    private const float LEAST_STRING_LENGTH = 1.4f;
    private const float MOST_STRING_LENGTH = 1.8f;

    private static readonly Vector2 _highInTheAir = new(11, 3); // units

    /// <summary>The balloon that is empty at first.</summary>
    private static Balloon Balloon => Part<Balloon>("Balloon");

    private static float Size => Balloon.inflatedSpriteRenderer.Transform.LocalScale.X;

    private static Vector2 Mouth => Part<Socket>("Zuri/Mouth Socket").Transform.PositionXY;

    private static void FurnishRoom(Stage room)
    {
        room.AddBalloon(Balloons.CORAL, 200, 730);
        room.AddHeliumMachine(420, 650);
        room.AddBalloonStand(700, 650);
        room.AddPerson(Cast.Zuri, 960, 730);
    }

    [Fact]
    public void Two_breaths_fill_it_and_one_too_many_pops_it()
    {
        Finger finger = Hold(Toy("Balloon"), Mouth);
        WaitUntil(() => Balloon.currentCharacterBlowsNeeded == 1, maxSeconds: 2);
        finger.Up();
        WaitSeconds(1);
        Assert.Equal(SIZE_AFTER_ONE_BREATH, Size, precision: 2);
        LeaveAndComeBack();

        // The second breath fills it.
        Hold(Toy("Balloon"), Mouth).Rest(40).Up();
        Assert.True(Balloon.inflatedWithBreath);
        Assert.Equal(1, Size);
        WaitSeconds(2);
        Assert.True(IsShown("Balloon"));

        // The third one bursts it, and an empty balloon comes back.
        Hold(Toy("Balloon"), Mouth).Rest(40).Up();
        WaitSeconds(1);
        Assert.False(IsShown("Balloon"));
        WaitSeconds(SECONDS_TO_COME_BACK);
        Assert.True(IsShown("Balloon/balloon-empty"));
        Assert.False(Balloon.IsInflated);
    }

    [Fact]
    public void Let_go_at_a_mouth_it_gets_a_breath()
    {
        Hold(Toy("Balloon"), Mouth).Up();
        WaitSeconds(1);
        Assert.Equal(SIZE_AFTER_ONE_BREATH, Size, precision: 2);
    }

    [Fact]
    public void One_that_somebody_blew_up_is_touched_where_it_is_seen()
    {
        Finger finger = Hold(Toy("Balloon"), Mouth);
        WaitUntil(() => Balloon.inflatedWithBreath, maxSeconds: 4);
        WaitSeconds(1);
        finger.MoveTo(new Vector2(9, 3)).Rest(10).Up(); // away from the mouth
        WaitSeconds(5);
        Vector3 middleOfPicture = Balloon.inflatedSpriteRenderer.Bounds.Center;
        Vector3 middleOfTouchArea = Toy("Balloon").draggableCollider.Bounds.Center;
        AssertNear(middleOfPicture, middleOfTouchArea, within: 0.1f);
    }

    [Fact]
    public void The_whale_fills_it_and_it_flies_to_the_ceiling_from_where_somebody_breathes_it_in()
    {
        Carry(Toy("Balloon"), Part<Socket>("Helium machine/Nozzle"));
        WaitSeconds(12);
        AssertIsAtCeiling();

        LeaveAndComeBack();
        WaitSeconds(2);
        AssertIsAtCeiling();

        // The finger lets go before the balloon is quite empty. It falls down all the same.
        Finger finger = Hold(Toy("Balloon"), Mouth);
        WaitUntil(() => !Balloon.IsInflated, maxSeconds: 2);
        finger.Up();
        WaitSeconds(2);
        Assert.True(Balloon.Transform.Y < 2);
        Assert.True(IsShown("Balloon/balloon-empty"));
    }

    [Fact]
    public void One_that_was_left_while_the_whale_blew_flies_no_higher_than_the_others()
    {
        Hold(Toy("Balloon"), Part<Socket>("Helium machine/Nozzle").Transform.PositionXY).Up();
        WaitUntil(() => Balloon.inflatedWithHelium, maxSeconds: 1);
        LeaveAndComeBack();
        Carry(Toy("Balloon"), _highInTheAir);
        WaitSeconds(7);
        AssertIsAtCeiling();
    }

    [Fact]
    public void One_from_the_stand_hangs_on_its_string_in_a_hand_flies_off_when_it_is_let_go_and_pops_at_a_tap()
    {
        Draggable balloon = Toy(HELIUM_BALLOON);
        Socket hand = Part<Socket>("Zuri/Hand Left Socket");
        Carry(balloon, hand);
        Assert.Equal(1, hand.Count);
        AssertHangsOnString(balloon, hand);

        Carry(balloon, _highInTheAir);
        WaitSeconds(2);
        Assert.True(balloon.Transform.Y > 4);

        Tap(balloon);
        WaitSeconds(1);
        Assert.False(balloon.GameObject.IsActiveInHierarchy);
        WaitSeconds(SECONDS_TO_COME_BACK);
        Assert.True(balloon.GameObject.IsActiveInHierarchy);
        Assert.True(balloon.GetComponent<Balloon>()!.inflatedWithHelium);
    }

    [Fact]
    public void One_that_is_let_go_on_a_face_stays_in_the_hand_that_takes_it()
    {
        Draggable balloon = Toy(HELIUM_BALLOON);
        Finger finger = Press(balloon);
        finger.MoveTo(finger.WorldPoint + new Vector2(0, 0.1f)).Rest(1); // lifts the balloon off the stand
        finger.MoveTo(Mouth, frames: 4).Rest(10).Up();
        WaitSeconds(4);
        Socket hand = Assert.IsType<Socket>(balloon.GetComponent<DraggableSocketHandler>()!.CurrentSocket);
        AssertHangsOnString(balloon, hand);
    }

    [Fact]
    public void One_that_was_left_as_it_burst_can_be_seen_again_once_it_is_back()
    {
        Tap(Toy(HELIUM_BALLOON));
        LeaveAndComeBack();
        WaitSeconds(SECONDS_TO_COME_BACK);
        Balloon balloon = Part<Balloon>(HELIUM_BALLOON);
        Assert.True(balloon.IsActiveAndEnabled);
        Assert.True(balloon.inflatedSpriteRenderer.IsEnabled);
        Assert.True(balloon.inflatedWithHelium);
    }

    private static void AssertIsAtCeiling() => Assert.InRange(Balloon.Transform.Y, LEAST_CEILING_Y, MOST_CEILING_Y);

    private static void AssertHangsOnString(Draggable balloon, Socket hand) =>
        Assert.InRange(balloon.Transform.Y - hand.Transform.Y, LEAST_STRING_LENGTH, MOST_STRING_LENGTH);
}
