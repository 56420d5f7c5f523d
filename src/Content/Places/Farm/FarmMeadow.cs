using Content.Animals;
using Content.Cooking;
using Content.Plants;
using Content.Toys;
using static Content.Pictures.Farm;

namespace Content;

/// <summary>The meadow at the right end of the farm, with its white fence, sheep, a pig, a goat and a goose.</summary>
internal static class FarmMeadow
{
    // The white fence, from its left end.
    private const float FENCE_X = 3800;
    private const float FENCE_Y = 592;
    private const int RAILS = 3;
    private const float RAIL_LENGTH = 240;

    /// <summary>Adds the fence, with a post at its right end.</summary>
    public static void AddRailFence(this Backdrop scenery)
    {
        Piece rails = scenery.AddGroup("Rails", FENCE_X, FENCE_Y).IgnoredByLamps();
        for (int i = 0; i < RAILS; i++) rails.Put(RailFence, i * RAIL_LENGTH);
        rails.Put(RailPost, RAILS * RAIL_LENGTH);
    }

    /// <param name="x">Where the first sheep stands. Everything else but the fence is placed from there.</param>
    public static void AddMeadowAnimals(this Stage room, float x)
    {
        // The fence itself is part of the scenery, but things can stand on its rails.
        const float HALF_FENCE = RAILS * RAIL_LENGTH / 2;
        room.AddGroup("Rail", FENCE_X + HALF_FENCE, 500).DrawnAsIfAtY(FENCE_Y + 1)
            .AddShelf(left: 2 - HALF_FENCE, right: HALF_FENCE - 2, y: 0)
            .MadeOf(Grounds.Wood);

        room.AddToy(Sheep.NewSheep(), x, 640);
        room.AddToy(Sheep.NewSheep(isShorn: true), x + 150, 690);
        room.AddPerson(FarmPeople.Granny, x + 290, 650).Holds(Sheep.NewWool());
        room.AddMudPuddle(x + 470, 744);
        room.AddScarecrow(x + 640, 616);
        room.AddToy(Pigs.NewPig(), x + 470, 732);

        room.AddToy(Icons.Goat, Stuff.Plush, x - 70, 738, height: 112).SoundsWhenTapped(Sounds.Farm.Goat)
            .BehavesLikeAnimal().LikesBrushing().Tapped.Hops();
        room.AddToy(Foods.LeafyGreen, x - 130, 746);
        room.AddToy(Icons.Goose, Stuff.Plush, x + 230, 740, height: 88).SoundsWhenTapped(Sounds.Farm.Goose)
            .BehavesLikeAnimal().LikesBrushing().Tapped.Hops();
        room.AddToy(CuddlyToys.Snail, x + 176, 748);
        room.AddToy(HayRoll, Stuff.Plant, x + 860, 660, height: 84).Rolls().Bulky();
    }
}
