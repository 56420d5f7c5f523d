namespace Play;

/// <summary>The harbour, and all to which one gets from there.</summary>
public class SeasideTests : PlaceTest
{
    [Theory]
    [InlineData("Harbour", "Sailor", 3700, 300, "Aboard/Shelf")]
    [InlineData("Harbour", "Sailor", 1740, 440, "On the Pier/Shelf")] // with the feet a little too low
    [InlineData("Harbour", "Sailor", 2600, 540, "Sea/Shelf")]
    [InlineData("Harbour", "beach-ball", 825, 470, "Bubble/Ride/Inside")]
    [InlineData("Hub", "doughnut", 880, 380, "Rain cloud/Shelf")]
    [InlineData("Hub", "doughnut", 3040, 300, "Bubble/Inside")]
    [InlineData("Hub", "Selma", 880, 400, "Rain cloud/Seat")]
    [InlineData("Pool", "Thabo", 5234, 480, "Touch tub/Bath")]
    [InlineData("SeaBed", "Tarn", 2080, 200, "Wreck/Seat")]
    [InlineData("SeaBed", "camera", 2780, 610, "Turtle/Shelf")]
    [InlineData("ShipCabin", "teddy-bear", 1100, 470, "Captain's bed/Shelf")]
    [InlineData("ShipCabin", "Marigold", 3964, 560, "Gold heap/Seat")]
    [InlineData("ShipDeck", "lobster", 1190, 270, "Nest/Inside")]
    [InlineData("ShipGalley", "Pepper", 1341, 530, "Submarine machine/Seat")]
    public void There_is_room_on_all_that_looks_like_it(string place, string name, float x, float y, string where)
    {
        Enter(place);
        Carry(Toy(name), x, y);
        Assert.EndsWith(where, Toy(name).Transform.Parent!.Path);
    }
}
