using Content;
using Content.Household;

namespace Play;

public class CeilingFanTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddCeilingFan(683);

    [Fact]
    public void It_turns_on_after_a_restart_until_it_is_switched_off()
    {
        Tap("Fan");
        Restart();
        Assert.True(Turns());

        Tap("Fan");
        Assert.False(Turns());

        bool Turns()
        {
            float before = Part<Transform>("fan-blades").LocalAngle;
            Tick(3);
            return before != Part<Transform>("fan-blades").LocalAngle;
        }
    }
}
