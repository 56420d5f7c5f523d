using Content.Household;
using static Content.Pictures.Pool;

namespace Content.Water;

/// <summary>Where one changes, locks up one's things and washes before swimming.</summary>
public static class ChangingRooms
{
    /// <summary>A cabin whose door hides all but a head and feet. If nobody is in it, something else looks over the door.</summary>
    public static (Holder Place, Holder Hook) AddCabin(
        this Stage room, float x, float y, Picture shut, Picture open, Picture peeks)
    {
        Piece cabin = room.Stand("Cabin", x, y, shadow: 86).Layers(CabinBack);
        Holder hook = cabin.Hook(-30, -222);
        cabin.Shelf(-58, 58, -84);
        Piece hider = cabin.Put(peeks, 22, -160).High(70);
        cabin.Layers(CabinFront);

        // Before the whole row, so that neither a post nor the next cabin cuts much hair or a tall hat.
        Piece doorway = room.Thing("Cabin's doorway", x, y).AtDepth(y + 1);
        Holder place = doorway.Footing(0, -8);
        Piece door = doorway.Thing("Door");
        Piece across = door.Put(shut);
        Piece aside = door.Put(open);
        Switch closed = door.Switch().FlippedBy(across, aside).Opens(aside, across, DoorSounds.Cupboard.Reversed);
        ActionConditions look = place.Add<ActionConditions>();
        door.When(look.AddCase(When.SocketCount.OfSource.Is(0)).executeEvents!).Peeks(hider, 0, -70);
        closed.TurnedOn.After(0.7f).Does(look.Execute);
        return (place, hook);
    }

    /// <summary>Six lockers. Each opens when the band with its picture is held before it.</summary>
    /// <returns>From the upper left, the inside of each, and a finger that finds it shut; then their top.</returns>
    public static (Holder[] Inside, Moment[] Rattled, Surface Top) AddLockers(this Stage room, float x, float y)
    {
        Piece lockers = room.Stand("Lockers", x, y, shadow: 146).Layers(Lockers);
        (Holder Inside, Moment Rattled)[] all =
            [.. LockerBand.All.Select((band, i) => lockers.AddLocker(band, -88 + 88 * (i % 3), i < 3 ? -128 : -14))];
        return ([.. all.Select(locker => locker.Inside)], [.. all.Select(locker => locker.Rattled)], lockers.Shelf(-140, 140, -260));
    }

    /// <summary>A shower that runs for a while when its button is pressed.</summary>
    public static Holder AddButtonShower(this Stage room, float x, float y)
    {
        Piece shower = room.Stand("Pool shower", x, y, shadow: 80).Layers(Shower);
        Moment press = shower.Button(ShowerButton, ShowerButtonPressed, 0, -190);
        Moment pull = shower.TouchArea(10, -290, 110, 90).Pressed();
        Holder place = shower.Footing(26, -8).Sounding(Sounds.Water.Splash);
        Piece water = shower.Thing("Water", 34, -282).Scaled(1, 0.88f).IgnoredByFingers(); // down to the tray
        Switch running = shower.Switch().Shows(water).Rains(water, length: 3).Loops(Sounds.Water.Shower, 0.6f);
        running.Lasts(6);
        press.TurnsOn(running);
        pull.TurnsOn(running); // whoever stands there may hide the button
        return place;
    }

    /// <returns>Its top.</returns>
    public static Surface AddPoolBench(this Stage room, float x, float y)
    {
        Piece bench = room.Stand("Pool bench", x, y, shadow: 136).Layers(Bench).Answers(Sounds.Tap.Wood);
        Surface top = bench.Shelf(-138, 138, -78);
        bench.Seat(-70, -78, width: 142);
        bench.Seat(70, -78, width: 142);
        return top;
    }

    /// <summary>A low basket for all that floats.</summary>
    public static Holder AddFloatBasket(this Stage room, float x, float y)
    {
        Piece basket = room.Stand("Basket of floats", x, y, shadow: 104).Layers(FloatBasketBack);
        Holder inside = basket.Container(0, -14, width: 180);
        basket.HidingPlace(0, -40).ForChildren();
        basket.Layers(FloatBasketFront).TouchArea(0, -28, 200, 56).Answers(Sounds.Tap.Rattle);
        return inside;
    }

    private static (Holder Inside, Moment Rattled) AddLocker(this Piece lockers, LockerBand band, float x, float y)
    {
        Piece locker = lockers.Thing($"Locker of the {band.Name}", x, y);
        Piece within = locker.Thing("Within");
        Holder inside = within.Container(0, -12, width: 70, reach: 80);
        Piece shut = locker.Put(band.Shut);
        Piece ajar = locker.Put(band.Open);
        Switch open = locker.Switch().Opens(shut, ajar, DoorSounds.Cupboard).Shows(within);
        Moment rattled = shut.Pressed().Wobbles().Sounds(Sounds.Door.Locked);
        ajar.Pressed().TurnsOff(open);
        locker.Feeler("Lock", Board.Box(0, 0, 78, 96), band.Tag, 0, -52).Entered.Does(open.OnlyChanges().Execute);
        return (inside, rattled);
    }
}

/// <summary>A band for the wrist that opens the locker with its picture.</summary>
public sealed record LockerBand(string Name, Picture Look, Picture Shut, Picture Open) : IBringsAsset
{
    public static readonly LockerBand Duck = new("duck", WristbandDuck, LockerDuckClosed, LockerDuckOpen);
    public static readonly LockerBand Fish = new("fish", WristbandFish, LockerFishClosed, LockerFishOpen);
    public static readonly LockerBand Heart = new("heart", WristbandHeart, LockerHeartClosed, LockerHeartOpen);
    public static readonly LockerBand Star = new("star", WristbandStar, LockerStarClosed, LockerStarOpen);
    public static readonly LockerBand Shell = new("shell", WristbandShell, LockerShellClosed, LockerShellOpen);
    public static readonly LockerBand Drop = new("drop", WristbandDrop, LockerDropClosed, LockerDropOpen);

    public static LockerBand[] All => [Duck, Fish, Heart, Star, Shell, Drop];

    internal Asset<SocketTag> Tag { get; } = SocketTagValues.DefineTag($"LOCKER_{Name.ToUpperInvariant()}");

    IEnumerable<Asset> IBringsAsset.Assets => [Tag];

    /// <summary>One that goes into no box or bag, or it could be locked up in its own locker.</summary>
    public Toy New() => Toy.Loose(Look, Stuff.Plastic).Named($"Band of the {Name}").HoversOver(Tag).StaysInItsPlace()
        .WornRoundAnArm(width: 30).Untagged(SocketTagValues.SHELF, SocketTagValues.CONTAINER_BAG);
}
