using static Content.Pictures.Playground;

namespace Content.Games;

/// <summary>Magnets to arrange, an engine to push along its wire, and a top on which even the bouncy ball stops.</summary>
public static class PlayWalls
{
    public static void AddPlayWall(this Stage room, float x, float y)
    {
        Piece wall = room.Stand("Play wall", x, y, shadow: 150).Layers(PlayWall).SnowCap(-168, 168, -346)
            .Answers(Sounds.Tap.Wood);
        Transform low = wall.Thing("Corner", -116, -194).Transform;
        Transform high = wall.Thing("Corner", 116, -298).Transform;
        (Picture Look, float X, float Y, SoundAsset Sound)[] magnets =
        [
            (Icons.Sun, -104, -268, Sounds.Magic.Sparkle), (Icons.Cow, -60, -176, Sounds.Animal.Cow),
            (Icons.Pig, 24, -182, Sounds.Animal.Pig), (Icons.Tractor, 104, -188, Sounds.Vehicle.Honk),
        ];
        foreach (var (look, atX, atY, sound) in magnets)
        {
            Piece magnet = wall.Thing("Magnet", atX, atY - 24);
            Piece picture = magnet.Put(look, 0, 24).High(48);
            magnet.KeepsTheFinger().Pressed().Wobbles(picture).Sounds(sound);
            Magnets held = magnet.Add<Magnets>();
            held.min = low;
            held.max = high;
        }

        wall.AddEngineOnAWire(y: -124, reach: 104);
        wall.Shelf(-168, 168, -348).Add<KinematicOnCollider>();
    }

    private static void AddEngineOnAWire(this Piece wall, float y, float reach)
    {
        Piece engine = wall.Thing("Engine", reach, y);
        engine.Put(Icons.Locomotive, 0, 24).High(52);
        engine.KeepsTheFinger().Pressed().Sounds(Sounds.Toy.Train).Puffs(Puff.Steam, -14, -30);

        ObjectDrag drag = engine.Add<ObjectDrag>();
        drag.click = engine.GetOrAdd<Clickable>();
        drag.moveX = true;
        drag.shouldFlip = true;
        drag.movingSound = Sounds.Handle.Rolling;
        drag.minPoint = wall.Thing("Buffer", -reach, y).Transform;
        drag.maxPoint = wall.Thing("Buffer", reach, y).Transform;
    }
}
