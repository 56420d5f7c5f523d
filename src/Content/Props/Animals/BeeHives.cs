using static Content.Pictures.Garden;

namespace Content.Animals;

/// <summary>A hive with honey in it, and two bees about it.</summary>
public static class BeeHives
{
    public static void AddBeeHive(this Stage room, float x, float y)
    {
        Piece hive = room.Stand("Bee hive", x, y, shadow: 76);
        Switch open = hive.Door(BeeHiveClosed, BeeHiveOpen, sounds: new(Sounds.Animal.Bee, Sounds.Door.LidClose));
        Piece inside = hive.Thing("Honey");
        inside.Shelf(-40, 40, -52).Food(Icons.HoneyPot, high: 50);
        open.Shows(inside).TurnedOn.Puffs(Puff.Hearts, 0, -140);

        foreach ((float beeX, float beeY, float seconds) in new[] { (-60, -170, 1.7f), (50, -200, 2.3f) })
        {
            Piece flight = hive.Thing("Flight", 0, -60), bee = flight.Thing("Bee", beeX, beeY + 60);
            bee.Put(Icons.Honeybee).High(28);
            flight.Always().Sways(flight, degrees: 14, seconds);
            bee.Pressed().Spins().Sounds(Sounds.Animal.Bee);
        }
    }
}
