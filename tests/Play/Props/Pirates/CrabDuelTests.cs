using Content;
using Content.Pirates;

namespace Play;

public class CrabDuelTests() : PropTest(Bench)
{
    private static Transform RedArm => Part<Transform>("Red arm");

    private static void Bench(Stage room)
    {
        room.AddCrabDuel(683, 640).Red.Toy(Pictures.ShipDeck.SwordRed, Stuff.Wood);
        room.Toy(Icons.Banana, Stuff.Plant, 1100, 720, high: 50);
    }

    [Fact]
    public void They_fence_once_both_hold_something_and_let_go_of_nothing_meanwhile()
    {
        float rest = RedArm.LocalAngle;
        Tap(Toy("sword-red"));
        Assert.Equal(0, Travel(() => RedArm.LocalAngle), 0.01f);

        Carry(Toy("banana"), Part<Socket>("Blue arm/Claw"));
        Pass(1);
        Tap(Toy("banana"));
        Pass(0.2f);
        Assert.False(Toy("sword-red").draggableCollider.IsEnabled);
        Assert.True(Travel(() => RedArm.LocalAngle) > 20);

        Pass(3);
        Assert.Equal(rest, RedArm.LocalAngle, 0.1f);
        Carry(Toy("sword-red"), 300, 720);
        Assert.Equal(3, Toy("sword-red").Transform.X, 0.4f);
    }

    [Fact]
    public void Whoever_touches_both_swords_can_take_them_afterwards()
    {
        Carry(Toy("banana"), Part<Socket>("Blue arm/Claw"));
        Finger other = Press(Toy("sword-red"));
        Tap(Toy("banana"));
        other.MoveTo(1, 1).Rest(8).Up();
        Pass(3);
        Carry(Toy("sword-red"), 300, 720);
        Assert.Equal(3, Toy("sword-red").Transform.X, 0.4f);
    }

    [Fact]
    public void Left_in_the_middle_of_a_duel_they_can_begin_another()
    {
        Carry(Toy("banana"), Part<Socket>("Blue arm/Claw"));
        Pass(1);
        Tap(Toy("banana"));
        Pass(0.7f);
        Restart();
        Pass(0.5f);
        Assert.Equal(14, RedArm.LocalAngle, 0.1f);
        Tap(Toy("sword-red"));
        Assert.True(Travel(() => RedArm.LocalAngle) > 20);
    }
}
