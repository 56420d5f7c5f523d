using static Content.Pictures.Playground;

namespace Content.Games;

/// <summary>A low wall in the playground, with magnets to move about, and an engine to push along a wire. Toys can stand on top.</summary>
public static class PlayWalls
{
    public static void AddPlayWall(this Stage room, float x, float y)
    {
        Piece wall = room.Stand("Play wall", x, y, shadow: 150).Layers(PlayWall).SnowCap(-168, 168, -346)
            .Answers(Sounds.Tap.Wood);
        wall.AddMagnets();
        wall.AddEngineOnAWire(y: -124, reach: 104);
        wall.Shelf(-168, 168, -348).Add<KinematicOnCollider>(); // stops toys that land here, even a bouncy ball
    }

    private static void AddMagnets(this Piece wall)
    {
        Transform lowerLeft = wall.Thing("Corner", -116, -194).Transform;
        Transform upperRight = wall.Thing("Corner", 116, -298).Transform;
        AddMagnet(Icons.Sun, -104, -268, Sounds.Magic.Sparkle);
        AddMagnet(Icons.Cow, -60, -176, Sounds.Animal.Cow);
        AddMagnet(Icons.Pig, 24, -182, Sounds.Animal.Pig);
        AddMagnet(Icons.Tractor, 104, -188, Sounds.Vehicle.Honk);

        void AddMagnet(Picture look, float x, float footY, SoundAsset sound)
        {
            const float HALF_HEIGHT = 24;

            Piece magnet = wall.Thing("Magnet", x, footY - HALF_HEIGHT);
            Piece picture = magnet.Put(look, 0, HALF_HEIGHT).High(2 * HALF_HEIGHT);
            magnet.HoldsRoomStill().Pressed().Wobbles(picture).Sounds(sound);
            Magnets sliding = magnet.Add<Magnets>();
            sliding.min = lowerLeft;
            sliding.max = upperRight;
        }
    }

    /// <param name="reach">How far the engine goes from the middle of the wall to either side.</param>
    private static void AddEngineOnAWire(this Piece wall, float y, float reach)
    {
        Piece engine = wall.Thing("Engine", reach, y);
        engine.Put(Icons.Locomotive, 0, 24).High(52);
        engine.HoldsRoomStill().Pressed().Sounds(Sounds.Toy.Train).Puffs(Puff.Steam, -14, -30);

        ObjectDrag drag = engine.Add<ObjectDrag>();
        drag.click = engine.GetOrAdd<Clickable>();
        drag.moveX = true;
        drag.shouldFlip = true;
        drag.movingSound = Sounds.Handle.Rolling;
        drag.minPoint = wall.Thing("Buffer", -reach, y).Transform;
        drag.maxPoint = wall.Thing("Buffer", reach, y).Transform;
    }
}
