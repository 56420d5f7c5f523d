using Content;
using Content.Animals;
using Content.Toys;
using Framework.Extensions;

namespace Play;

public class HeadwearTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room)
    {
        room.AddPet(Species.Dog, 200, 700);
        room.AddToy(CuddlyToys.TeddyBear, 420, 700);
        room.AddToy(CuddlyToys.Mouse, 560, 700);
        room.AddSquirrel((700, 300), (1000, 300));
        room.AddToy(Bags.Chest, 1180, 700);
        room.AddClothing(Clothes.WoollyHat, 900, 744);
        room.AddClothing(Clothes.Sunglasses, 980, 744);
        room.AddClothing(Clothes.Scarf, 1060, 744);
    }

    [Theory, InlineData("Dog"), InlineData("teddy-bear"), InlineData("mouse"), InlineData("Squirrel")]
    public void An_animal_wears_a_hat_and_keeps_it_while_the_room_is_away(string animal)
    {
        Carry(Toy("woolly-hat"), HatPlaceOf(animal));
        LeaveAndComeBack();
        Assert.True(HatPlaceOf(animal).IsHoldingMe(Toy("woolly-hat").GameObject));
    }

    [Fact]
    public void A_bear_keeps_its_hat_wherever_it_is_carried()
    {
        Carry(Toy("woolly-hat"), HatPlaceOf("teddy-bear"));
        Carry(Toy("teddy-bear"), 800, 720);
        Carry(Toy("teddy-bear"), Part<Bag>("Chest").GetComponentBelow<Socket>()!);
        Assert.True(Toy("teddy-bear").IsChildOf(Toy("Chest")));
        Assert.True(HatPlaceOf("teddy-bear").IsHoldingMe(Toy("woolly-hat").GameObject));
    }

    [Theory, InlineData("Dog"), InlineData("teddy-bear"), InlineData("mouse")]
    public void A_hat_that_is_put_down_before_an_animal_stays_on_the_floor(string animal)
    {
        Vector2 foot = Toy(animal).Transform.PositionXY;
        Carry(Toy("woolly-hat"), foot - new Vector2(0, 0.4f));
        Assert.False(HatPlaceOf(animal).IsHoldingMe(Toy("woolly-hat").GameObject));
    }

    [Theory, InlineData("woolly-hat", "Hat Socket"), InlineData("sunglasses", "Face Socket"), InlineData("scarf", "Collar place")]
    public void What_is_let_go_on_a_dogs_body_is_put_on_where_it_belongs(string name, string place)
    {
        Draggable thing = Toy(name);
        Vector2 body = Toy("Dog").draggableCollider.Bounds.Center.XY();
        Carry(thing, body + thing.Transform.PositionXY - thing.draggableCollider.Bounds.Center.XY());
        Assert.True(Part<Socket>($"Dog/{place}").IsHoldingMe(thing.GameObject));
    }

    private static Socket HatPlaceOf(string animal) => Part<Socket>($"{animal}/Hat Socket");
}
