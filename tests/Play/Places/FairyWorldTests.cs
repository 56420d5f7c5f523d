namespace Play;

/// <summary>What a child tries first in the lands behind the soap bubble, and up on the mountain.</summary>
public class FairyWorldTests : PlaceTest
{
    [Theory]
    [InlineData("FairyHouse", "Fern", 2310, 350, "Mushroom/Seat")]
    [InlineData("FairyHouse", "Fern", 2900, 500, "Dandelion lift/Cup")]
    [InlineData("FairyHouse", "Fern", 3010, 260, "Leaf/Seat")]
    [InlineData("FairyHouse", "Fern", 3060, 620, "Millipede/Seat")]
    [InlineData("FairyHouse", "honey-pot", 1300, 40, "Fairy portraits/Shelf")]
    [InlineData("FairyHouse", "wool-blue", 3232, 200, "Knitting spider/Inside")]
    [InlineData("Campsite", "Jonte", 1800, 180, "Old tree/Seat")]
    [InlineData("Campsite", "Jonte", 450, -820, "Moon/Seat")]
    [InlineData("Campsite", "Jonte", 3080, 210, "Camper/Seat")]
    [InlineData("Campsite", "hedgehog", 2530, 540, "Wish table/Shelf")]
    [InlineData("SkullIsland", "Beach scout", 1060, 180, "Skull rock/Seat")]
    [InlineData("SkullIsland", "Beach scout", 430, 180, "Coral hut/Seat")]
    [InlineData("SkullIsland", "parrot", 800, 120, "Palm/Seat")]
    [InlineData("SkullIsland", "soccer-ball", 3500, 715, "Ferry/Inside")]
    [InlineData("PirateBay", "Plank diver", 960, 190, "Cabin's roof/Seat")]
    [InlineData("WitchKitchen", "frog", 1850, 300, "Juice taps/Shelf")]
    [InlineData("WitchKitchen", "frog", 2466, 270, "Roast shelf/Shelf")]
    [InlineData("WitchKitchen", "teapot", 3990, 310, "Owl's perch/Shelf")]
    [InlineData("GhostRoom", "drum", 1260, 230, "Window sills/Shelf")]
    [InlineData("GhostRoom", "drum", 1764, 380, "Coffin/Door/Inside/Inside")]
    [InlineData("Mountain", "Matteo", 600, 130, "Hut/Seat")]
    [InlineData("Mountain", "Matteo", 2860, 380, "Sledge hill/Standing place")]
    public void There_is_room_on_all_that_looks_like_it(string place, string name, float x, float y, string holder)
    {
        Enter(place);
        Carry(Toy(name), x, y);
        Assert.EndsWith(holder, Toy(name).Transform.Parent!.Path);
    }

    [Theory]
    [InlineData("Campsite", "sandwich", 2825, 500)] // the caterpillar
    [InlineData("GhostRoom", "cupcake", 2620, 490)] // the skeleton
    [InlineData("GhostRoom", "cupcake", 3260, 310)] // the spider
    public void Whoever_has_a_mouth_eats_with_it(string place, string food, float x, float y)
    {
        Enter(place);
        Draggable eaten = Toy(food);
        Carry(eaten, x, y);
        Assert.False(eaten.GameObject.IsActiveInHierarchy);
    }
}
