using static Content.Pictures.Arcade;

namespace Content;

/// <summary>Play money, and where it goes in.</summary>
public static class Coins
{
    private static readonly Asset<SocketTag> _coin = SocketTagValues.DefineTag("COIN");

    /// <summary>It goes into coin slots.</summary>
    public static Toy Coin(this Toy toy) => toy.Tagged(_coin).Says(Sounds.Shop.Coins);

    /// <summary>Adds a slot for one coin, by its middle, and its lamp: switch that on for as long as somebody has paid.</summary>
    public static (Holder Slot, Switch Paid) CoinSlot(this Piece machine, float x, float y)
    {
        Piece front = machine.Thing("Coin slot", x, y).Layers(CoinSlotBack);
        Holder slot = new Holder(front.Thing("Inside", 0, 6), Board.Box(0, -20, 90, 100), _coin).Sounding(Sounds.Shop.Coins);
        front.Put(CoinSlotFront);
        return (slot, front.Switch().Shows(front.Put(CoinSlotFrontPaid).Glowing()));
    }
}
