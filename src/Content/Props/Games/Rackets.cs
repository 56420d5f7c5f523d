using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>
/// Badminton rackets. Two people who hold one can play wherever they are: a ball that is put on one racket flies to the other and back.
/// </summary>
public static class Rackets
{
    private const float ARC_HEIGHT = 1.1f; // units that the ball rises above the rackets
    private const float LEAST_DISTANCE = 1; // units between the players
    private const float BALL_SPEED = 3.2f; // units a second

    public static Toy NewRacket(Picture look)
    {
        Toy racket = Toy.FromPicture(look, Stuff.Wood).HangsOnHooks().SoundsWhenTapped(Sounds.ArcadeGame.Racket);
        GameWithRacket game = racket.Root.Add<GameWithRacket>();
        game.socketTags = [SocketTagValues.CHARACTER_HAND_RIGHT!, SocketTagValues.CHARACTER_HAND_LEFT!];
        game.ballSocket = racket.AddStrings(-62, width: 56, height: 70).Socket;
        game.onHitSound = Sounds.ArcadeGame.Racket;
        game.yCurve = Arc(ARC_HEIGHT);
        game.ballSpeed = BALL_SPEED;
        game.minRacketsDistance = LEAST_DISTANCE;
        return racket;
    }

    /// <summary>Adds a rack on the wall with two rackets, and a shuttlecock between them.</summary>
    public static void AddRacketRack(this Stage room, float x, float y)
    {
        Piece rack = room.AddGroup("Racket rack", x, y).Layers(RacketRackBack);
        rack.AddHook(-51, 10).AddToy(NewRacket(RacketYellow));
        rack.AddHook(51, 10).AddToy(NewRacket(RacketPurple));
        rack.Put(RacketRackFront);
        rack.AddShelf(left: -40, right: 40, y: -14).AddToy(Balls.Shuttlecock);
    }

    /// <summary>Makes the curve of a ball that is thrown up and comes down at the same height.</summary>
    internal static AnimationCurve Arc(float height)
    {
        float slope = 4 * height; // a curve between two keys rises a quarter of its slopes
        return new(new Keyframe(0, 0, 0, slope), new Keyframe(1, 0, -slope, 0));
    }
}
