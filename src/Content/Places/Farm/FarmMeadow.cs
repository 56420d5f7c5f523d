using Content.Animals;
using Content.Cooking;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Farm;

namespace Content;

/// <summary>The meadow at the right end of the farm, with its white fence, sheep, a pig, a goat and a goose.</summary>
/// <remarks>Positions are pixels to the right and down, from the upper left corner of the place.</remarks>
internal static class FarmMeadow
{
    private const float POST_SPACING = 240;

    /// <summary>Adds a fence of <paramref name="count"/> rails, with a post at its end.</summary>
    public static void AddRailFence(this Backdrop scenery, float x, int count)
    {
        Piece rails = scenery.Thing("Rails", x, 592).IgnoredByLamps();
        for (int i = 0; i < count; i++) rails.Put(RailFence, i * POST_SPACING);
        rails.Put(RailPost, count * POST_SPACING);
    }

    public static void AddMeadowAnimals(this Stage room, float x)
    {
        // Things can stand on the fence.
        room.Thing("Rail", 4160, 500).AtDepth(593).Shelf(left: -358, right: 358, y: 0).MadeOf(Grounds.Wood);
        room.Take(Sheep.NewSheep(), x, 640);
        room.Take(Sheep.NewSheep(isShorn: true), x + 150, 690);
        room.Person(FarmPeople.Granny, x + 290, 650).Holds(Sheep.NewWool());
        room.AddMudPuddle(x + 470, 744);
        room.AddScarecrow(x + 640, 616);
        room.Take(Pigs.NewPig(), x + 470, 732);
        room.Toy(Icons.Goat, Stuff.Plush, x - 70, 738, height: 112).Says(Sounds.Farm.Goat).Alive().LikesBrushing().Tapped.Hops();
        room.Toy(Foods.LeafyGreen, x - 130, 746);
        room.Toy(Icons.Goose, Stuff.Plush, x + 230, 740, height: 88).Says(Sounds.Farm.Goose).Alive().LikesBrushing().Tapped.Hops();
        room.Toy(CuddlyToys.Snail, x + 176, 748);
        room.Toy(HayRoll, Stuff.Plant, 4820, 660, height: 84).Rolls().Bulky();
    }
}
