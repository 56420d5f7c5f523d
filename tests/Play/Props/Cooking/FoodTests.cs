using Content;
using Content.Cooking;

namespace Play;

public class FoodTests() : PropTest(Bench)
{
    private static void Bench(Stage room)
    {
        room.Person(Cast.Zuri, 500, 700);
        room.Food(Icons.Doughnut, 760, 700, high: 60);
        room.Take(Meats.NewSteak(), 900, 700);
        room.Take(Content.Toy.LooseFood(Icons.Cookie, high: 60).Named("Made cookie").MadeOnce(), 1040, 700);
    }

    [Fact]
    public void It_is_eaten_in_bites_and_grows_back()
    {
        Draggable doughnut = Toy("doughnut");
        Finger finger = Hold(doughnut, MouthOf("Zuri"));
        Pass(0.3f);
        Assert.Equal("doughnut-bitten-1", LookOf(doughnut));

        Pass(1.2f);
        Assert.Equal("doughnut-bitten-3", LookOf(doughnut));
        Pass(0.6f);
        Assert.False(doughnut.GameObject.IsActiveSelf);
        finger.Up();

        PassUntil(() => doughnut.GameObject.IsActiveSelf);
        Assert.Equal("doughnut", LookOf(doughnut));
    }

    private static Vector2 MouthOf(string name) => Who(name).socketData.mouth!.Transform.PositionXY;

    private static string LookOf(Draggable food) => food.GetComponentBelow<SpriteRenderer>()!.Sprite!.Name;
}
