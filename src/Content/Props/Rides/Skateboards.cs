using static Content.Pictures.Vehicles;

namespace Content.Rides;

/// <summary>A skateboard and a scooter that somebody stands on, and that take them along.</summary>
public static class Skateboards
{
    private const float ROLLS_FOR = 2.5f; // seconds
    private const float DECK = -22;

    public static Toy AddSkateboard(this Stage room, float x, float y)
    {
        Piece[] wheels = [];
        var board = new Toy("Skateboard", Stuff.Wood, look =>
        {
            look.Put(SkateboardDeck);
            wheels = [look.Put(SkateboardWheel, -44, 8), look.Put(SkateboardWheel, 44, 8)];
        });
        board.Root.AddDeck(0, DECK);
        return room.Take(board.TakesItsRiderAlong(Sounds.Handle.Rolling, wheels).Says(Sounds.Tap.Spin), x, y);
    }

    public static Toy AddKickScooter(this Stage room, float x, float y)
    {
        Toy scooter = Toy.Loose(Icons.KickScooter, Stuff.LightMetal, height: 116).Says(Sounds.Bell.Bicycle);
        scooter.Root.AddDeck(6, DECK);
        return room.Take(scooter.TakesItsRiderAlong(Sounds.Handle.Rolling), x, y);
    }

    /// <summary>Adds a place on which one person, doll or pet stands, by the point of the feet.</summary>
    internal static void AddDeck(this Piece board, float x, float y) =>
        board.Footing(x, y).Taking(SocketTagValues.AREA_CHARACTER_STANDING, SocketTagValues.AREA_PET_SITTING);

    /// <summary>
    /// Drawn facing left, it goes on for a while where it is put down, with whoever is in its only socket.
    /// </summary>
    internal static Toy TakesItsRiderAlong(this Toy board, SoundAsset sound, params Piece[] wheels)
    {
        Transform nose = board.Look.Thing("Nose").Transform;
        nose.LocalXY = board.Outline.Min + board.Draggable.supportCollider.Bounds.Extents.XY();

        Skateboard skating = board.Root.Add<Skateboard>();
        skating.detection = nose;
        skating.slidingSound = sound;
        skating.goingLeft = true;
        skating.wheels = [.. wheels.Select(wheel => wheel.Transform)];
        board.When(skating.SlideStarted).After(ROLLS_FOR).Does(skating.StopSlide);
        return board;
    }
}
