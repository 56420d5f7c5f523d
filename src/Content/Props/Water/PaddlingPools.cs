using static Content.Pictures.Garden;

namespace Content.Water;

/// <summary>A paddling pool. Babies and pets sit in its water, and everybody else on its rim.</summary>
public static class PaddlingPools
{
    /// <returns>The seat in the water, and the surface of the water, on which things float.</returns>
    public static (Holder Bather, Surface Water) AddPaddlingPool(this Stage room, float x, float y)
    {
        Piece pool = room.AddFurniture("Paddling pool", x, y, shadowRadius: 170).Layers(PaddlingPoolBack);
        pool.AddGroup("Rim").AddSeat(70, -76, width: 180).ReceivesWithSound(Sounds.Water.Splash).GivenByFinger.Puffs(Puff.Drops, 0, 40);

        // Of all people, only babies fit into the water: longer legs would stick out under the pool.
        Holder bather = pool.AddGroup("Water").AddSeat(-44, -36, width: 160).FilledWithWater()
            .TakesOnly(SocketTagValues.AREA_CHARACTER_SITTING_BABY, SocketTagValues.AREA_PET_SITTING);
        bather.GivenByFinger.Puffs(Puff.Drops);
        Surface water = pool.AddShelf(left: -140, right: 140, y: -40).FilledWithWater();
        pool.Put(PaddlingPoolFront).TouchArea(0, -14, width: 320, height: 50)
            .Pressed().Wobbles().Sounds(Sounds.Water.Splash).Puffs(Puff.Drops, 0, -50);
        return (bather, water);
    }
}
