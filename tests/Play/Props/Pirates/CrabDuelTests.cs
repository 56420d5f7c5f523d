using Content;
using Content.Pirates;

namespace Play;

public class CrabDuelTests() : PropTest(FurnishRoom)
{
    private static Transform RedArm => Part<Transform>("Red arm");

    private static void FurnishRoom(Stage room)
    {
        room.AddCrabDuel(683, 640).Red.AddToy(Pictures.ShipDeck.SwordRed, Stuff.Wood).FallsOver();
        room.AddToy(Pictures.ShipDeck.SwordBlue, Stuff.Wood, 900, 720).FallsOver();
        room.AddToy(Icons.Banana, Stuff.Plant, 1100, 720, height: 50);
    }

    [Fact]
    public void They_fence_once_both_hold_something_and_let_go_of_nothing_meanwhile()
    {
        float rest = RedArm.LocalAngle;
        Tap(Toy("sword-red"));
        Assert.Equal(0, MeasureMovement(() => RedArm.LocalAngle), 0.01f);

        Carry(Toy("banana"), Part<Socket>("Blue arm/Claw"));
        WaitSeconds(1);
        Tap(Toy("banana"));
        WaitSeconds(0.2f);
        Assert.False(Toy("sword-red").draggableCollider.IsEnabled);
        Assert.True(MeasureMovement(() => RedArm.LocalAngle) > 20);

        WaitSeconds(3);
        Assert.Equal(rest, RedArm.LocalAngle, 0.1f);
        Carry(Toy("sword-red"), 300, 720);
        Assert.Equal(3, Toy("sword-red").Transform.X, 0.4f);
    }

    [Fact]
    public void A_sword_lies_on_the_floor_and_stays_upright_under_the_finger_that_gives_it_back_to_its_crab()
    {
        Draggable sword = Toy("sword-red");
        Socket claw = Part<Socket>("Red arm/Claw");
        Carry(Toy("sword-blue"), Part<Socket>("Blue arm/Claw"));
        Carry(sword, 300, 720);
        Assert.True(sword.draggableCollider.Bounds.Size.X > 2 * sword.draggableCollider.Bounds.Size.Y);

        Finger finger = Hold(sword, Here.Place.Point(300, 500));
        Assert.Equal(0, sword.Transform.Angle, 0.1f);
        Assert.True(sword.draggableCollider.Bounds.Contains(finger.WorldPoint));
        finger.MoveTo(finger.WorldPoint + claw.Transform.PositionXY - sword.Transform.PositionXY).Rest().Up();
        WaitSeconds(1);
        Assert.True(claw.IsHoldingMe(sword.GameObject));
        Assert.Equal(0, sword.Transform.LocalAngle, 0.1f);
    }

    [Fact]
    public void Whoever_touches_both_swords_can_take_them_afterwards()
    {
        Carry(Toy("banana"), Part<Socket>("Blue arm/Claw"));
        Finger other = Press(Toy("sword-red"));
        Tap(Toy("banana"));
        other.MoveTo(1, 1).Rest(8).Up();
        WaitSeconds(3);
        Carry(Toy("sword-red"), 300, 720);
        Assert.Equal(3, Toy("sword-red").Transform.X, 0.4f);
    }

    [Fact]
    public void Left_in_the_middle_of_a_duel_they_can_begin_another()
    {
        Carry(Toy("banana"), Part<Socket>("Blue arm/Claw"));
        WaitSeconds(1);
        Tap(Toy("banana"));
        WaitSeconds(0.7f);
        Restart();
        WaitSeconds(0.5f);
        Assert.Equal(14, RedArm.LocalAngle, 0.1f);
        Tap("Blue crab");
        Assert.True(MeasureMovement(() => RedArm.LocalAngle) > 20);
    }
}
