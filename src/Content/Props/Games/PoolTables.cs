using static Content.Pictures.Arcade;
using PoolTable = Framework.Custom.PoolTable;

namespace Content.Games;

/// <summary>
/// A pool table that plays by itself. At a touch of the white ball, the cue strikes it. After three strokes the table is empty, and the
/// balls are laid out again. If the white ball falls into a pocket, a mouse looks out and throws it back.
/// </summary>
public static class PoolTables
{
    private const float CUE_BALL_TOUCH_WIDTH = 110; // pixels: much wider than the ball, for small fingers
    private const int MOUSE_ORDER = 90; // in front of all balls

    public static void AddPoolTable(this Stage room, float x, float y)
    {
        Piece table = room.AddFurniture("Pool table", x, y, shadowRadius: 220).Layers(Pictures.Arcade.PoolTable);
        table.WobblesWhenTapped(Sounds.Tap.Wood);
        PoolTable game = table.Add<PoolTable>();

        Piece balls = table.AddGroup("Balls");
        Piece[] laidOut = balls.AddBalls();
        balls.Put(Pictures.Farm.Mouse).Named(PoolClips.MOUSE).Hidden().Renderer.SortingOrder = MOUSE_ORDER;
        game.animator = balls.Add<Animator>();
        game.animator.Controller = PoolShots.Controller;
        game.poolAnimations = PoolShots.DescribeShots();
        balls.Add<PoolEventTransmitter>().mainScript = game; // passes the calls of the animations on to the table

        game.balls = [.. laidOut.Select(ball => ball.Renderer)];
        game.defaultBallSorting = [.. laidOut.Select((_, number) => PoolShots.OrderAtStart(number))];
        game.SetDefaultBallSorting();

        // A tap on the table itself makes the white ball sparkle, to show what to touch.
        Piece cueBall = laidOut[PoolRun.WHITE_BALL];
        table.Tapped().Does(Puff.Sparkles.AddTo(cueBall.AddGroup("Hint")).Play);
        game.cueBallClickable = cueBall.AddGroup("Cue ball").TouchDisc(CUE_BALL_TOUCH_WIDTH).KeepsRoomFromSliding().Clickable;

        game.AddCue(table);
        table.AddShelf(left: -180, right: 180, y: -150).MadeOf(Grounds.Carpet); // toys can lie on the table

        game.breakBallsSound = table.AddSoundPlayer(Sounds.Pool.Break);
        game.ballsHitSound = table.AddSoundPlayer(Sounds.Pool.Hit);
        game.ballInPocketSound = table.AddSoundPlayer(Sounds.Pool.Pocket);
        game.mouseThrowBallSound = table.AddSoundPlayer(Sounds.Toy.WhistleUp);
        game.mouseNotThrowBallSound = table.AddSoundPlayer(Sounds.Animal.Mouse);
    }

    /// <summary>Adds the balls, the white one first. The animations of <see cref="PoolClips"/> find them by their names.</summary>
    private static Piece[] AddBalls(this Piece balls)
    {
        Picture[] looks =
            [PoolBallWhite, PoolBallPlum, PoolBallYellow, PoolBallBlueStriped, PoolBallRed, PoolBallGreenStriped, PoolBallPurple];
        var laidOut = new Piece[looks.Length];
        for (int number = 0; number < looks.Length; number++)
        {
            Vector2 start = PoolShots.StartOf(number);
            laidOut[number] = balls.Put(looks[number], start.X, start.Y).Named(PoolClips.NameOf(number));
        }
        return laidOut;
    }

    /// <summary>Adds the cue, which is drawn back and then hits the white ball.</summary>
    private static void AddCue(this PoolTable game, Piece table)
    {
        const float DRAWN_BACK = 50; // pixels

        Piece strikingPoint = table.AddGroup("Cue's place");
        Piece cue = strikingPoint.AddGroup("Cue").Layers(PoolCue);
        // PoolTable looks for this action on the cue, and executes it for each stroke.
        ActionTransform strike = Motions.Slide(cue, Board.Offset(DRAWN_BACK, 0), seconds: 0.25f, EaseType.EaseIn);
        Motions.EndOf(strike).Wire(strike.Revert); // hits the ball
        game.cueRodParent = strikingPoint.Transform;
        game.cueRodTransform = cue.Hidden().Transform;
    }
}
