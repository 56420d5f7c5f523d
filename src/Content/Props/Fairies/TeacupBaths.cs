using Content.Household;
using static Content.Pictures.FairyHouse;

namespace Content.Fairies;

/// <summary>A teacup in which one person can bathe. The water then foams. Toys float on it.</summary>
public static class TeacupBaths
{
    private const float WATER_Y = -138; // the surface of the water, in pixels from the foot of the cup

    /// <summary>Adds the cup, with its foot at this position.</summary>
    /// <returns>The seat in the water, and the holder for up to five toys that float.</returns>
    public static (Holder Seat, Holder FloatingToys) AddTeacupBath(this Stage room, float x, float y)
    {
        Piece bath = room.AddFurniture("Teacup bath", x, y, shadowRadius: 170).Layers(BathBack);
        Holder seat = bath.AddSeat(0, -122, width: 150).FilledWithWater();
        bath.Layers(BathWater);
        Piece foam = bath.AddGroup("Foam", 0, WATER_Y);
        foam.Put(BathFoam, 0, -WATER_Y); // this picture has its pivot at the cup's foot
        seat.TurnsOnWhileFull(bath.AddSwitch().Shows(foam));
        seat.GivenByFinger.Puffs(Baths.Foam, 0, -60).Puffs(Puff.Drops, 0, -50);

        Piece surface = bath.AddGroup("Surface", 0, WATER_Y);
        Holder floatingToys = new Holder(surface.AddGroup("Water"), Board.Box(0, 0, width: 230, height: 44), SocketTagValues.SHELF)
            .Snapping(Snap.InsideCollider, Snap.BaseInsideCollider).Capacity(5).WithoutPreview().FilledWithWater();
        floatingToys.Add<TobrinSortingOrderByY>(); // draws a toy that floats further down in front of the others
        floatingToys.GivenByFinger.Puffs(Puff.Drops).Wobbles(foam);

        Surface landing = surface.AddShelf(left: -112, right: 112, y: 4).FilledWithWater(); // catches what falls in from above
        landing.Landed.Wobbles(foam);

        Moment touched = bath.Put(BathFront).Pressed();
        touched.Wobbles(foam).Sounds(Sounds.Water.Bubbles).Puffs(Baths.Foam, 0, -150).Hops(surface, height: 14);
        return (seat, floatingToys);
    }
}
