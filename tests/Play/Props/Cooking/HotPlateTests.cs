using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

public class HotPlateTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddFurniture("Worktop", 683, 640).AddHotPlate(0, -100);
        Holder pan = room.AddToy(Cookware.Pan, 200, 720).Inside;
        pan.AddToy(Meats.Sausage, -20);
        pan.AddToy(Meats.FriedEgg, 20);
    }

    [Fact]
    public void It_cooks_what_is_in_the_pan_on_it()
    {
        Tap("knob-off");
        Carry(Toy("Pan"), Part<Stove>("Ring").stoveSocket!);
        WaitSeconds(5);
        Assert.True(Toy("sausage-raw").GameObject.GetRequiredComponent<FoodItem>().isCooked);

        Carry(Toy("egg-raw"), 1000, 720);
        Assert.Equal(1, CountPlaying(Sounds.Kitchen.Sizzle));
        Carry(Toy("sausage-raw"), 1200, 720);
        Assert.Equal(0, CountPlaying(Sounds.Kitchen.Sizzle));
    }
}
