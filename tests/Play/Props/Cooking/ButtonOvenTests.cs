using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

public class ButtonOvenTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.AddPizzaOven(900, 620);
        room.Take(Meats.NewSteak(), 300, 720);
    }

    [Fact]
    public void Raw_food_that_is_taken_out_while_it_runs_is_done_all_the_same()
    {
        Carry(Toy("steak-raw"), Part<Oven>("Pizza oven").ovenSocket);
        Tap("Pizza oven/button-red");
        Pass(1.5f);
        Tap("Pizza oven/Door/pizza-oven-door-1");
        Carry(Toy("steak-raw"), 1200, 720);
        Pass(4);
        Assert.True(Part<FoodItem>("steak-raw").isCooked);
    }
}
