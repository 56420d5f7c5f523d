namespace Play;

/// <summary>A child lets go of things and people on all that looks as if it held them, or had a mouth for them.</summary>
public class HoldingTests : PlaceTest
{
    /// <param name="x">Where a finger lets go of it, in pixels.</param>
    [Theory]
    [InlineData("Arcade", "doughnut", 790, 150, "Mole machine")]
    [InlineData("Arcade", "doughnut", 1222, 120, "Claw machine")]
    [InlineData("Arcade", "doughnut", 1976, 135, "Robot")]
    [InlineData("Arcade", "doughnut", 2730, 115, "Car game")]
    [InlineData("Arcade", "doughnut", 2730, 385, "Car game")] // below its screen
    [InlineData("Arcade", "doughnut", 3524, 385, "Saucer game")]
    [InlineData("Ballroom", "cat", 200, 580, "Step")]
    [InlineData("Ballroom", "Aurelio", 280, 400, "Step")]
    [InlineData("Ballroom", "ring", 750, 715, "heart-with-ribbon")]
    [InlineData("Ballroom", "cat", 1678, 740, "Dancer")]
    [InlineData("Ballroom", "love-letter", 2380, 660, "Music stand")]
    [InlineData("Ballroom", "Aurelio", 2540, 490, "Bandstand")]
    [InlineData("Ballroom", "cat", 2540, 580, "Bandstand")]
    [InlineData("Ballroom", "cat", 2640, 742, "top-hat")] // held by its middle, over that of the hat
    [InlineData("Ballroom", "glass-slipper", 3465, 480, "Crown stand")]
    [InlineData("Bathroom", "soap", 1190, 384, "Toilet")]
    [InlineData("Bedroom", "soccer-ball", 1500, 140, "Wardrobe")]
    [InlineData("Bedroom", "mouse", 3900, 690, "Remote-controlled car")]
    [InlineData("Bedroom", "mouse", 4160, 710, "Toy car")]
    [InlineData("Bedroom", "soccer-ball", 5400, 420, "Machine")]
    [InlineData("Cafe", "pancakes", 510, 510, "Bench")]
    [InlineData("Cafe", "hot-dog", 1150, 190, "Drinks machine")]
    [InlineData("Cafe", "hot-dog", 1300, 400, "Supplies")] // before the drink machine
    [InlineData("Cafe", "hot-dog", 2340, 490, "Candy cart")]
    [InlineData("Cafe", "hot-dog", 4720, 430, "Pizza oven")]
    [InlineData("Campsite", "Jonte", 450, -820, "Moon/Seat")]
    [InlineData("Campsite", "Jonte", 1800, 180, "Old tree/Seat")]
    [InlineData("Campsite", "hedgehog", 2530, 540, "Wish table/Shelf")]
    [InlineData("Campsite", "Jonte", 3080, 210, "Camper/Seat")]
    [InlineData("CastleKitchen", "teddy-bear", 470, 165, "Hearth")]
    [InlineData("CastleKitchen", "cookie", 1732, 276, "Penguin/Mouth")]
    [InlineData("CastleKitchen", "straw-hat", 1732, 230, "Penguin/scoop-machine")]
    [InlineData("CastleKitchen", "teddy-bear", 3110, 340, "Sewing machine/Machine")]
    [InlineData("CastleKitchen", "straw-hat", 3664, 450, "Mannequin")]
    [InlineData("Cellar", "Fifi", 580, 620, "Washing basket")]
    [InlineData("Cellar", "Fifi", 1736, 620, "Vacuum cleaner")]
    [InlineData("Cellar", "soccer-ball", 3220, 380, "Iron stove")]
    [InlineData("Cellar", "soccer-ball", 3400, 590, "rack-tray")]
    [InlineData("Club", "Quincy", 980, 400, "Footlights")] // beside the curtain
    [InlineData("Club", "maracas", 1460, 520, "Footlights")]
    [InlineData("Club", "maracas", 2730, 490, "Bean bag")]
    [InlineData("Fairground", "kite", 500, 430, "Ticket booth")]
    [InlineData("Fairground", "Dodie", 700, 530, "Carousel/Shelf")]
    [InlineData("Fairground", "puppet-knight-1", 1870, 520, "Gondola/Seat")]
    [InlineData("FairyGarden", "Clover", 250, 320, "Red cap")]
    [InlineData("FairyGarden", "yo-yo", 450, 463, "Giant daisy")]
    [InlineData("FairyGarden", "owl", 1100, 386, "Rainbow tree")]
    [InlineData("FairyGarden", "strawberry", 1130, 332, "Chameleon")]
    [InlineData("FairyGarden", "Clover", 1180, 235, "Rainbow tree")]
    [InlineData("FairyGarden", "yo-yo", 1510, 503, "Vine swing")]
    [InlineData("FairyGarden", "frog", 1760, 677, "lily-pad-flower")]
    [InlineData("FairyGarden", "Clover", 1900, 705, "Pond/Bath")]
    [InlineData("FairyGarden", "hedgehog", 1982, 759, "Nest")]
    [InlineData("FairyGarden", "Clover", 2506, 760, "Stream")]
    [InlineData("FairyGarden", "frog", 2506, 762, "Stream")]
    [InlineData("FairyGarden", "Clover", 2620, 625, "Bridge")]
    [InlineData("FairyGarden", "red-paper-lantern", 2820, 115, "Lamp vine")]
    [InlineData("FairyGarden", "blueberries", 2880, 377, "Parrot's stand")]
    [InlineData("FairyGarden", "Clover", 3800, 295, "Snail bus")]
    [InlineData("FairyGarden", "strawberry", 4070, 472, "Head/Mouth")]
    [InlineData("FairyHouse", "honey-pot", 1300, 40, "Fairy portraits/Shelf")]
    [InlineData("FairyHouse", "Fern", 2310, 350, "Mushroom/Seat")]
    [InlineData("FairyHouse", "Fern", 2900, 500, "Dandelion lift/Cup")]
    [InlineData("FairyHouse", "Fern", 3010, 260, "Leaf/Seat")]
    [InlineData("FairyHouse", "Fern", 3060, 620, "Millipede/Seat")]
    [InlineData("FairyHouse", "wool-blue", 3232, 200, "Knitting spider/Inside")]
    [InlineData("Farm", "goose", 1800, 190, "Barn")]
    [InlineData("Farm", "snail", 3910, 480, "Rail")]
    [InlineData("Garden", "snail", 4000, 430, "Bee hive")]
    [InlineData("GhostRoom", "drum", 1260, 230, "Window sills/Shelf")]
    [InlineData("GhostRoom", "drum", 1764, 380, "Coffin/Door/Inside/Inside")]
    [InlineData("Harbour", "beach-ball", 825, 470, "Bubble/Ride/Inside")]
    [InlineData("Harbour", "Sailor", 1740, 440, "On the Pier/Shelf")] // with the feet a little too low
    [InlineData("Harbour", "Sailor", 2600, 540, "Sea/Shelf")]
    [InlineData("Harbour", "Sailor", 3700, 300, "Aboard/Shelf")]
    [InlineData("Harbour", "Sailor", 5440, 590, "Sea/Shelf")] // before the rock
    [InlineData("Hub", "doughnut", 880, 380, "Rain cloud/Shelf")]
    [InlineData("Hub", "Selma", 880, 400, "Rain cloud/Seat")]
    [InlineData("Hub", "doughnut", 3040, 300, "Bubble/Inside")]
    [InlineData("Kitchen", "Bo", 868, 470, "Sink")]
    [InlineData("Kitchen", "cheese-wedge", 855, 333, "Window/Shelf")] // and not in the sink below
    [InlineData("Kitchen", "Bo", 2222, 390, "Dumb waiter")]
    [InlineData("LivingRoom", "Pia", 850, 620, "Trunk")]
    [InlineData("LivingRoom", "Zuri", 1234, 680, "cushion-purple")]
    [InlineData("LivingRoom", "Pia", 1926, 590, "Log basket")]
    [InlineData("LivingRoom", "soccer-ball", 3540, 190, "Wall bed")]
    [InlineData("Mountain", "Matteo", 600, 130, "Hut/Seat")]
    [InlineData("Mountain", "Matteo", 2860, 380, "Sledge hill/Standing place")]
    [InlineData("PirateBay", "Plank diver", 960, 190, "Cabin's roof/Seat")]
    [InlineData("Playground", "chestnut", 2662, 322, "Kiosk counter/Mouth")]
    [InlineData("Playground", "Ravi", 3350, 440, "Climbing frame")]
    [InlineData("Playground", "Ravi", 3530, 440, "Climbing frame")]
    [InlineData("Pool", "Thabo", 5234, 480, "Touch tub/Bath")]
    [InlineData("PuzzleIsland", "parrot", 524, 250, "Sleepy head/Shelf")] // its nest
    [InlineData("PuzzleIsland", "crab", 918, 200, "Rope bridge/Shelf")]
    [InlineData("PuzzleIsland", "Nuri", 918, 290, "Rope bridge/Standing place")] // between two others
    [InlineData("PuzzleIsland", "crab", 1274, 250, "Giving head/Shelf")]
    [InlineData("PuzzleIsland", "Nuri", 1274, 250, "Giving head/Standing place")]
    [InlineData("PuzzleIsland", "wish-drum", 1274, 690, "Giving hands/Inside")]
    [InlineData("PuzzleIsland", "Nuri", 1384, 460, "Cloud/Shelf")]
    [InlineData("PuzzleIsland", "Nuri", 2170, 480, "Steps/Shelf")]
    [InlineData("PuzzleIsland", "Bridge monkey", 3690, 120, "vine-2/Animal's place")]
    [InlineData("SeaBed", "Tarn", 2080, 200, "Wreck/Seat")]
    [InlineData("SeaBed", "camera", 2780, 610, "Turtle/Shelf")]
    [InlineData("ShipCabin", "teddy-bear", 1100, 470, "Captain's bed/Shelf")]
    [InlineData("ShipCabin", "Marigold", 3964, 560, "Gold heap/Seat")]
    [InlineData("ShipDeck", "lobster", 1190, 270, "Nest/Inside")]
    [InlineData("ShipGalley", "Pepper", 1341, 530, "Submarine machine/Seat")]
    [InlineData("Shop", "watermelon", 1560, 400, "Fruit stand")]
    [InlineData("Shop", "watermelon", 1670, 524, "Trolley")] // before the crates' edge
    [InlineData("Shop", "robot", 3700, 75, "Look shop")]
    [InlineData("Shop", "robot", 5660, 170, "Cubicle")]
    [InlineData("SkullIsland", "Beach scout", 430, 180, "Coral hut/Seat")]
    [InlineData("SkullIsland", "parrot", 800, 120, "Palm/Seat")]
    [InlineData("SkullIsland", "Beach scout", 1060, 180, "Skull rock/Seat")]
    [InlineData("SkullIsland", "soccer-ball", 3500, 715, "Ferry/Inside")]
    [InlineData("Stable", "Hamish", 246, 540, "hay-bale")]
    [InlineData("Stable", "Hamish", 1690, 540, "Horse wash")]
    [InlineData("Stable", "Rosalie", 2842, 520, "Swan fountain")]
    [InlineData("Stable", "hedgehog", 3105, 120, "Shedding tree")]
    [InlineData("Stable", "rabbit", 3690, 340, "Hedge maze")]
    [InlineData("Street", "radio", 3690, 160, "Automatic door/Shelf")] // and not out of sight behind it
    [InlineData("Street", "Remy", 4190, 560, "Fountain/Bath")]
    [InlineData("Street", "banana", 7400, 530, "Gull's beak")]
    [InlineData("Street", "Remy", 10886, 400, "Submarine/Seat")] // behind its captain
    [InlineData("Studio", "soccer-ball", 3440, 350, "Materials/Shelf")] // not in a box below
    [InlineData("Studio", "soccer-ball", 3670, 310, "Copier")]
    [InlineData("Studio", "Ginny", 3840, 440, "Theatre")]
    [InlineData("Studio", "Ginny", 5160, 140, "Graffiti wall")]
    [InlineData("WitchKitchen", "frog", 1850, 300, "Juice taps/Shelf")]
    [InlineData("WitchKitchen", "frog", 2466, 270, "Roast shelf/Shelf")]
    [InlineData("WitchKitchen", "teapot", 3990, 310, "Owl's perch/Shelf")]
    public void What_looks_as_if_it_held_something_does(string place, string name, float x, float y, string holder)
    {
        Enter(place);
        Draggable thing = Toy(name);
        Carry(thing, x, y);
        Assert.Contains($"/{holder}/", thing.Transform.Path);
        Assert.True(thing.IsRespawning || Reach.FindTouchableSpot(thing) is not null, "It is out of reach.");
    }

    [Theory]
    [InlineData("Campsite", "sandwich", 2825, 500)] // the caterpillar
    [InlineData("GhostRoom", "cupcake", 2620, 490)] // the skeleton
    [InlineData("GhostRoom", "cupcake", 3260, 310)] // the spider
    [InlineData("LivingRoom", "cupcake", 2664, 670)] // the cat in its basket
    public void Whoever_has_a_mouth_eats_with_it(string place, string food, float x, float y)
    {
        Enter(place);
        Draggable eaten = Toy(food);
        Carry(eaten, x, y);
        Assert.False(eaten.GameObject.IsActiveInHierarchy);
    }
}
