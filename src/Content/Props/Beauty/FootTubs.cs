using static Content.Pictures.Salon;

namespace Content.Beauty;

/// <summary>
/// A chair with a tub of warm water in front of it, for the feet of the person in the chair. Toys can be bathed in the tub, too.
/// </summary>
public static class FootTubs
{
    private const float TUB_Y = 30; // pixels below the foot of the chair

    /// <returns>The seat of the chair.</returns>
    public static Holder AddFootTub(this Stage room, float x, float y)
    {
        Piece chair = room.AddFurniture("Foot tub", x, y, shadowRadius: 90);
        chair.Put(ChairPlumBack).TouchArea(0, -130, width: 190, height: 130).WobblesWhenPressed(Sounds.Tap.Cushion);
        chair.Put(FootTubBack, 0, TUB_Y);
        Holder seat = chair.AddChair(0, -80);
        chair.Put(ChairPlumFront);
        chair.Put(FootTubWater, 0, TUB_Y);
        Piece foam = chair.Put(FootTubFoam, 0, TUB_Y);
        chair.AddContainer(0, TUB_Y - 32, width: 130, reachAbove: 40).FilledWithWater().GivenByFinger.Puffs(Puff.Drops).Wobbles(foam);
        chair.Put(FootTubFront, 0, TUB_Y).Pressed().Wobbles().Wobbles(foam).Sounds(Sounds.Water.Bubbles)
            .Puffs(Puff.Bubbles, 0, -50);
        seat.GivenByFinger.Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, 60).Wobbles(foam);
        return seat;
    }
}
