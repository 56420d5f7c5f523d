using static Content.Pictures.Garden;

namespace Content.Water;

/// <summary>A paddling pool for the smallest, on whose rim the others sit.</summary>
public static class PaddlingPools
{
    public static (Holder Bather, Surface Water) AddPaddlingPool(this Stage room, float x, float y)
    {
        Piece pool = room.Stand("Paddling pool", x, y, shadow: 170).Layers(PaddlingPoolBack);

        // Longer legs than a baby's would come out under the pool: the others sit on its rim.
        pool.Thing("Rim").Seat(70, -76, width: 180).Sounding(Sounds.Water.Splash).GivenByFinger.Puffs(Puff.Drops, 0, 40);
        Holder bather = pool.Thing("Water").Seat(-44, -36, width: 160).Bathes()
            .Taking(SocketTagValues.AREA_CHARACTER_SITTING_BABY, SocketTagValues.AREA_PET_SITTING);
        bather.GivenByFinger.Puffs(Puff.Drops);
        Surface water = pool.Shelf(-140, 140, -40).Bathes();
        pool.Put(PaddlingPoolFront).TouchArea(0, -14, 320, 50)
            .Pressed().Wobbles().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -50);
        return (bather, water);
    }
}
