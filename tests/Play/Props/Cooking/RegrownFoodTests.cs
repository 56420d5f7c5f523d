using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

public class RegrownFoodTests() : PropTest(Bench)
{
    private static FoodItem Sausage => Toy("sausage-raw").GameObject.GetRequiredComponent<FoodItem>();

    private static string Look => Toy("sausage-raw").GetComponentBelow<SpriteRenderer>()!.Sprite!.Name;

    private static void Bench(Stage room) => room.AddGrill(683, 620).Take(Meats.NewSausage());

    [Fact]
    public void What_grows_back_on_a_lit_grill_is_done_before_it_burns()
    {
        string raw = Look;
        Tap("Grill/Knob");
        Pass(4.5f);
        Assert.True(Sausage.isCooked);
        string done = Look;
        Toy("sausage-raw").DestroyMe(); // eaten
        Pass(Toy("sausage-raw").respawnInterval + 1);
        Assert.Equal((raw, false, false), (Look, Sausage.isCooked, Sausage.isBurned));
        Pass(4);
        Assert.Equal((done, true, false), (Look, Sausage.isCooked, Sausage.isBurned));
    }
}
