using Content;
using Content.Vehicles;

namespace Play.Vehicles;

public class TrafficLightTests() : PropTest(FurnishRoom)
{
    private static string Lit => string.Join(' ', All<SpriteRenderer>().Select(lamp => lamp.Name).Where(name => name.EndsWith("-on")));

    private static void FurnishRoom(Stage room) => room.AddTrafficLight(683, 700);

    [Fact]
    public void Its_button_brings_green_for_a_while_and_works_again_if_the_child_left_meanwhile()
    {
        foreach (bool leaves in new bool[] { false, true })
        {
            Assert.Equal("traffic-lamp-red-on", Lit);
            Tap("Traffic light/Button");
            WaitSeconds(3.6f);
            Assert.Equal("traffic-lamp-green-on", Lit);
            if (leaves) LeaveAndComeBack();
            else WaitSeconds(8.5f);
        }
        Tap("Traffic light/Button");
        WaitSeconds(3.6f);
        Assert.Equal("traffic-lamp-green-on", Lit);
    }
}
