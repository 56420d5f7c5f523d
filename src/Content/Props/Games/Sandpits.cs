using Content.Pirates;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Garden;

namespace Content.Games;

/// <summary>Sandpits: one to play in, and one to dig in.</summary>
public static class Sandpits
{
    private const string SAND = "Sand";

    private static readonly Asset<GameObject> _shell =
        Toy.Template("Buried shell", () => SeaFinds.SpiralShell.New());
    private static readonly Asset<GameObject> _gem =
        Toy.Template("Buried gem", () => Treasures.GemStone.New());
    private static readonly Asset<GameObject> _crab =
        Toy.Template("Buried crab", () => CuddlyToys.Crab.New());

    /// <returns>Its seat.</returns>
    public static Holder AddSandpit(this Stage room, float x, float y)
    {
        Piece pit = room.Stand("Sandpit", x, y).Shadow(180, 9).Layers(SandpitBack);
        Holder seat = pit.Seat(-84, -58).ForChildren();
        pit.FillWithSand(-32);
        pit.Put(SandpitFront).Pressed().Sounds(Sounds.Playground.Dig).Wobbles().Puffs(Puff.Sand, 0, -50);
        return seat;
    }

    /// <summary>A finger that digs in it always finds something.</summary>
    /// <returns>Its seat.</returns>
    public static Holder AddDiggingPit(this Stage room, float x, float y)
    {
        Piece pit = room.Stand("Sandpit", x, y, shadow: 176).Layers(SandpitBack);
        pit.FillWithSand(-30);
        Holder seat = pit.Seat(-84, -58).ForChildren();
        pit.Layers(SandpitFront).Dispenses(_shell, _gem, _crab).Sounds(Sounds.Playground.Dig).Puffs(Puff.Sand, 0, -40);
        return seat;
    }

    /// <summary>Adds sand up to that y, with a castle on it and a spade that digs wherever it is held over sand.</summary>
    private static void FillWithSand(this Piece pit, float y)
    {
        Surface sand = pit.Shelf(-150, 150, y).MadeOf(Grounds.Sand);
        sand.Toy(SandCastle, Stuff.Stone, 40).Shadowless().Says(Sounds.Playground.Dig).Tapped.Puffs(Puff.Sand, 0, -40);
        sand.Toy(SandSpade, Stuff.Plastic, 124).Shadowless().Leaning(14)
            .ReactsOver(SAND, tilt: 40, Sounds.Playground.Dig, Puff.Sand);
        pit.Lure(SAND, 0, -60, width: 280);
    }
}
