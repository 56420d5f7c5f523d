using static Content.Pictures.Pool;

namespace Content.Water;

/// <summary>The lockers in the changing rooms of a swimming pool. A wristband opens each of them.</summary>
public static class PoolLockers
{
    private const int PER_ROW = 3;
    private const float SPACING = 88; // pixels
    private const float UPPER_ROW_Y = -128;
    private const float ROW_HEIGHT = 114; // pixels

    /// <summary>Adds six lockers. Each opens when the wristband with its picture is held before it.</summary>
    /// <returns>
    /// The inside of each locker, and the moment at which a finger touches it while it is shut, both from the upper left one on; then the
    /// top of them all.
    /// </returns>
    public static (Holder[] Inside, Moment[] TouchedShut, Surface Top) AddLockers(this Stage room, float x, float y)
    {
        Piece lockers = room.AddFurniture("Lockers", x, y, shadowRadius: 146).Layers(Lockers);
        List<Holder> insides = [];
        List<Moment> touches = [];
        foreach ((int index, LockerBand band) in LockerBand.All.Index())
        {
            int column = index % PER_ROW;
            int row = index / PER_ROW;
            float lockerX = (column - 1) * SPACING;
            float lockerY = UPPER_ROW_Y + row * ROW_HEIGHT;
            (Holder inside, Moment touchedShut) = lockers.AddLocker(band, lockerX, lockerY);
            insides.Add(inside);
            touches.Add(touchedShut);
        }
        return ([.. insides], [.. touches], lockers.AddShelf(left: -140, right: 140, y: -260));
    }

    private static (Holder Inside, Moment TouchedShut) AddLocker(this Piece lockers, LockerBand band, float x, float y)
    {
        Piece locker = lockers.AddGroup($"Locker of the {band.Name}", x, y);
        Piece within = locker.AddGroup("Within");
        Holder inside = within.AddContainer(0, -12, width: 70, reachAbove: 80);
        Piece shutDoor = locker.Put(band.Shut);
        Piece openDoor = locker.Put(band.Open);
        Switch open = locker.AddSwitch().Opens(shutDoor, openDoor, DoorSounds.Cupboard).Shows(within);
        Moment touchedShut = shutDoor.Pressed().Wobbles().Sounds(Sounds.Door.Locked);
        openDoor.Pressed().TurnsOff(open);
        Holder wholeDoor = locker.AddHoverZone("Lock", Board.Box(0, 0, width: 78, height: 96), band.Tag, 0, -52);
        wholeDoor.HeldOver.Does(open.AddIdempotentAction().Execute);
        return (inside, touchedShut);
    }
}

/// <summary>A wristband that opens the locker with its picture.</summary>
/// <param name="Look">The wristband.</param>
/// <param name="Shut">The door of its locker while it is shut.</param>
/// <param name="Open">The door of its locker while it is open.</param>
public sealed record LockerBand(string Name, Picture Look, Picture Shut, Picture Open) : IHasAssets
{
    public static readonly LockerBand Duck = new("duck", WristbandDuck, LockerDuckClosed, LockerDuckOpen);
    public static readonly LockerBand Fish = new("fish", WristbandFish, LockerFishClosed, LockerFishOpen);
    public static readonly LockerBand Heart = new("heart", WristbandHeart, LockerHeartClosed, LockerHeartOpen);
    public static readonly LockerBand Star = new("star", WristbandStar, LockerStarClosed, LockerStarOpen);
    public static readonly LockerBand Shell = new("shell", WristbandShell, LockerShellClosed, LockerShellOpen);
    public static readonly LockerBand Drop = new("drop", WristbandDrop, LockerDropClosed, LockerDropOpen);

    public static LockerBand[] All => [Duck, Fish, Heart, Star, Shell, Drop];

    /// <summary>The tag of the lock that this band opens.</summary>
    internal Asset<SocketTag> Tag { get; } = SocketTagValues.DefineTag($"LOCKER_{Name.ToUpperInvariant()}");

    IEnumerable<Asset> IHasAssets.Assets => [Tag];

    /// <summary>Makes a wristband. It goes into no box or bag, so that nobody can lock it up in its own locker.</summary>
    public Toy New() => Toy.FromPicture(Look, Stuff.Plastic).Named($"Band of the {Name}").NoticedBy(Tag).ReturnsHome()
        .WornRoundAnArm(width: 30).KeptOutOf(SocketTagValues.SHELF, SocketTagValues.CONTAINER_BAG);
}
