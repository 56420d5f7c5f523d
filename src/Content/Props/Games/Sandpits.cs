using Content.Pirates;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Garden;

namespace Content.Games;

/// <summary>Sandpits: one to play in, and one to dig in.</summary>
public static class Sandpits
{
    /// <summary>It digs wherever it is held over sand, lifts some of that, and brings a shell to light.</summary>
    public static readonly ToyKind Spade = new(SandSpade, Stuff.Plastic, 0, Sounds.Playground.Dig) { Powers = Digs };
    public static readonly ToyKind Castle = new(SandCastle, Stuff.Stone, 0, Sounds.Playground.Dig)
    {
        Powers = toy => toy.Tapped.PuffsOver(Puff.Sand),
    };

    private const float DIGS_FOR = 0.5f; // seconds
    private const float FEET = 50; // pixels below the seat, where the sand hides those of grown-ups

    private static readonly Asset<SocketTag> _digging = SocketTagValues.DefineTag("DIGGING");
    private static readonly Asset<GameObject> _shell = SeaFinds.SpiralShell.Template("Buried shell");
    private static readonly Asset<GameObject> _gem = Treasures.GemStone.Template("Buried gem");
    private static readonly Asset<GameObject> _crab = CuddlyToys.Crab.Template("Buried crab");

    /// <returns>Its seat.</returns>
    public static Holder AddSandpit(this Stage room, float x, float y)
    {
        Piece pit = room.Stand("Sandpit", x, y).Shadow(180, 9).Layers(SandpitBack);
        Holder seat = pit.Seat(-84, -58).EndsBelow(FEET);
        pit.FillWithSand(-32);
        pit.Put(SandpitFront).Pressed().Sounds(Sounds.Playground.Dig).Wobbles().Puffs(Puff.Sand, 0, -50);
        return seat;
    }

    /// <summary>A finger or a spade that digs in it always finds something.</summary>
    /// <returns>Its seat.</returns>
    public static Holder AddDiggingPit(this Stage room, float x, float y)
    {
        Piece pit = room.Stand("Sandpit", x, y, shadow: 176).Layers(SandpitBack);
        pit.FillWithSand(-30);
        Holder seat = pit.Seat(-84, -58).EndsBelow(FEET);
        pit.Layers(SandpitFront).Dispenses(_shell, _gem, _crab).Sounds(Sounds.Playground.Dig).Puffs(Puff.Sand, 0, -40);
        pit.DugUp(Board.Box(0, -40, 300, 80)).Does(pit.Outlet(0, -60, _shell, _gem, _crab).SpawnItem);
        return seat;
    }

    /// <summary>A spade has dug for a moment within that box.</summary>
    internal static Moment DugUp(this Piece sand, Rect reach)
    {
        Holder spot = sand.Feeler("Digging spot", reach, _digging);
        return spot.Entered.After(DIGS_FOR, unless: spot.When(spot.Socket.draggableExit));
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
        DraggableInteractionsCustomizer digging = spade.HoversOver(_digging).Root.GetOrAdd<DraggableInteractionsCustomizer>();
        digging.useSnapModule = false; // it digs where the finger takes it

        Switch laden = spade.Load(spade.Look.Put(Pictures.PirateBay.SandHeap, 0, -10).Scaled(0.22f));
        laden.TurnedOff.Sounds(Sounds.Playground.Dig).Puffs(Puff.Sand, 0, -10);
        digging.rotationEnded.Wire(laden.OnlyChanges().Execute);
        laden.TurnedOn.Does(spade.Root.Outlet(50, -30, _shell).SpawnItem);
    }
}
