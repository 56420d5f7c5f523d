using static Content.Pictures.Arcade;

namespace Content;

/// <summary>Play money, and where it goes in.</summary>
public static class Coins
{
    private const float HIGH = 48; // pixels
    private const float IN_A_NARROW_SLOT = 0.45f; // of its size
    private const float HANDED_OUT_ABOVE = 40; // pixels
    private const float GROWS_BACK_AFTER = 6; // seconds

    private static readonly Asset<SocketTag> _coin = SocketTagValues.DefineTag("COIN");
    private static readonly Asset<SocketTag> _narrowSlot = SocketTagValues.DefineTag("NARROW_COIN_SLOT");

    /// <summary>Something for whoever gives coins out.</summary>
    public static readonly Asset<GameObject> Template = Content.Toy.Template("Arcade/Coin", NewCoin);

    /// <summary>Adds a coin.</summary>
    public static Toy Coin(this ToyHolder holder, float x = 0, float y = 0) => holder.Take(NewCoin(), x, y);

    /// <summary>It goes into the slots for coins and for notes.</summary>
    public static Toy Coin(this Toy toy) => toy.FitsIntoNoteSlots().Tagged(_coin).Says(Sounds.Shop.Coins)
        .Tagged(new SocketHandlerTagData(_narrowSlot).With(Effect.Scale, IN_A_NARROW_SLOT, IN_A_NARROW_SLOT));

    /// <summary>Adds a slot that is hardly wider than a coin's edge, by the foot of the coin that sticks in it.</summary>
    public static Holder NarrowCoinSlot(this Piece machine, float x, float y) =>
        new Holder(machine.Thing("Coin slot", x, y), Board.Box(0, -10, 110, 130), _narrowSlot)
            .ByTheFoot().Sounding(Sounds.Shop.Coins);

    /// <summary>
    /// Adds a slot, by its middle, and its lamp: switch that on for as long as somebody has paid. It swallows each coin, which
    /// grows back where it came from.
    /// </summary>
    public static (Holder Slot, Switch Paid) CoinSlot(this Piece machine, float x, float y)
    {
        Piece front = machine.Thing("Coin slot", x, y).Layers(CoinSlotBack);
        Holder slot = front.CoinPlace(0, 30);
        slot.Add<SocketDestroyOnReceive>();
        front.Put(CoinSlotFront);
        return (slot, front.Switch().Shows(front.Put(CoinSlotFrontPaid).Glowing()));
    }

    /// <summary>Adds the inside of a slot that has a look of its own, by where the coin's foot comes to rest.</summary>
    public static Holder CoinPlace(this Piece slot, float x, float y) =>
        new Holder(slot.Thing("Inside", x, y), Board.Box(0, -44, 110, 120), _coin)
            .ByTheFoot().Sounding(Sounds.Shop.Coins);

    /// <summary>Adds where coins and notes are paid: they are gone there, and grow back where they came from.</summary>
    public static Holder MoneyPlace(this Piece till, float x, float y)
    {
        Holder place = till.CoinPlace(x, y).Taking(Banknotes.Slot);
        place.Add<SocketDestroyOnReceive>();
        return place;
    }

    /// <summary>
    /// Adds where a stall is paid: for a coin or a note that is let go on its counter, or on whoever stands behind that, one of these
    /// wares falls onto the counter.
    /// </summary>
    /// <param name="y">The counter's top.</param>
    public static Moment Sells(this Piece stall, float x, float y, float width, params Asset<GameObject>[] wares) =>
        stall.Bin(x, y, width).Taking(_coin, Banknotes.Slot).Given.Sounds(Sounds.Shop.Coins)
            .Does(stall.Outlet(x, y - HANDED_OUT_ABOVE, wares).SpawnItem);

    /// <summary>A hat on the ground takes coins and notes, as a busker's does: they look out over it.</summary>
    public static Toy TakesMoney(this Toy hat)
    {
        hat.CarriesInItsCrown(_coin, Banknotes.Slot).Inside.Sounding(Sounds.Shop.Coins);
        return hat;
    }

    private static Toy NewCoin()
    {
        Toy coin = Content.Toy.Loose(Pictures.Arcade.Coin, Stuff.LightMetal, HIGH).Coin().GrowsBackAfter(GROWS_BACK_AFTER);
        coin.Tapped.Spins();
        return coin;
    }
}
