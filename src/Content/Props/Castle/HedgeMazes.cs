using static Content.Pictures.Stable;

namespace Content.Castle;

/// <summary>A maze of three hedges, between which people play hide-and-seek. At a touch, somebody peeps out who lives there.</summary>
public static class HedgeMazes
{
    /// <returns>Four places to hide, from the left, the two in front last.</returns>
    public static Holder[] AddHedgeMaze(this Stage room, float x, float y)
    {
        Piece maze = room.Stand("Hedge maze", x, y, shadow: 330).BeyondLamps().SnowCap(-330, -60, -286).SnowCap(40, 330, -286);
        maze.AddHedge(Maze1, -62, Icons.Owl, 180, -214);
        foreach ((float left, float right) in (ReadOnlySpan<(float, float)>)[(-326, -64), (44, 326)])
            maze.Shelf(left, right, -284).MadeOf(Grounds.Grass);
        maze.Thing("Flag", -10, -178).Layers(MazeFlag).Pressed().Swings(degrees: 20).Sounds(Sounds.Gift.Collect);
        Holder[] behind = [maze.Footing(-170, -56), maze.StandingPlace(68, -150)];
        maze.AddHedge(Maze2, -34, Icons.Rabbit, 60, -142);
        Holder[] before = [maze.Footing(-54, -12), maze.Footing(224, -12)];
        maze.AddHedge(Maze3, 0, Icons.Hedgehog, 270, -74);
        return [.. behind, .. before];
    }

    /// <param name="top">Of the hedge, from its foot.</param>
    private static void AddHedge(this Piece maze, Picture hedge, float y, Picture dweller, float x, float top)
    {
        Piece row = maze.Thing(hedge.Value.Name, 0, y);
        Piece animal = row.Put(dweller, x, top + 72).High(64);
        row.Put(hedge).Pressed().Wobbles(row).Sounds(Sounds.Tap.Rustle).Puffs(Puff.Leaves, x, top).Peeks(animal, 0, -58);
    }
}
