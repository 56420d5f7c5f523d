using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>Three hedges, between which people play hide-and-seek. In each hedge lives an animal, which peeps out at a touch.</summary>
public static class HedgeMazes
{
    /// <summary>Adds the maze. The position is the middle of the front hedge's foot.</summary>
    /// <returns>The four places to hide: two behind the middle hedge and two in front of it, each pair from left to right.</returns>
    public static Holder[] AddHedgeMaze(this Stage room, float x, float y)
    {
        // From the back to the front. Whoever hides between two hedges is covered by the front one.
        // Snow and shelves leave a gap for the flag.
        Piece maze = room.AddFurniture("Hedge maze", x, y, shadowRadius: 330).IgnoredByLamps()
            .AddSnowOnEdge(left: -330, right: -60, y: -286)
            .AddSnowOnEdge(left: 40, right: 330, y: -286);
        maze.AddHedge(Maze1, -62, Icons.Owl, animalX: 180, hedgeTop: -214);
        maze.AddShelf(left: -326, right: -64, y: -284).MadeOf(Grounds.Grass);
        maze.AddShelf(left: 44, right: 326, y: -284).MadeOf(Grounds.Grass);
        maze.AddGroup("Flag", -10, -178).Layers(MazeFlag).Pressed().Swings(degrees: 20).Sounds(Sounds.Gift.Collect);
        Holder[] behind = [maze.AddFoothold(-170, -56), maze.AddStandingPlace(68, -150)];
        maze.AddHedge(Maze2, -34, Icons.Rabbit, animalX: 60, hedgeTop: -142);
        Holder[] before = [maze.AddFoothold(-54, -12), maze.AddFoothold(224, -12)];
        maze.AddHedge(Maze3, 0, Icons.Hedgehog, animalX: 270, hedgeTop: -74);
        return [.. behind, .. before];
    }

    /// <summary>Adds a hedge with an animal behind it, which peeps out over the hedge at a touch.</summary>
    /// <param name="animalX">Where the animal peeps out, in pixels from the middle of the maze.</param>
    /// <param name="hedgeTop">The top of the hedge, in pixels from its foot.</param>
    private static void AddHedge(this Piece maze, Picture look, float y, Picture animalLook, float animalX, float hedgeTop)
    {
        const float ANIMAL_HEIGHT = 64; // pixels
        const float HIDDEN_DEPTH = 72; // pixels below the top of the hedge, where the animal is not seen
        const float PEEP_HEIGHT = 58; // pixels that the animal comes up

        Piece hedge = maze.AddGroup(look.Value.Name, 0, y);
        Piece animal = hedge.Put(animalLook, animalX, hedgeTop + HIDDEN_DEPTH).ScaledToHeight(ANIMAL_HEIGHT);
        hedge.Put(look).Pressed().Wobbles(hedge).Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, animalX, hedgeTop)
            .Peeks(animal, 0, -PEEP_HEIGHT);
    }
}
