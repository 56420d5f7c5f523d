using Content;
using Content.Shops;
using Content.Toys;
using Framework.Extensions;

namespace Play;

public class BalloonTests() : PropTest(FurnishRoom)
{
    private static Balloon Balloon => Part<Balloon>("Balloon");

    private static float Size => Balloon.inflatedSpriteRenderer.Transform.LocalScale.X;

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
        Assert.Equal(0.7f, Size, precision: 2);
        LeaveAndComeBack();

        Hold(Toy("Balloon"), Mouth).Rest(40).Up();
        Assert.True(Balloon.inflatedWithBreath && Size == 1);
        WaitSeconds(2);
        Assert.True(IsShown("Balloon"));

        Hold(Toy("Balloon"), Mouth).Rest(40).Up();
        WaitSeconds(1);
        Assert.False(IsShown("Balloon"));
        WaitSeconds(32);
        Assert.True(IsShown("Balloon/balloon-empty") && !Balloon.IsInflated);
    }

    [Fact]
    public void Let_go_at_a_mouth_it_gets_a_breath()
    {
        Hold(Toy("Balloon"), Mouth).Up();
        WaitSeconds(1);
        Assert.Equal(0.7f, Size, precision: 2);
    }

    [Fact]
    public void One_that_somebody_blew_up_is_touched_where_it_is_seen()
    {
        Finger finger = Hold(Toy("Balloon"), Mouth);
        WaitUntil(() => Balloon.inflatedWithBreath, maxSeconds: 4);
        WaitSeconds(1);
        finger.MoveTo(new Vector2(9, 3)).Rest(10).Up();
        WaitSeconds(5);
        AssertNear(Balloon.inflatedSpriteRenderer.Bounds.Center, Toy("Balloon").draggableCollider.Bounds.Center, within: 0.1f);
    }

    [Fact]
    public void The_whale_fills_it_and_it_flies_to_the_ceiling_from_where_somebody_breathes_it_in()
    {
        Carry(Toy("Balloon"), Part<Socket>("Helium machine/Nozzle"));
        WaitSeconds(12);
        Assert.InRange(Balloon.Transform.Y, 6, 7);

        LeaveAndComeBack();
        WaitSeconds(2);
        Assert.InRange(Balloon.Transform.Y, 6, 7);

        Finger finger = Hold(Toy("Balloon"), Mouth);
        WaitUntil(() => !Balloon.IsInflated, maxSeconds: 2);
        finger.Up(); // before it is empty
        WaitSeconds(2);
        Assert.True(Balloon.Transform.Y < 2 && IsShown("Balloon/balloon-empty"));
    }

    [Fact]
    public void One_that_was_left_while_the_whale_blew_flies_no_higher_than_the_others()
    {
        Hold(Toy("Balloon"), Part<Socket>("Helium machine/Nozzle").Transform.PositionXY).Up();
        WaitUntil(() => Balloon.inflatedWithHelium, maxSeconds: 1);
        LeaveAndComeBack();
        Carry(Toy("Balloon"), new Vector2(11, 3));
        WaitSeconds(7);
        Assert.InRange(Balloon.Transform.Y, 6, 7);
    }

    [Fact]
    public void One_from_the_stand_hangs_on_its_string_in_a_hand_flies_off_when_it_is_let_go_and_pops_at_a_tap()
    {
        Draggable balloon = Toy("Helium balloon");
        Socket hand = Part<Socket>("Zuri/Hand Left Socket");
        Carry(balloon, hand);
        Assert.Equal(1, hand.Count);
        Assert.InRange(balloon.Transform.Y - hand.Transform.Y, 1.4f, 1.8f);

        Carry(balloon, new Vector2(11, 3));
        WaitSeconds(2);
        Assert.True(balloon.Transform.Y > 4);
        Tap(balloon);
        WaitSeconds(1);
        Assert.False(balloon.GameObject.IsActiveInHierarchy);
        WaitSeconds(32);
        Assert.True(balloon.GameObject.IsActiveInHierarchy && balloon.GetComponent<Balloon>()!.inflatedWithHelium);
    }

    [Fact]
    public void One_that_is_let_go_on_a_face_stays_in_the_hand_that_takes_it()
    {
        Draggable balloon = Toy("Helium balloon");
        Finger finger = Press(balloon);
        finger.MoveTo(finger.WorldPoint + new Vector2(0, 0.1f)).Rest(1).MoveTo(Mouth, frames: 4).Rest(10).Up();
        WaitSeconds(4);
        Socket hand = Assert.IsType<Socket>(balloon.GetComponent<DraggableSocketHandler>()!.CurrentSocket);
        Assert.InRange(balloon.Transform.Y - hand.Transform.Y, 1.4f, 1.8f);
    }

    [Fact]
    public void One_that_was_left_as_it_burst_can_be_seen_again_once_it_is_back()
    {
        Tap(Toy("Helium balloon"));
        LeaveAndComeBack();
        WaitSeconds(32);
        Balloon balloon = Part<Balloon>("Helium balloon");
        Assert.True(balloon.IsActiveAndEnabled && balloon.inflatedSpriteRenderer.IsEnabled && balloon.inflatedWithHelium);
    }

    private static Vector2 Mouth => Part<Socket>("Zuri/Mouth Socket").Transform.PositionXY;
}
