namespace Play;

/// <summary>What is the same from the cellar to the bedroom.</summary>
public class HomeTests : PlaceTest
{
    [Theory]
    [InlineData("Bedroom", "soccer-ball", 1500, 140, "Wardrobe")]
    [InlineData("Bedroom", "soccer-ball", 5400, 420, "Machine")]
    [InlineData("Bedroom", "mouse", 3900, 690, "Remote-controlled car")]
    [InlineData("Bedroom", "mouse", 4160, 710, "Toy car")]
    [InlineData("LivingRoom", "soccer-ball", 3540, 190, "Wall bed")]
    [InlineData("LivingRoom", "Pia", 850, 620, "Trunk")]
    [InlineData("LivingRoom", "Pia", 1926, 590, "Log basket")]
    [InlineData("LivingRoom", "Zuri", 1234, 680, "cushion-purple")]
    [InlineData("Bathroom", "soap", 1190, 384, "Toilet")]
    [InlineData("Kitchen", "Bo", 868, 470, "Sink")]
    [InlineData("Kitchen", "Bo", 2222, 390, "Dumb waiter")]
    [InlineData("Cellar", "Fifi", 580, 620, "Washing basket")]
    [InlineData("Cellar", "soccer-ball", 3220, 380, "Iron stove")]
    [InlineData("Cellar", "soccer-ball", 3400, 590, "rack-tray")]
    [InlineData("Cellar", "Fifi", 1736, 620, "Vacuum cleaner")]
    public void All_that_looks_as_if_it_had_room_takes_what_is_let_go_there(string place, string name, float x, float y, string holder)
    {
        Enter(place);
        Draggable thing = Toy(name);
        Carry(thing, x, y);
        Assert.Contains($"/{holder}/", thing.Transform.Path);
    }

    [Fact]
    public void A_cat_is_fed_in_its_basket()
    {
        Enter("LivingRoom");
        Carry(Toy("cupcake"), 2664, 670);
        Assert.True(Toy("cupcake").IsRespawning);
    }
}
