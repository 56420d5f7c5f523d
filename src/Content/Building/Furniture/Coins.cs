namespace Content;

/// <summary>
/// Adds coins, and the slots, tills and stalls that take them. Some of these keep a coin until somebody takes it out. Others swallow the
/// money, which is soon back where it lay at first.
/// </summary>
public static class Coins
{
    private const float COIN_HEIGHT = 48; // pixels
    private const float SCALE_IN_NARROW_SLOT = 0.45f;
    private const float WARES_DROP_HEIGHT = 40; // pixels above the counter, from where wares fall
    private const float SECONDS_TO_COME_BACK = 6;

    private static readonly Asset<SocketTag> _coin = SocketTagValues.DefineTag("COIN");
    private static readonly Asset<SocketTag> _narrowSlot = SocketTagValues.DefineTag("NARROW_COIN_SLOT");

    /// <summary>For a machine that gives out coins: see <see cref="Supplies"/>.</summary>
    public static readonly Asset<GameObject> Template = Toy.Template("Arcade/Coin", NewCoin);

    /// <summary>Adds a coin.</summary>
    public static Toy AddCoin(this ToyHolder holder, float x = 0, float y = 0) => holder.AddToy(NewCoin(), x, y);

    /// <summary>Makes a toy a coin, which goes into the slots for coins and for banknotes.</summary>
    public static Toy BecomesCoin(this Toy toy) => toy.FitsIntoNoteSlots().FitsInto(_coin).SoundsWhenTapped(Sounds.Shop.Coins)
        .FitsInto(new SocketHandlerTagData(_narrowSlot).With(Effect.Scale, x: SCALE_IN_NARROW_SLOT, y: SCALE_IN_NARROW_SLOT));

    /// <summary>
    /// Adds a slot that is hardly wider than the edge of a coin. It keeps the coin, which sticks out. The position is that of the coin's
    /// foot.
    /// </summary>
    public static Holder AddNarrowCoinSlot(this Piece machine, float x, float y) =>
        AddKeepingSlot(machine.AddGroup("Coin slot", x, y), letGoWithin: Board.Box(0, -10, width: 110, height: 130), _narrowSlot);

    /// <summary>
    /// Adds the place for a coin behind a slot whose pictures the machine has already. It keeps the coin. The position is where the coin's
    /// foot comes to rest.
    /// </summary>
    public static Holder AddCoinPlace(this Piece slot, float x, float y) => slot.AddPlaceFor(_coin, x, y);

    /// <summary>
    /// Adds a slot that swallows coins, and a switch for its lamp, which shows that somebody has paid. The position is the middle of the
    /// slot.
    /// </summary>
    public static (Holder Slot, Switch Paid) AddCoinSlot(this Piece machine, float x, float y)
    {
        Piece front = machine.AddGroup("Coin slot", x, y).Layers(Pictures.Arcade.CoinSlotBack);
        Holder slot = front.AddCoinPlace(0, 30);
        slot.Add<SocketDestroyOnReceive>();
        front.Put(Pictures.Arcade.CoinSlotFront);

        Switch paid = front.AddSwitch();
        Piece lamp = front.Put(Pictures.Arcade.CoinSlotFrontPaid).Glowing();
        return (slot, paid.Shows(lamp));
    }

    /// <summary>Adds a place that swallows coins and banknotes. The position is where their foot is.</summary>
    public static Holder AddMoneyPlace(this Piece till, float x, float y)
    {
        Holder place = till.AddPlaceFor(Banknotes.Slot, x, y); // coins have this tag as well
        place.Add<SocketDestroyOnReceive>();
        return place;
    }

    /// <summary>
    /// Makes a stall sell wares. For a coin or a banknote that is let go on the counter, or on whoever stands behind it, one of the wares
    /// falls onto the counter. The position is the middle of the counter's top.
    /// </summary>
    /// <returns>The moment at which somebody pays.</returns>
    public static Moment Sells(this Piece stall, float x, float y, float width, params Asset<GameObject>[] wares)
    {
        Holder counter = stall.AddBin(x, y, width).TakesOnly(_coin, Banknotes.Slot); // a bin reaches up to whoever stands behind it
        Moment paid = counter.GivenByFinger.Sounds(Sounds.Shop.Coins);
        SimpleSpawner outlet = stall.AddOutlet(x, y - WARES_DROP_HEIGHT, wares);
        return paid.Does(outlet.SpawnItem);
    }

    /// <summary>Lets a hat that lies on the ground take coins and banknotes, like that of a street musician.</summary>
    public static Toy TakesMoney(this Toy hat)
    {
        hat.CarriesInItsCrown(_coin, Banknotes.Slot).Inside.ReceivesWithSound(Sounds.Shop.Coins);
        return hat;
    }

    private static Holder AddPlaceFor(this Piece slot, SocketTag? money, float x, float y) =>
        AddKeepingSlot(slot.AddGroup("Inside", x, y), letGoWithin: Board.Box(0, -44, width: 110, height: 120), money);

    private static Holder AddKeepingSlot(Piece point, Rect letGoWithin, SocketTag? tag) =>
        new Holder(point, letGoWithin, tag).HoldsByTheFoot().ReceivesWithSound(Sounds.Shop.Coins);

    private static Toy NewCoin()
    {
        Toy coin = Toy.FromPicture(Pictures.Arcade.Coin, Stuff.LightMetal, COIN_HEIGHT).BecomesCoin().ComesBackAfter(SECONDS_TO_COME_BACK);
        coin.Tapped.Spins();
        return coin;
    }
}
