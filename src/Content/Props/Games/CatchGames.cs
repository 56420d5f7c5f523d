using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>Two mats on the floor. Who stands on them throws a ball to the other, until a finger catches it.</summary>
public static class CatchGames
{
    private const float APART = 300; // pixels
    private const float HIGHEST = 0.8f; // units
    private const float SPEED = 2.6f; // units a second

    /// <returns>The two places.</returns>
    public static (Holder Left, Holder Right) AddCatchGame(this Stage room, float x, float y)
    {
        Holder left = room.AddMat(CatchMatRed, x - APART / 2, y);
        Holder right = room.AddMat(CatchMatTeal, x + APART / 2, y);
        ThrowBallGame game = room.Joint("Catch game", x, y).Add<ThrowBallGame>();
        // As the players see it, who face us.
        game.leftSocket = right.Socket;
        game.rightSocket = left.Socket;
        game.throwableBallKeyTag = Balls.Kind;
        game.throwSound = Sounds.Cabinet.Catch;
        game.yCurve = Rackets.Arc(HIGHEST);
        game.ballSpeed = SPEED;
        return (left, right);
    }

    private static Holder AddMat(this Stage room, Picture look, float x, float y)
    {
        Piece mat = room.Stand("Mat", x, y).Layers(look);
        mat.Pressed().Wobbles().Sounds(Sounds.Tap.Cushion);
        return mat.Footing(0, -4);
    }
}
