using static Content.Pictures.Playground;

namespace Content.Games;

/// <summary>
/// A low wall in the playground, with magnets to move about, and a toy engine to push along a wire. Toys can stand on top.
/// </summary>
public static class PlayWalls
{
    public static void AddPlayWall(this Stage room, float x, float y)
    {
        Piece wall = room.AddFurniture("Play wall", x, y, shadowRadius: 150).Layers(PlayWall).AddSnowOnEdge(left: -168, right: 168, y: -346)
            .WobblesWhenPressed(Sounds.Tap.Wood);
        wall.AddMagnets();
        wall.AddEngineOnAWire(y: -124, reach: 104);
        wall.AddShelf(left: -168, right: 168, y: -348).Add<KinematicOnCollider>(); // even a bouncy ball stays where it lands here
    }

    private static void AddMagnets(this Piece wall)
    {
        // These two groups only mark the corners of the area in which the magnets can be moved.
        Transform lowerLeft = wall.AddGroup("Corner", -116, -194).Transform;
        Transform upperRight = wall.AddGroup("Corner", 116, -298).Transform;
        AddMagnet(Icons.Sun, -104, -268, Sounds.Magic.Sparkle);
        AddMagnet(Icons.Cow, -60, -176, Sounds.Animal.Cow);
        AddMagnet(Icons.Pig, 24, -182, Sounds.Animal.Pig);
        AddMagnet(Icons.Tractor, 104, -188, Sounds.Vehicle.Honk);

        void AddMagnet(Picture look, float x, float footY, SoundAsset sound)
        {
            const float HALF_HEIGHT = 24;

            // The pivot is the middle of the picture, which the component moves to the finger.
            Piece magnet = wall.AddGroup("Magnet", x, footY - HALF_HEIGHT);
            Piece picture = magnet.Put(look, 0, HALF_HEIGHT).ScaledToHeight(2 * HALF_HEIGHT);
            magnet.KeepsRoomFromSliding().Pressed().Wobbles(picture).Sounds(sound);
            Magnets sliding = magnet.Add<Magnets>();
            sliding.min = lowerLeft;
            sliding.max = upperRight;
        }
    }

    /// <param name="reach">How far the engine goes from the middle of the wall to either side.</param>
    private static void AddEngineOnAWire(this Piece wall, float y, float reach)
    {
        const float PIVOT_HEIGHT = 24; // of the engine, above its wheels

        Piece engine = wall.AddGroup("Engine", reach, y);
        engine.Put(Icons.Locomotive, 0, PIVOT_HEIGHT).ScaledToHeight(52);
        engine.KeepsRoomFromSliding().Pressed().Sounds(Sounds.Toy.Train).Puffs(Puff.Steam, -14, -30);

        ObjectDrag drag = engine.Add<ObjectDrag>();
        drag.click = engine.GetOrAdd<Clickable>();
        drag.moveX = true;
        drag.shouldFlip = true; // the engine turns round when it goes back
        drag.movingSound = Sounds.Handling.Rolling;

        // These two groups only mark the ends of the wire.
        drag.minPoint = wall.AddGroup("Buffer", -reach, y).Transform;
        drag.maxPoint = wall.AddGroup("Buffer", reach, y).Transform;
    }
}
