using Content;
using Content.Cooking;
using Framework.Extensions;

namespace Play;

public class SauceTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddToy(Foods.Waffle, 200, 720);
        room.AddToy(Meats.Sausage, 420, 720);
        room.AddToy(Foods.HotDog, 530, 720);
        room.AddToy(Foods.RedApple, 640, 720);
        room.AddToy(Sauces.NewKetchup(), 900, 720);
        room.AddToy(Foods.HoneyPot, 1060, 720);
    }

    [Theory]
    [InlineData("honey-pot", "waffle", 1)]
    [InlineData("sauce-ketchup", "hot-dog", 1)]
    [InlineData("honey-pot", "sausage-raw", 1)]
    [InlineData("honey-pot", "red-apple", 0)]
    public void Let_go_over_it_at_once_a_sauce_runs_onto_what_is_eaten_with_sauce(string sauce, string food, int stripes)
    {
        Drag(Toy(sauce).draggableCollider.Bounds.Center.XY(), Toy(food).Transform.PositionXY + new Vector2(0, 0.6f), frames: 6);
        WaitSeconds(1);
        Assert.Equal(stripes, (Toy(food).GetComponent<FoodItem>()!.condiments ?? []).Count(stripe => stripe.spriteRenderer!.IsEnabled));
    }
}
