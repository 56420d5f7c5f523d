using static Content.Pictures.Vehicles;

namespace Content.Rides;

/// <summary>A skateboard and a kick scooter, which roll on with the person who stands on them.</summary>
public static class Skateboards
{
    private const float ROLLING_SECONDS = 2.5f;
    private const float DECK_Y = -22; // of the rider's feet, in pixels from the toy's pivot

    public static Toy AddSkateboard(this Stage room, float x, float y)
    {
        Piece[] wheels = [];
        var board = new Toy("Skateboard", Stuff.Wood, look =>
        {
            look.Put(SkateboardDeck);
            wheels = [look.Put(SkateboardWheel, -44, 8), look.Put(SkateboardWheel, 44, 8)];
        });
        board.Root.AddDeck(0, DECK_Y);
        return room.AddToy(board.TakesItsRiderAlong(Sounds.Handling.Rolling, wheels).SoundsWhenTapped(Sounds.Tap.Spin), x, y);
    }

    public static Toy AddKickScooter(this Stage room, float x, float y)
    {
        Toy scooter = Toy.FromPicture(Icons.KickScooter, Stuff.LightMetal, height: 116).SoundsWhenTapped(Sounds.Bell.Bicycle);
        scooter.Root.AddDeck(6, DECK_Y);
        return room.AddToy(scooter.TakesItsRiderAlong(Sounds.Handling.Rolling), x, y);
    }

    /// <summary>Adds a place on which one person, doll or pet stands. The position is that of their feet.</summary>
    internal static void AddDeck(this Piece board, float x, float y) =>
        board.AddFoothold(x, y).TakesOnly(SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING);

    /// <summary>
    /// Makes a toy roll or glide on for a while where a finger puts it down, with the person in its only socket. Its picture must face
    /// left.
    /// </summary>
    /// <param name="sound">Heard while the toy moves.</param>
    /// <param name="wheels">Pictures that turn meanwhile.</param>
    internal static Toy TakesItsRiderAlong(this Toy board, SoundAsset sound, params Piece[] wheels)
    {
        // The toy stops where this point, low at its front, leaves the floor.
        Transform nose = board.Look.AddGroup("Nose").Transform;
        nose.LocalXY = board.Outline.Min + board.Draggable.supportCollider.Bounds.Extents.XY();

        Skateboard skating = board.Root.Add<Skateboard>();
        skating.detection = nose;
        skating.slidingSound = sound;
        skating.goingLeft = true;
        skating.wheels = [.. wheels.Select(wheel => wheel.Transform)];
        board.When(skating.SlideStarted).After(ROLLING_SECONDS).Does(skating.StopSlide);
        return board;
    }
}
