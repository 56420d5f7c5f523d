using Content;
using Content.Cooking;

namespace Play;

public class ToppingTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        Surface table = room.AddFurniture("Table", 683, 640).AddShelf(-600, 600, -100);
        table.AddToy(Foods.Shortcake, -300);
        table.AddToy(Ices.NewSundaeGlass(), 0);
        table.AddToy(Foods.Strawberry, 300);
        table.AddToy(Foods.Cherries, 400);
        table.AddToy(CakeMixers.NewCake(Pictures.CastleKitchen.CakeLemon1).Named("Lemon cake"), -500);
        room.AddPerson(Cast.Zuri, 1220, 740);
    }

    [Theory, InlineData("shortcake"), InlineData("Sundae glass")]
    public void A_strawberry_goes_on_a_cake_and_into_a_glass_and_is_eaten_first(string dish)
    {
        Draggable below = Toy(dish);
        Draggable strawberry = Toy("strawberry");
        Carry(strawberry, new Vector2(below.Transform.X, below.draggableCollider.Bounds.Max.Y - 0.1f));
        Assert.True(strawberry.IsChildOf(below));

        Carry(below, Person("Zuri").socketData.mouth!.Transform.PositionXY - new Vector2(0, 0.5f));
        Assert.True(strawberry.IsRespawning);
        Assert.False(below.IsRespawning);
    }

    [Fact]
    public void What_is_on_a_cake_lies_beside_it_once_that_is_cut_and_outlasts_it()
    {
        Draggable cake = Toy("Lemon cake");
        Draggable cherries = Toy("cherries");
        var top = new Vector2(cake.Transform.X, cake.draggableCollider.Bounds.Max.Y - 0.1f);
        Carry(cherries, top);
        Assert.True(cherries.IsChildOf(cake));

        Tap(cake);
        Assert.False(cherries.IsChildOf(cake));
        Carry(cherries, top);
        Assert.False(cherries.IsChildOf(cake));
        for (int slice = 0; slice < 4 && cake != null; slice++) Tap(cake);
        WaitSeconds(1);
        Assert.True(cake == null && cherries is { IsRespawning: false, GameObject.IsActiveInHierarchy: true });
    }

    [Fact]
    public void What_is_put_down_beside_a_cake_stays_on_the_table()
    {
        Draggable cake = Toy("shortcake");
        Carry(Toy("strawberry"), new Vector2(cake.draggableCollider.Bounds.Max.X + 0.3f, cake.Transform.Y + 0.05f));
        Assert.Equal(cake.Transform.Parent, Toy("strawberry").Transform.Parent);
    }
}
