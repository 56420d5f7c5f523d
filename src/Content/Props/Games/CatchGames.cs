using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>Two mats on the floor. People who stand on them throw a ball to each other, until a finger touches the ball.</summary>
public static class CatchGames
{
    private const float MAT_SPACING = 300; // pixels
    private const float ARC_HEIGHT = 0.8f; // units that the ball rises above the hands
    private const float BALL_SPEED = 2.6f; // units a second

    /// <returns>Where the two players stand.</returns>
    public static (Holder Left, Holder Right) AddCatchGame(this Stage room, float x, float y)
    {
        Holder left = room.AddMat(CatchMatRed, x - MAT_SPACING / 2, y);
        Holder right = room.AddMat(CatchMatTeal, x + MAT_SPACING / 2, y);
        ThrowBallGame game = room.AddPivot("Catch game", x, y).Add<ThrowBallGame>();

        // The game means left and right as the players see it, who face the viewer.
        game.leftSocket = right.Socket;
        game.rightSocket = left.Socket;
        game.throwableBallKeyTag = Balls.Kind;
        game.throwSound = Sounds.ArcadeGame.BallThrown;
        game.yCurve = Rackets.Arc(ARC_HEIGHT);
        game.ballSpeed = BALL_SPEED;
        return (left, right);
    }

    private static Holder AddMat(this Stage room, Picture look, float x, float y)
    {
        Piece mat = room.AddFurniture("Mat", x, y).Layers(look);
        mat.Pressed().Wobbles().Sounds(Sounds.Tap.Cushion);
        return mat.AddFoothold(0, -4);
    }
}
