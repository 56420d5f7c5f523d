using static Content.Pictures.Garden;

namespace Content;

/// <summary>What every sandpit has in it.</summary>
public static class Sandpits
{
    private const string SAND = "Sand";

    /// <summary>Adds sand up to that y, with a castle on it and a spade that digs wherever it is held over sand.</summary>
    public static void FillWithSand(this Piece pit, float y)
    {
        Surface sand = pit.Shelf(-150, 150, y).MadeOf(Grounds.Sand);
        sand.Toy(SandCastle, Stuff.Stone, 40).Shadowless().Says(Sounds.Playground.Dig).Tapped.Puffs(Puff.Sand, 0, -40);
        sand.Toy(SandSpade, Stuff.Plastic, 124).Shadowless().Leaning(14)
            .ReactsOver(SAND, tilt: 40, Sounds.Playground.Dig, Puff.Sand);
        pit.Lure(SAND, 0, -60, width: 280);
    }
}
