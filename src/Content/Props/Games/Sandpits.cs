using Content.Pirates;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Garden;

namespace Content.Games;

/// <summary>Sandpits: one to play in, and one to dig in.</summary>
public static class Sandpits
{
    /// <summary>It digs wherever it is held over sand.</summary>
    public static readonly ToyKind Spade = new(SandSpade, Stuff.Plastic, 0, Sounds.Playground.Dig) { Powers = Digs };
    public static readonly ToyKind Castle = new(SandCastle, Stuff.Stone, 0, Sounds.Playground.Dig)
    {
        Powers = toy => toy.Tapped.PuffsOver(Puff.Sand),
    };

    private static readonly Asset<GameObject> _shell = SeaFinds.SpiralShell.Template("Buried shell");
    private static readonly Asset<GameObject> _gem = Treasures.GemStone.Template("Buried gem");
    private static readonly Asset<GameObject> _crab = CuddlyToys.Crab.Template("Buried crab");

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

    /// <summary>Adds sand up to that y, with a castle and a spade on it.</summary>
    private static void FillWithSand(this Piece pit, float y)
    {
        Surface sand = pit.Shelf(-150, 150, y).MadeOf(Grounds.Sand);
        sand.Toy(Castle, 40).Shadowless();
        sand.Toy(Spade, 124).Shadowless().Leaning(14);
        pit.Lure(Ground.SAND, 0, -60, width: 280);
    }

    private static void Digs(Toy spade)
    {
        spade.GrippedAt(0, -46).ReactsOver(Ground.SAND, tilt: 40, Sounds.Playground.Dig, Puff.Sand);
        spade.Root.Own<DraggableInteractionsCustomizer>().useSnapModule = false; // it digs where the finger takes it
    }
}
