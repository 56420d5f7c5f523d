using static Content.Pictures.Vehicles;

namespace Content.Rides;

/// <summary>A skateboard and a kick scooter, which roll on with the person who stands on them.</summary>
public static class Skateboards
{
    private const float ROLLING_SECONDS = 2.5f;
    private const float DECK_Y = -22; // of the rider's feet, in pixels from the toy's pivot

    public static Toy AddSkateboard(this Stage room, float x, float y)
    {
        var board = new Toy("Skateboard", Stuff.Wood, look => look.Layers(SkateboardDeck).Put(SkateboardWheel, xs: [-44, 44], y: 8));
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

    /// <summary>Adds a place on which one person, doll or pet stands. The position is that of their feet.</summary>
    internal static void AddRiderPlace(this Piece board, float x, float y) =>
        board.AddFoothold(x, y).TakesOnly(SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING);

    /// <summary>
    /// Makes a toy roll or glide on for a while where a finger puts it down, with the person on it. It stops earlier where the floor ends. The
    /// toy must have a single socket, and its picture must face left.
    /// </summary>
    /// <param name="sound">Heard while the toy moves.</param>
    /// <param name="wheels">Pictures that turn meanwhile.</param>
    internal static Toy TakesItsRiderAlong(this Toy board, SoundAsset sound, params Piece[] wheels)
    {
        // The toy stops where this point leaves the floor. It is in the lower corner at the front, just inside the outline.
        Transform nose = board.Look.AddGroup("Nose").Transform;
        Vector2 lowerLeftCorner = board.Outline.Min;
        Vector2 cornerToNose = board.Draggable.supportCollider.Bounds.Extents.XY();
        nose.LocalXY = lowerLeftCorner + cornerToNose;

        Skateboard skating = board.Root.Add<Skateboard>();
        skating.detection = nose;
        skating.slidingSound = sound;
        skating.goingLeft = true;
        skating.wheels = [.. wheels.Select(wheel => wheel.Transform)];
        board.When(skating.SlideStarted).After(ROLLING_SECONDS).Does(skating.StopSlide);
        return board;
    }
}
