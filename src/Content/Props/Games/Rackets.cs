using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>Rackets for two people anywhere: a ball on one flies to the other and back.</summary>
public static class Rackets
{
    private const float HIGHEST = 1.1f; // units
    private const float NEAREST = 1; // units
    private const float SPEED = 3.2f; // units a second

    public static Toy NewRacket(Picture look)
    {
        Toy racket = Toy.Loose(look, Stuff.Wood).Hangs().Says(Sounds.Cabinet.Racket);
        GameWithRacket game = racket.Root.Add<GameWithRacket>();
        game.socketTags = [SocketTagValues.CHARACTER_HAND_RIGHT!, SocketTagValues.CHARACTER_HAND_LEFT!];
        game.ballSocket = racket.AddStrings(-62, width: 56, height: 70).Socket;
        game.onHitSound = Sounds.Cabinet.Racket;
        game.yCurve = Arc(HIGHEST);
        game.ballSpeed = SPEED;
        game.minRacketsDistance = NEAREST;
        return racket;
    }

    /// <summary>Two rackets on the wall, and the shuttlecock between them.</summary>
    public static void AddRacketRack(this Stage room, float x, float y)
    {
        Piece rack = room.Thing("Racket rack", x, y).Layers(RacketRackBack);
        rack.Hook(-51, 10).Take(NewRacket(RacketYellow));
        rack.Hook(51, 10).Take(NewRacket(RacketPurple));
        rack.Put(RacketRackFront);
        rack.Shelf(-40, 40, -14).Toy(Balls.Shuttlecock);
    }

    /// <summary>The height of a throw, from one hand to another as high as that.</summary>
    internal static AnimationCurve Arc(float highest) => new(new Keyframe(0, 0, 0, 4 * highest), new Keyframe(1, 0, -4 * highest, 0));
}
