using static Content.Pictures.Garden;

namespace Content.Animals;

/// <summary>A bird house out of which a chick looks.</summary>
public static class BirdHouses
{
    public static void AddBirdHouse(this Stage room, float x, float y)
    {
        Piece house = room.Stand("Bird house", x, y, shadow: 34).Layers(BirdHouse);
        Piece chick = house.Thing("Chick", 0, -206).Hidden();
        chick.Put(Icons.FrontFacingBabyChick).High(46);
        chick.Stowaway();
        house.TouchArea(-6, -250, 100, 100)
            .Pressed().Wobbles().Sounds(Sounds.Animal.Chick).Flashes(chick, Lodgers.LOOKS_FOR).Hops(chick, height: 14);
        house.Edge(0, -90, 180).Pressed().Swings(house, degrees: 4).Sounds(Sounds.Tap.Wood);
    }
}
