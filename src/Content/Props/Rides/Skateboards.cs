using static Content.Pictures.Vehicles;

namespace Content.Rides;

/// <summary>A skateboard and a kick scooter, which roll on with the person who stands on them.</summary>
public static class Skateboards
{
    private const float DECK_Y = -22; // of the rider's feet, in pixels from the toy's pivot

    public static Toy AddSkateboard(this Stage room, float x, float y)
    {
        var board = new Toy("Skateboard", Stuff.Wood, look => look.Layers(SkateboardDeck).PutAlong(SkateboardWheel, xs: [-44, 44], y: 8));
        Piece[] wheels = [.. board.Look.Parts.Skip(1)]; // the first part is the deck
        board.Root.AddRiderPlace(0, DECK_Y);
        board.TakesItsRiderAlong(Sounds.Handling.Rolling, wheels).SoundsWhenTapped(Sounds.Tap.Spin);
        return room.AddToy(board, x, y);
    }

    public static Toy AddKickScooter(this Stage room, float x, float y)
    {
        Toy scooter = Toy.FromPicture(Icons.KickScooter, Stuff.LightMetal, height: 116).SoundsWhenTapped(Sounds.Bell.Bicycle);
        scooter.Root.AddRiderPlace(6, DECK_Y);
        scooter.TakesItsRiderAlong(Sounds.Handling.Rolling);
        return room.AddToy(scooter, x, y);
    }
}
