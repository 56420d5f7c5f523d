using static Content.Pictures.Playground;

namespace Content;

/// <summary>Where there is something to be had: the ice-cream stand and the balloons.</summary>
internal static class PlaygroundStalls
{
    private static readonly Asset<GameObject> _cone = Toy.FoodTemplate("Ice-cream cone", Icons.SoftIceCream, high: 64);
    private static readonly Asset<GameObject> _sundae = Toy.FoodTemplate("Sundae", Icons.IceCream, high: 54);
    private static readonly Asset<GameObject> _shavedIce = Toy.FoodTemplate("Shaved ice", Icons.ShavedIce, high: 56);

    /// <summary>Each tub puts an ice cream into the finger.</summary>
    public static void AddIceCreamStand(this Stage room, float x, float y)
    {
        Piece awning = room.Stand("Awning", x, y - 26).Layers(IceCreamStandBack).SnowCap(-186, -40, -454).SnowCap(40, 186, -454);
        Switch playing = awning.Switch().Loops(Sounds.Music.IceCream).Streams(Puff.Notes, 0, -470, perSecond: 2);
        awning.TouchArea(0, -440, 420, 170).Pressed().Wobbles().Sounds(Sounds.Bell.Shop).Flips(playing);
        room.Stand("Behind the cart", x, y - 20).StandingPlace(0, -112).Person(Cast.Greta);

        Piece cart = room.Stand("Ice-cream cart", x, y, shadow: 150).Layers(IceCreamStandFront);
        foreach ((int i, Asset<GameObject> ice) in new[] { _cone, _sundae, _shavedIce }.Index())
            cart.Thing("Tub", (i - 1) * 96, -80).TouchArea(0, 0, 96, 120).Dispenses(ice).Wobbles(cart);
    }

    public static void AddBalloonStand(this Stage room, float x, float y)
    {
        Piece stand = room.Stand("Balloon stand", x, y, shadow: 100);
        stand.Tie(BalloonYellow, -92).Leaning(-14);
        stand.Tie(BalloonBlue, -8).Leaning(16);
        stand.Tie(BalloonPink, -50);
        stand.Layers(BalloonStand).TouchArea(0, -105, 190, 210).Pressed().Wobbles()
            .Sounds(Sounds.Toy.Inflate).Puffs(Puff.Bubbles, 66, -180);
    }

    private static Toy Tie(this Piece stand, Picture balloon, float x)
    {
        Toy tied = stand.Spot(x, -226, SocketTagValues.SHELF).Toy(balloon, Stuff.Ball).Says(Sounds.Toy.Squeak);
        tied.Tapped.Swings();
        return tied;
    }
}
