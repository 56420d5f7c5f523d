using Content;
using Content.Household;
using Framework.Actions;

namespace Play;

public class GlassCaseTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddGlassCase(683, 640).AddToy(Icons.Trophy, Stuff.Metal, height: 78);

    [Fact]
    public void The_treasures_are_out_of_reach_until_the_cases_button_lifts_the_glass()
    {
        Assert.Null(Reach.FindTouchableSpot(Toy("trophy")));

        Tap("Glass case/case-button-off");
        WaitSeconds(1);

        Assert.NotNull(Reach.FindTouchableSpot(Toy("trophy")));
    }

    [Fact]
    public void Saved_on_its_way_down_the_glass_gets_there_at_the_next_visit()
    {
        Transform Glass() => Part<Transform>("Glass case/Glass");
        Vector2 down = Glass().LocalXY;
        ActionTransform lift = Glass().GetRequiredComponent<ActionTransform>();
        lift.Execute();
        WaitSeconds(1);
        lift.Revert();
        Tick(2);

        Restart();
        WaitSeconds(1);
        AssertNear(down, Glass().LocalXY, within: 0.001f);
    }
}
