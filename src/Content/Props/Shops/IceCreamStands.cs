using Content.Cooking;
using static Content.Pictures.Playground;

namespace Content.Shops;

/// <summary>
/// An ice-cream cart under an awning. Each of its three tubs gives the child an ice cream, as often as it is touched. A touch on the awning
/// plays music.
/// </summary>
public static class IceCreamStands
{
    private static readonly Asset<GameObject> _cone = Foods.SoftIceCream.Template("Ice-cream cone");
    private static readonly Asset<GameObject> _sundae = Foods.IceCream.Template("Sundae");
    private static readonly Asset<GameObject> _shavedIce = Foods.ShavedIce.Template("Shaved ice");

    /// <summary>Adds the cart, and behind it the seller's place and the awning. The position is the middle of the cart's foot.</summary>
    /// <returns>The place of the seller.</returns>
    public static Holder AddIceCreamStand(this Stage room, float x, float y)
    {
        // What has a lower y is drawn further back.
        Piece awning = room.AddFurniture("Awning", x, y - 26).Layers(IceCreamStandBack)
            .AddSnowOnEdge(left: -186, right: -40, y: -454)
            .AddSnowOnEdge(left: 40, right: 186, y: -454);
        Switch playing = awning.AddSwitch().Loops(Sounds.Music.IceCream).Streams(Puff.Notes, 0, -470, perSecond: 2);
        awning.AddLampInside(y: -330);
        awning.TouchArea(0, -440, width: 420, height: 170).Pressed().Wobbles().Sounds(Sounds.Bell.Shop).Flips(playing);
        Holder seller = room.AddFurniture("Behind the cart", x, y - 20).AddStandingPlace(0, -112);

        Piece cart = room.AddFurniture("Ice-cream cart", x, y, shadowRadius: 150);
        Piece front = cart.Put(IceCreamStandFront);
        cart.AddTub(-96, _cone, front);
        cart.AddTub(0, _sundae, front);
        cart.AddTub(96, _shavedIce, front);
        cart.Sells(0, -110, width: 220, _cone, _sundae, _shavedIce).Hops(seller, height: 20); // whoever sells is glad
        return seller;
    }

    /// <summary>Adds a tub, which gives the child an ice cream at each touch.</summary>
    /// <param name="front">The picture of the cart, which wobbles at a touch. The tub itself has no picture.</param>
    private static void AddTub(this Piece cart, float x, Asset<GameObject> ice, Piece front) =>
        cart.AddGroup("Tub", x, -80).TouchArea(0, 0, width: 96, height: 120).Dispenses(ice).Wobbles(front);
}
