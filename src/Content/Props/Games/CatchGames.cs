using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>Two mats on the floor. Who stands on them throws a ball to the other, until a finger catches it.</summary>
public static class CatchGames
{
    private const float APART = 300, HIGHEST = 0.8f, SPEED = 2.6f; // pixels; units; units a second

    /// <returns>The two places.</returns>
    public static (Holder Left, Holder Right) AddCatchGame(this Stage room, float x, float y)
    {
        Holder left = room.AddMat(CatchMatRed, x - APART / 2, y), right = room.AddMat(CatchMatTeal, x + APART / 2, y);
        ThrowBallGame game = room.Joint("Catch game", x, y).Add<ThrowBallGame>();
        (game.leftSocket, game.rightSocket) = (right.Socket, left.Socket); // as the players see it, who face us
        (game.throwableBallKeyTag, game.throwSound) = (Balls.Kind, Sounds.Cabinet.Catch);
        (game.yCurve, game.ballSpeed) = (Rackets.Arc(HIGHEST), SPEED);
        return (left, right);
    }

    private static Holder AddMat(this Stage room, Picture look, float x, float y)
    {
        Piece mat = room.Stand("Mat", x, y).Layers(look);
        mat.Pressed().Wobbles().Sounds(Sounds.Tap.Cushion);
        return mat.Footing(0, -4);
    }
}
