using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

public class HotPlateTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.Stand("Worktop", 683, 640).AddHotPlate(0, -100);
        Cookware.NewPan().On(room, 200, 720).Inside.Take(Meats.NewSausage());
    }

    [Fact]
    public void It_cooks_what_is_in_the_pan_on_it()
    {
        Tap("knob-off");
        Carry(Toy("Pan"), Part<Stove>("Ring").stoveSocket!);
        Pass(5);
        Assert.True(Toy("sausage-raw").GameObject.GetRequiredComponent<FoodItem>().isCooked);
    }
}
