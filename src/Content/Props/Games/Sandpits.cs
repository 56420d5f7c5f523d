using Content.Pirates;
using Content.Toys;
using Content.Water;
using static Content.Pictures.Garden;

namespace Content.Games;

/// <summary>Sandpits with a seat, a sand castle and a spade. In one kind of them, a child who digs finds something each time.</summary>
public static class Sandpits
{
    /// <summary>A spade that digs wherever it is held over sand. It lifts some sand, and a shell comes out.</summary>
    public static readonly ToyKind Spade = new(SandSpade, Stuff.Plastic, AS_DRAWN, Sounds.Playground.Dig) { SetUp = SetUpSpade };
    public static readonly ToyKind Castle = new(SandCastle, Stuff.Stone, AS_DRAWN, Sounds.Playground.Dig)
    {
        SetUp = toy => toy.Tapped.PuffsFromTop(Puff.Sand),
    };

    private const float SECONDS_TO_DIG = 0.5f;
    private const float SAND_BELOW_SEAT = 50; // pixels from the seat, below which the sand hides the legs of grown-ups
    private const float AS_DRAWN = 0; // the height that keeps a toy in the size of its picture

    private static readonly Asset<SocketTag> _digging = SocketTagValues.DefineTag("DIGGING"); // by which DugUp knows a spade
    private static readonly Asset<GameObject> _shell = SeaFinds.SpiralShell.Template("Buried shell");

    /// <summary>What a child can dig up.</summary>
    private static readonly Asset<GameObject>[] _finds =
        [_shell, Treasures.GemStone.Template("Buried gem"), CuddlyToys.Crab.Template("Buried crab")];

    /// <returns>The seat.</returns>
    public static Holder AddSandpit(this Stage room, float x, float y)
    {
        Piece pit = room.AddFurniture("Sandpit", x, y).CastsShadow(radiusX: 180, radiusY: 9).Layers(SandpitBack);
        Holder seat = pit.AddSeat();
        pit.AddSand(-32);
        pit.Put(SandpitFront).Pressed().Sounds(Sounds.Playground.Dig).Wobbles().Puffs(Puff.Sand, 0, -50);
        return seat;
    }

    /// <summary>Adds a sandpit in which a finger or a spade finds a shell, a gem or a crab each time that it digs.</summary>
    /// <returns>The seat.</returns>
    public static Holder AddDiggingPit(this Stage room, float x, float y)
    {
        Piece pit = room.AddFurniture("Sandpit", x, y, shadowRadius: 176).Layers(SandpitBack);
        pit.AddSand(-30);
        Holder seat = pit.AddSeat();

        // A finger that digs holds what it has found. What a spade has found falls out of the sand.
        pit.Layers(SandpitFront).Dispenses(_finds).Sounds(Sounds.Playground.Dig).Puffs(Puff.Sand, 0, -40);
        Moment dugBySpade = pit.DugUp(Board.Box(0, -40, width: 300, height: 80));
        SimpleSpawner outlet = pit.AddOutlet(0, -60, _finds);
        dugBySpade.Does(outlet.SpawnItem);
        return seat;
    }

    /// <summary>A spade has been held over this box for long enough to dig something up.</summary>
    /// <param name="reach">The box, in units from the pivot of the sand.</param>
    internal static Moment DugUp(this Piece sand, Rect reach)
    {
        Holder spot = sand.AddHoverZone("Digging spot", reach, _digging);
        Moment spadeLeaves = spot.When(spot.Socket.draggableExit);
        return spot.HeldOver.After(SECONDS_TO_DIG, unless: spadeLeaves);
    }

    private static Holder AddSeat(this Piece pit) => pit.AddSeat(-84, -58).HidesBelow(SAND_BELOW_SEAT);

    /// <summary>Adds the surface of the sand at this height, with a castle and a spade on it, and lets spades dig there.</summary>
    private static void AddSand(this Piece pit, float y)
    {
        Surface sand = pit.AddShelf(left: -150, right: 150, y).MadeOf(Grounds.Sand);
        sand.AddToy(Castle, 40).Shadowless();
        sand.AddToy(Spade, 124).Shadowless().Leaning(14);
        pit.AddLure(Ground.SAND, 0, -60, width: 280);
    }

    /// <summary>
    /// Makes a toy a spade. Held over any sand, it tilts. When it has tilted, it lifts some sand, and a shell falls out. The sand slides
    /// off later, and only then can the spade lift some again.
    /// </summary>
    /// <remarks>Where something is buried, <see cref="DugUp"/> notices the spade as well. So that comes out besides the shell.</remarks>
    private static void SetUpSpade(Toy spade)
    {
        spade.GrippedAt(0, -46).TiltsOverLure(Ground.SAND, tilt: 40, Sounds.Playground.Dig, Puff.Sand);
        DraggableInteractionsCustomizer digging = spade.NoticedBy(_digging).Root.GetOrAdd<DraggableInteractionsCustomizer>();
        digging.useSnapModule = false; // the spade digs where the finger holds it, and doesn't snap to the middle of the sand

        Piece sandOnSpade = spade.Look.Put(Pictures.PirateBay.SandHeap, 0, -10).Scaled(0.22f);
        Switch isLaden = spade.AddLoadSwitch(sandOnSpade);
        isLaden.TurnedOff.Sounds(Sounds.Playground.Dig).Puffs(Puff.Sand, 0, -10);
        ActionConditions load = isLaden.AddIdempotentAction();
        digging.rotationEnded.Wire(load.Execute);
        SimpleSpawner shells = spade.Root.AddOutlet(50, -30, _shell);
        isLaden.TurnedOn.Does(shells.SpawnItem);
    }
}
