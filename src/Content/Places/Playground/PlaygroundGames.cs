using Framework.Custom;
using Framework.Extensions;
using static Content.Pictures.Playground;

namespace Content;

/// <summary>To climb, throw at, pull and push about: tunnel, climbing frame, hoop, tetherball and play wall.</summary>
internal static class PlaygroundGames
{
    private static readonly Asset<SocketTag> _hoop = SocketTagValues.DefineTag("HOOP");

    /// <summary>Whoever calls into it wakes a dinosaur behind the hill.</summary>
    public static void AddTunnel(this Stage room, float x, float y)
    {
        Piece hill = room.Stand("Tunnel", x, y, shadow: 270).BeyondLamps();
        Piece dinosaur = hill.Put(Icons.TRex, 150, -20).High(130).Unmeasured();
        hill.Layers(TunnelBack).Seat(0, -62, width: 200).Person(Cast.Max).Feeling(CharacterEmotionType.Wonder);
        hill.Layers(TunnelFront).SnowCap(-52, 52, -300).Shelf(-60, 60, -302)
            .Toy(Icons.Rabbit, Stuff.Plush, high: 64).Says(Sounds.Tap.Boing).Tapped.Hops(height: 70);

        hill.Pressed().Wobbles().Sounds(Sounds.Animal.Dinosaur).Peeks(dinosaur, -6, -176);
    }

    /// <summary>The holds of its wall play up the scale.</summary>
    public static void AddClimbingFrame(this Stage room, float x, float y)
    {
        Piece frame = room.Stand("Climbing frame", x, y).Shadow(260, 12).Layers(ClimbingFrameBack).BeyondLamps();
        frame.Answers(Sounds.Tap.Metal);
        frame.Thing("Net", -150, -190).TouchArea(0, 0, 130, 360).Pressed().Wobbles(frame).Sounds(Sounds.Tap.Jiggle);
        frame.Seat(-150, -162);
        frame.Hook(-44, -316).Toy(Icons.Monkey, Stuff.Plush, high: 84).Hangs().Doll()
            .Says(Sounds.Voice.Baby.Giggle).Tapped.Swings();
        frame.Hook(20, -316);
        frame.Hook(84, -316).Take(Belongings.BoxingGlove());
        frame.Layers(ClimbingFrameFront).SnowCap(-248, 256, -414).Shelf(-250, 258, -416)
            .Toy(Icons.Parrot, Stuff.Plush, 190, high: 70).Says(Sounds.Animal.Bird, Sounds.Body.Sneeze).Tapped.Hops();

        foreach ((int i, SoundAsset note) in Sounds.Play.XylophoneKeys.Take(5).Index())
            frame.Thing("Hold", 202, -34 - i * 66).TouchArea(0, 0, 104, 66).Pressed().Sounds(note).Puffs(Puff.Notes);
    }

    public static void AddBasketballHoop(this Stage room, float x, float y)
    {
        Piece post = room.Stand("Hoop", x, y, shadow: 60).Layers(BasketballHoopBack).SnowCap(-84, 84, -454);
        _ = new Holder(post.Thing("Ring", 0, -296), Board.Box(0, -60, 170, 190), _hoop);
        post.Layers(BasketballHoopFront).TouchArea(0, -356, 184, 200).Answers(Sounds.Tap.Rattle)
            .Edge(0, -128, 256).Pressed().Wobbles(post).Sounds(Sounds.Tap.Metal);

        room.Person(Cast.Finn, x + 140, 724);
        room.Toy(Icons.Basketball, Stuff.Ball, x - 70, 668, high: 58).Scores().Tapped.Hops(height: 110);
        room.Toy(Icons.Volleyball, Stuff.Ball, x - 600, 700, high: 54).Scores().Tapped.Hops(height: 90);
    }

    /// <summary>The ball follows a finger as far as its rope allows, and swings when it is let go.</summary>
    public static void AddTetherball(this Stage room, float x, float y)
    {
        Piece post = room.Stand("Tetherball", x, y).Shadow(36, 5, x: 70).Layers(TetherballPost);
        post.TouchArea(70, -190, 50, 380).Answers(Sounds.Tap.Metal);
        Piece ball = post.Thing("Ball", 0, -174).Layers(Tetherball);
        Rigidbody2D body = ball.Add<Rigidbody2D>();
        body.LinearDrag = 0.5f;
        ball.Add<HingeJoint2D>().Anchor = Board.Offset(0, -190);
        ball.TouchArea(0, 0, 100, 100).KeepsTheFinger().Pressed().Sounds(Sounds.Tap.Boing);

        QV5SimpleDraggable pull = ball.Add<QV5SimpleDraggable>();
        (pull.clickable, pull.draggableTransform) = (ball.Own<Clickable>(), ball.Transform);
        pull.draggableRigidbody = pull.colliderRigidbody = body;
    }

    /// <summary>Magnets to arrange, an engine to push along its wire, and a top on which even the bouncy ball stops.</summary>
    public static void AddPlayWall(this Stage room, float x, float y)
    {
        Piece wall = room.Stand("Play wall", x, y, shadow: 150).Layers(PlayWall).SnowCap(-168, 168, -346)
            .Answers(Sounds.Tap.Wood);
        (Transform low, Transform high) = (wall.Thing("Corner", -116, -194).Transform, wall.Thing("Corner", 116, -298).Transform);
        (Picture Look, float X, float Y, SoundAsset Sound)[] magnets =
        [
            (Icons.Sun, -104, -268, Sounds.Magic.Sparkle), (Icons.Cow, -60, -176, Sounds.Animal.Cow),
            (Icons.Pig, 24, -182, Sounds.Animal.Pig), (Icons.Tractor, 104, -188, Sounds.Vehicle.Honk),
        ];
        foreach (var (look, atX, atY, sound) in magnets)
        {
            Piece magnet = wall.Thing("Magnet", atX, atY - 24), picture = magnet.Put(look, 0, 24).High(48);
            magnet.KeepsTheFinger().Pressed().Wobbles(picture).Sounds(sound);
            Magnets held = magnet.Add<Magnets>();
            (held.min, held.max) = (low, high);
        }

        wall.AddEngineOnAWire(y: -124, reach: 104);
        wall.Shelf(-168, 168, -348).Add<KinematicOnCollider>();
        room.Toy(Icons.Softball, Stuff.Ball, x - 110, 690, high: 44).Scores().Bouncy();
    }

    private static void AddEngineOnAWire(this Piece wall, float y, float reach)
    {
        Piece engine = wall.Thing("Engine", reach, y);
        engine.Put(Icons.Locomotive, 0, 24).High(52);
        engine.KeepsTheFinger().Pressed().Sounds(Sounds.Toy.Train).Puffs(Puff.Steam, -14, -30);

        ObjectDrag drag = engine.Add<ObjectDrag>();
        (drag.click, drag.moveX, drag.shouldFlip, drag.movingSound) =
            (engine.Own<Clickable>(), true, true, Sounds.Handle.Rolling);
        (drag.minPoint, drag.maxPoint) = (wall.Thing("Buffer", -reach, y).Transform, wall.Thing("Buffer", reach, y).Transform);
    }

    private static Toy Scores(this Toy ball)
    {
        ball.Stamps(_hoop).Sounds(Sounds.Magic.Success).Puffs(Puff.Confetti, 0, -40);
        return ball;
    }
}
