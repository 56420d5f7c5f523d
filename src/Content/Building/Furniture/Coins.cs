using static Content.Pictures.Arcade;

namespace Content;

/// <summary>Adds coins, and the slots, tills and stalls that take them.</summary>
public static class Coins
{
    private const float COIN_HEIGHT = 48; // pixels
    private const float SCALE_IN_NARROW_SLOT = 0.45f;
    private const float WARES_DROP_HEIGHT = 40; // pixels above the counter, from where wares fall
    private const float SECONDS_TO_COME_BACK = 6;

    private static readonly Asset<SocketTag> _coin = SocketTagValues.DefineTag("COIN");
    private static readonly Asset<SocketTag> _narrowSlot = SocketTagValues.DefineTag("NARROW_COIN_SLOT");

    /// <summary>For a machine that gives out coins: see <see cref="Supplies"/>.</summary>
    public static readonly Asset<GameObject> Template = Content.Toy.Template("Arcade/Coin", NewCoin);

    /// <summary>Adds a coin.</summary>
    public static Toy AddCoin(this ToyHolder holder, float x = 0, float y = 0) => holder.AddToy(NewCoin(), x, y);

    /// <summary>Makes a toy a coin, which goes into the slots for coins and for banknotes.</summary>
    public static Toy BecomesCoin(this Toy toy) => toy.FitsIntoNoteSlots().FitsInto(_coin).SoundsWhenTapped(Sounds.Shop.Coins)
        .FitsInto(new SocketHandlerTagData(_narrowSlot).With(Effect.Scale, SCALE_IN_NARROW_SLOT, SCALE_IN_NARROW_SLOT));

    /// <summary>
    /// Adds a slot that is hardly wider than the edge of a coin, so that the coin sticks out of it. The position is that of the coin's
    /// foot.
    /// </summary>
    public static Holder AddNarrowCoinSlot(this Piece machine, float x, float y) =>
        new Holder(machine.AddGroup("Coin slot", x, y), Board.Box(0, -10, width: 110, height: 130), _narrowSlot)
            .HoldsByTheFoot().ReceivesWithSound(Sounds.Shop.Coins);

    /// <summary>
    /// Adds a slot that swallows coins, and a switch for its lamp, which shows that somebody has paid. Each coin comes back to its first
    /// place. The position is the middle of the slot.
    /// </summary>
    public static (Holder Slot, Switch Paid) AddCoinSlot(this Piece machine, float x, float y)
    {
        Piece front = machine.AddGroup("Coin slot", x, y).Layers(CoinSlotBack);
        Holder slot = front.AddCoinPlace(0, 30);
        slot.Add<SocketDestroyOnReceive>();
        front.Put(CoinSlotFront);
        return (slot, front.AddSwitch().Shows(front.Put(CoinSlotFrontPaid).Glowing()));
    }

    /// <summary>
    /// Adds the place for a coin behind a slot whose pictures the machine has already. The position is where the coin's foot comes to rest.
    /// </summary>
    public static Holder AddCoinPlace(this Piece slot, float x, float y) =>
        new Holder(slot.AddGroup("Inside", x, y), Board.Box(0, -44, width: 110, height: 120), _coin)
            .HoldsByTheFoot().ReceivesWithSound(Sounds.Shop.Coins);

    /// <summary>Adds a place that swallows coins and banknotes. They soon come back to where they lay at first.</summary>
    public static Holder AddMoneyPlace(this Piece till, float x, float y)
    {
        Holder place = till.AddCoinPlace(x, y).TakesOnly(Banknotes.Slot);
        place.Add<SocketDestroyOnReceive>();
        return place;
    }

    /// <summary>
    /// Makes a stall sell wares. For a coin or a banknote that is let go on the counter, or on whoever stands behind it, one of the wares
    /// falls onto the counter. The position is the middle of the counter's top.
    /// </summary>
    /// <returns>The moment at which somebody pays.</returns>
    public static Moment Sells(this Piece stall, float x, float y, float width, params Asset<GameObject>[] wares) =>
        stall.AddBin(x, y, width).TakesOnly(_coin, Banknotes.Slot).GivenByFinger.Sounds(Sounds.Shop.Coins)
            .Does(stall.AddOutlet(x, y - WARES_DROP_HEIGHT, wares).SpawnItem);

    /// <summary>Lets a hat that lies on the ground take coins and banknotes, like that of a street musician.</summary>
    public static Toy TakesMoney(this Toy hat)
    {
        hat.CarriesInItsCrown(_coin, Banknotes.Slot).Inside.ReceivesWithSound(Sounds.Shop.Coins);
        return hat;
    }

    private static Toy NewCoin()
    {
        Toy coin = Content.Toy.FromPicture(Pictures.Arcade.Coin, Stuff.LightMetal, COIN_HEIGHT).BecomesCoin()
            .ComesBackAfter(SECONDS_TO_COME_BACK);
        coin.Tapped.Spins();
        return coin;
    }
}
