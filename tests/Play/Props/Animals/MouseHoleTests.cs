using Content;
using Content.Animals;

namespace Play;

public class MouseHoleTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddMouseHole(683);
        room.AddFood(Icons.CheeseWedge, 300, 720, height: 40);
    }

    [Fact]
    public void Its_mouse_dances_and_takes_cheese_in_for_supper()
    {
        Tap("Mouse hole");
        WaitSeconds(0.3f);
        Assert.Equal("Dance", Part<Animator>("Mouse hole").StateName);
        WaitUntil(() => Part<Animator>("Mouse hole").StateName == "Default");

        Carry(Toy("cheese-wedge"), Part<Transform>("Mouse hole").PositionXY + new Vector2(0, 0.4f));
        WaitSeconds(0.6f); // the mouse goes in before its cheese disappears
        Assert.False(IsShown("Mouse hole/Mouse"));
        Assert.True(IsShown("cheese-wedge"));
        WaitUntil(() => IsShown("Mouse hole/Mouse"));
        Assert.False(IsShown("cheese-wedge"));
    }

    [Fact]
    public void It_goes_hungry_if_its_cheese_is_taken_away_again()
    {
        Carry(Toy("cheese-wedge"), Part<Socket>("Mouse hole/Supper"));
        WaitSeconds(1);
        Carry(Toy("cheese-wedge"), 300, 720);
        AssertStaysSilent(Sounds.Food.Munch[0], seconds: 4);
        Assert.True(IsShown("Mouse hole/Mouse"));
        Assert.True(IsShown("cheese-wedge"));
    }
}
