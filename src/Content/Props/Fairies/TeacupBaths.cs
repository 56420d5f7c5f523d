using Content.Household;
using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>A teacup large enough to bathe in, with foam as soon as somebody does. Toys float on it, the lower the nearer.</summary>
public static class TeacupBaths
{
    private const float WATER = -138;
    private const int FLOATING = 5;

    /// <returns>The seat, and the water for toys.</returns>
    public static (Holder Seat, Holder Water) AddTeacupBath(this Stage room, float x, float y)
    {
        Piece bath = room.Stand("Teacup bath", x, y, shadow: 170).Layers(BathBack);
        Holder seat = bath.Seat(0, -122, width: 150).Bathes();
        bath.Layers(BathWater);
        Piece foam = bath.Thing("Foam", 0, WATER);
        foam.Put(BathFoam, 0, -WATER);
        seat.Works(bath.Switch().Shows(foam));
        seat.Given.Puffs(Baths.Foam, 0, -60).Puffs(Puff.Drops, 0, -50);

        // A thing of its own, within which they are sorted.
        Piece surface = bath.Thing("Surface", 0, WATER);
        Holder water = new Holder(surface.Thing("Water"), Board.Box(0, 0, 230, 44), SocketTagValues.SHELF)
            .Snapping(Snap.InsideCollider, Snap.BaseInsideCollider).For(FLOATING).WithoutPreview().Bathes();
        water.Add<TobrinSortingOrderByY>();
        water.Given.Puffs(Puff.Drops).Wobbles(foam);
        surface.Shelf(-112, 112, 4).Bathes().Landed.Wobbles(foam); // what falls in from above

        bath.Put(BathFront).Pressed().Wobbles(foam).Sounds(Sounds.Water.Bubbles).Puffs(Baths.Foam, 0, -150).Hops(surface, height: 14);
        return (seat, water);
    }
}
