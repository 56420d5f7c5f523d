using Content.Water;
using static Content.Pictures.Bathroom;

namespace Content.Household;

/// <summary>A bath for two people, full of foam. At a touch on its side, a whale comes up for air.</summary>
public static class Baths
{
    public static readonly Puff Foam =
        new("Foam", new(Bubble1, Bubble2, Bubble3) { Count = 9, Size = 0.5f, Seconds = 2.4f, Speed = 1.1f, SpreadDegrees = 55 });

    private const float FOAM_HEIGHT = 120; // pixels: the point about which the foam wobbles
    private const float SECONDS_TO_SURFACE = 0.5f;
    private const float SECONDS_ABOVE_WATER = 1.2f;

    /// <summary>Adds the bath, with its foot at this position.</summary>
    /// <returns>The seat at the tap, the seat at the other end, and the water, on which toys float.</returns>
    public static (Holder Tap, Holder End, Surface Water) AddBath(this Stage room, float x, float y)
    {
        Piece bath = room.AddFurniture("Bath", x, y, shadowRadius: 200).Layers(BathBack);
        Holder atTap = bath.AddBathSeat(-66);
        Holder atEnd = bath.AddBathSeat(70);

        bath.Put(BathWater);
        Piece foam = bath.AddGroup("Foam", 0, -FOAM_HEIGHT);
        foam.Put(BathFoam, 0, FOAM_HEIGHT);
        Surface water = bath.AddShelf(left: -150, right: 176, y: -128).FilledWithWater();
        water.Landed.Wobbles(foam).Puffs(Foam);
        bath.AddChromeTap(-178, -132, fall: 0.3f);

        Piece whale = bath.AddGroup("Whale", -30, -20);
        whale.Put(Icons.SpoutingWhale).ScaledToHeight(92).IgnoredByFingers();
        Switch surfaced = bath.AddSwitch().Moves(whale, 0, -88, SECONDS_TO_SURFACE);
        Moment touched = bath.Put(BathFront).Pressed();
        touched.Wobbles().Sounds(Sounds.Water.Bubbles).Puffs(Foam, 0, -150).TurnsOn(surfaced);
        Moment isUp = touched.After(SECONDS_TO_SURFACE);
        isUp.Sounds(Sounds.Water.Spray).Puffs(Puff.Drops, -40, -200);
        isUp.After(SECONDS_ABOVE_WATER).TurnsOff(surfaced);
        return (atTap, atEnd, water);
    }

    private static Holder AddBathSeat(this Piece bath, float x)
    {
        Holder seat = bath.AddSeat(x, -96, width: 136).FilledWithWater();
        seat.GivenByFinger.Puffs(Foam, 0, -60).Puffs(Puff.Drops, 0, -50);
        return seat;
    }
}
