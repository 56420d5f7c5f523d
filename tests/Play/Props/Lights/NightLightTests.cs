using Content;
using Content.Lights;

namespace Play;

public class NightLightTests() : PropTest(FurnishRoom)
{
    private static bool IsLit => IsShown("Night light/Picture/Lit");

    private static void FurnishRoom(Stage room) => room.AddFurniture("Stool", 600, 740).AddShelf(-60, 60, -120).AddNightLight(0);

    [Fact]
    public void It_lights_up_at_nightfall_and_stays_as_it_was_tapped_also_at_the_next_visit()
    {
        Tap(Toy("Night light"));
        LeaveAndComeBack();
        Assert.True(IsLit);
        Tap(Toy("Night light"));

        Sky.SetDayTime(false);
        Assert.True(IsLit);
        Tap(Toy("Night light"));
        LeaveAndComeBack();
        Assert.False(IsLit);
    }

    [Fact]
    public void Thrown_away_at_night_it_grows_back_lit()
    {
        Sky.SetDayTime(false);
        Toy("Night light").DestroyMe();
        WaitSeconds(Toy("Night light").respawnInterval + 1);
        Assert.True(IsLit);
    }
}
