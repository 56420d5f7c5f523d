using static Content.Pictures.Arcade;
using PoolTable = Framework.Custom.PoolTable;

namespace Content.Games;

/// <summary>A pool table: touch the white ball, and the cue plays a stroke. After three the table is empty, and laid out anew.</summary>
public static class PoolTables
{
    private const float TOUCHED = 110; // pixels, about the white ball
    private const float STRIKES_IN = 0.25f;
    private const int MOUSE_ORDER = 90;

    public static void AddPoolTable(this Stage room, float x, float y)
    {
        Piece table = room.Stand("Pool table", x, y, shadow: 220).Layers(Pictures.Arcade.PoolTable);
        table.Knocks(Sounds.Tap.Wood);
        PoolTable game = table.Add<PoolTable>();

        Piece balls = table.Thing("Balls");
        Picture[] looks =
            [PoolBallWhite, PoolBallPlum, PoolBallYellow, PoolBallBlueStriped, PoolBallRed, PoolBallGreenStriped, PoolBallPurple];
        Piece[] laidOut =
            [.. looks.Select((look, i) => balls.Put(look, PoolShots.StartOf(i).X, PoolShots.StartOf(i).Y).Named($"Ball {i}"))];
        balls.Put(Pictures.Farm.Mouse).Named(PoolShots.MOUSE).Hidden().Renderer.SortingOrder = MOUSE_ORDER;
        game.animator = balls.Add<Animator>();
        game.balls = [.. laidOut.Select(ball => ball.Renderer)];
        game.animator.Controller = PoolShots.Controller;
        balls.Add<PoolEventTransmitter>().mainScript = game;
        game.defaultBallSorting = [.. laidOut.Select((_, i) => PoolShots.OrderAtStart(i))];
        game.SetDefaultBallSorting();

        // Whoever touches the table instead is shown what to touch.
        table.Tapped().Does(Puff.Sparkles.AddTo(laidOut[PoolRun.WHITE_BALL].Thing("Hint")).Play);
        game.cueBallClickable = laidOut[PoolRun.WHITE_BALL].Thing("Cue ball").TouchDisc(TOUCHED).KeepsTheFinger().Clickable;

        Piece place = table.Thing("Cue's place");
        Piece cue = place.Thing("Cue").Layers(PoolCue);
        table.Shelf(-180, 180, -150).MadeOf(Grounds.Carpet);
        ActionTransform strike = Motions.Slide(cue, Board.Offset(50, 0), STRIKES_IN, EaseType.EaseIn);
        (strike.m_transform.ExecuteEnded ??= new()).Wire(strike.Revert);
        game.cueRodParent = place.Transform;
        game.cueRodTransform = cue.Hidden().Transform;
        game.poolAnimations = PoolShots.DescribeShots();

        game.breakBallsSound = table.Player(Sounds.Pool.Break);
        game.ballsHitSound = table.Player(Sounds.Pool.Hit);
        game.ballInPocketSound = table.Player(Sounds.Pool.Pocket);
        game.mouseThrowBallSound = table.Player(Sounds.Toy.WhistleUp);
        game.mouseNotThrowBallSound = table.Player(Sounds.Animal.Mouse);
    }
}
