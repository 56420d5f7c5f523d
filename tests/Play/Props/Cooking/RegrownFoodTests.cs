using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

/// <summary>Tests that food that was eaten or thrown away comes back raw, and can be cooked again.</summary>
public class RegrownFoodTests() : PropTest(FurnishRoom)
{
    private static FoodItem Sausage => Toy("sausage-raw").GameObject.GetRequiredComponent<FoodItem>();

    private static string SausagePicture => SpriteOf(Toy("sausage-raw"));

    private static void FurnishRoom(Stage room)
    {
        room.AddGrill(500, 620).AddToy(Meats.Sausage);
        room.AddPizzaOven(1000, 620).AddToy(Pizzas.NewDough());
        room.AddFurniture("Bin", 150, 700).AddBin(0, 0, 100);
    }

    [Fact]
    public void What_grows_back_on_a_lit_grill_is_done_before_it_burns()
    {
        string rawPicture = SausagePicture;
        Tap("Grill/Knob");
        WaitSeconds(4.5f);
        Assert.True(Sausage.isCooked);
        string donePicture = SausagePicture;
        Toy("sausage-raw").DestroyMe(); // as the last bite does
        WaitSeconds(Toy("sausage-raw").respawnInterval + 1);
        Assert.Equal(rawPicture, SausagePicture);
        Assert.False(Sausage.isCooked);
        Assert.False(Sausage.isBurned);
        WaitSeconds(4);
        Assert.Equal(donePicture, SausagePicture);
        Assert.True(Sausage.isCooked);
        Assert.False(Sausage.isBurned);
    }

    [Fact]
    public void Dough_that_has_grown_back_still_becomes_a_pizza_with_slices()
    {
        Draggable dough = Toy("Pizza dough");
        Carry(dough, Part<Socket>("Bin/Inside"));
        WaitSeconds(dough.respawnInterval + 1);
        Tap("Pizza oven/button-red");
        WaitSeconds(5);
        Tap("Pizza oven/Door/pizza-oven-door-1");
        Carry(dough, 750, 745);
        Tap(dough);
        WaitSeconds(1);
        Assert.Single(All<Draggable>(), toy => toy.Name == "Pizza slice");
    }
}
