using static Content.Pictures.Home;

namespace Content.Household;

/// <summary>Baskets to take things along in.</summary>
public static class Baskets
{
    /// <summary>One with a high handle, for a picnic or the market.</summary>
    public static Carrier NewWicker() => Carrier.Basket("Wicker basket", Stuff.Wood, LogBasketBack, LogBasketFront, bottom: -48);
}
