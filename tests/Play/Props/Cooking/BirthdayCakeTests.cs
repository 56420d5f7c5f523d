using Content;
using Content.Cooking;

namespace Play;

public class BirthdayCakeTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) =>
        room.AddFurniture("Table", 683, 640).AddShelf(-200, 200, -100).AddToy(BirthdayCakes.Cake, 0);

    [Fact]
    public void A_tap_blows_its_candles_out_and_the_next_lights_them()
    {
        Tap(Toy("birthday-cake"));
        WaitSeconds(1);
        Assert.False(IsShown("birthday-cake/Picture/Flames"));
        LeaveAndComeBack();
        Assert.False(IsShown("birthday-cake/Picture/Flames"));
        Tap(Toy("birthday-cake"));
        WaitSeconds(1);
        Assert.True(IsShown("birthday-cake/Picture/Flames"));
    }
}
