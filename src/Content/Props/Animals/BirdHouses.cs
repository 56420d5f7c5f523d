using static Content.Pictures.Garden;

namespace Content.Animals;

/// <summary>Bird houses on posts. At a touch, a chick looks out of the house, and a finger can take it along.</summary>
public static class BirdHouses
{
    public static void AddBirdHouse(this Stage room, float x, float y)
    {
        Piece house = room.AddFurniture("Bird house", x, y, shadowRadius: 34).Layers(BirdHouse);
        Piece chick = house.AddGroup("Chick", 0, -206).Hidden();
        chick.Put(Icons.FrontFacingBabyChick).ScaledToHeight(46);
        chick.CanBeTaken(); // a finger can take the chick, as a toy
        house.TouchArea(-6, -250, width: 100, height: 100)
            .Pressed().Wobbles().Sounds(Sounds.Animal.Chick).ShowsBriefly(chick, Lodgers.SECONDS_TO_LOOK_OUT).Hops(chick, height: 14);

        Piece post = house.AddTouchStrip(0, -90, height: 180);
        post.Pressed().Swings(house, degrees: 4).Sounds(Sounds.Tap.Wood);
    }
}
