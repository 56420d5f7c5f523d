using Content;
using Content.Pirates;

namespace Play;

/// <summary>
/// Tests two crabs that fence with whatever is in their claws. The red one has a sword from the beginning. A duel begins at a tap on a crab
/// or a weapon, once both claws are full.
/// </summary>
public class CrabDuelTests() : PropTest(FurnishRoom)
{
    private const float RESTING_ANGLE = 14; // degrees by which the red arm is raised
    private const float LEAST_SWING = 20; // degrees by which an arm moves in a duel, at least

    private static Transform RedArm => Part<Transform>("Red arm");

    private static Socket RedClaw => Part<Socket>("Red arm/Claw");

    private static Socket BlueClaw => Part<Socket>("Blue arm/Claw");

    private static void FurnishRoom(Stage room)
    {
        room.AddCrabDuel(683, 640).Red.AddToy(Pictures.ShipDeck.SwordRed, Stuff.Wood).FallsOver();
        room.AddToy(Pictures.ShipDeck.SwordBlue, Stuff.Wood, 900, 720).FallsOver();
        room.AddToy(Icons.Banana, Stuff.Plant, 1100, 720, height: 50);
    }

    [Fact]
    public void They_fence_once_both_hold_something_and_let_go_of_nothing_meanwhile()
    {
        float restingAngle = RedArm.LocalAngle;
        Tap(Toy("sword-red")); // the blue claw is empty
        Assert.Equal(0, MeasureSwing(), 0.01f);

        Carry(Toy("banana"), BlueClaw);
        WaitSeconds(1);
        Tap(Toy("banana"));
        WaitSeconds(0.2f);
        Assert.False(Toy("sword-red").draggableCollider.IsEnabled); // no finger can take it
        Assert.True(MeasureSwing() > LEAST_SWING);

        WaitSeconds(3); // the duel is over
        Assert.Equal(restingAngle, RedArm.LocalAngle, 0.1f);
        AssertRedSwordCanBeTaken();
    }

    [Fact]
    public void A_sword_lies_on_the_floor_and_stays_upright_under_the_finger_that_gives_it_back_to_its_crab()
    {
        Draggable sword = Toy("sword-red");
        Carry(Toy("sword-blue"), BlueClaw);
        Carry(sword, 300, 720);
        Vector3 sizeOnFloor = sword.draggableCollider.Bounds.Size;
        Assert.True(sizeOnFloor.X > 2 * sizeOnFloor.Y);

        Finger finger = Hold(sword, Here.Place.Point(300, 500));
        Assert.Equal(0, sword.Transform.Angle, 0.1f);
        Assert.True(sword.draggableCollider.Bounds.Contains(finger.WorldPoint));

        Vector2 wayToClaw = RedClaw.Transform.PositionXY - sword.Transform.PositionXY;
        finger.MoveTo(finger.WorldPoint + wayToClaw).Rest().Up();
        WaitSeconds(1);
        Assert.True(RedClaw.IsHoldingMe(sword.GameObject));
        Assert.Equal(0, sword.Transform.LocalAngle, 0.1f);
    }

    [Fact]
    public void Whoever_touches_both_swords_can_take_them_afterwards()
    {
        Carry(Toy("banana"), BlueClaw);
        Finger fingerOnSword = Press(Toy("sword-red"));
        Tap(Toy("banana")); // begins the duel, which takes the sword from the first finger
        fingerOnSword.MoveTo(1, 1).Rest(8).Up();
        WaitSeconds(3);
        AssertRedSwordCanBeTaken();
    }

    [Fact]
    public void Left_in_the_middle_of_a_duel_they_can_begin_another()
    {
        Carry(Toy("banana"), BlueClaw);
        WaitSeconds(1);
        Tap(Toy("banana"));
        WaitSeconds(0.7f); // a duel takes more than two seconds
        Restart();
        WaitSeconds(0.5f);
        Assert.Equal(RESTING_ANGLE, RedArm.LocalAngle, 0.1f);
        Tap("Blue crab");
        Assert.True(MeasureSwing() > LEAST_SWING);
    }

    /// <summary>Returns by how many degrees the red arm moves in the next seconds.</summary>
    private float MeasureSwing() => MeasureMovement(() => RedArm.LocalAngle);

    private void AssertRedSwordCanBeTaken()
    {
        const float X = 300;

        Carry(Toy("sword-red"), X, 720);
        Assert.Equal(Board.Units(X), Toy("sword-red").Transform.X, 0.4f);
    }
}
