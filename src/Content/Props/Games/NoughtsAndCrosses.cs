using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>Two boards for noughts and crosses: blocks to turn as one likes, and a robot to play against.</summary>
public static class NoughtsAndCrosses
{
    private const int ROWS = 3;
    private const float TURNS_FOR = 0.12f; // seconds
    private const float THINKS_FOR = 0.4f; // seconds
    private const float ANSWERS_AFTER = 0.45f; // seconds
    private const float CHEERS_FOR = 1.3f; // seconds

    /// <summary>Adds nine blocks on rods, by the middle of their frame. Three of a kind in a row are cheered.</summary>
    /// <param name="crosses">Row by row, an x for each block that shows its cross.</param>
    public static void AddFlipBoard(this Stage room, float x, float y, string crosses)
    {
        const float APART = 88;

        Piece board = room.Thing("Flip board", x, y).Layers(FlipBoard).Knocks(Sounds.Tap.Wood);
        TicTacToe game = board.Add<TicTacToe>();
        game.pieces = [.. Places(APART).Select((place, i) => board.AddBlock(place, crosses[i] == 'x'))];
        board.When(game.Match).Swings(degrees: 3).Sounds(Sounds.Magic.Success).Puffs(Puff.Confetti);
    }

    /// <summary>Adds a robot with a board on its belly. It marks a field after each of the child's.</summary>
    public static void AddRobotBoard(this Stage room, float x, float y)
    {
        const float APART = 80;

        Piece robot = room.Stand("Robot", x, y, shadow: 130).Layers(Robot);
        Piece face = robot.Thing("Face", 0, -390).Glowing();
        Piece look = face.Put(RobotFaceWaiting);
        face.TouchArea(0, 0, 170, 120).Pressed().Wobbles(robot).SoundsInTurn(Sounds.Toy.RobotPhrases);

        robot.Shelf(-66, 66, -442); // its head

        Piece belly = robot.Thing("Belly", 0, -181).Glowing();
        TicTacToeWithBot game = robot.Add<TicTacToeWithBot>();
        game.pieces = [.. Places(APART).Select(place => belly.AddField(place, face, look))];
        Piece blocker = belly.Thing("Blocker").TouchArea(0, 0, 3 * APART, 3 * APART).Answers(Sounds.Switch.Beep);
        game.blockerClickable = blocker.Hidden().Clickable;

        Moment won = robot.When(game.Match).After(ANSWERS_AFTER).Swings(degrees: 3).Sounds(Sounds.Magic.Success)
            .Puffs(Puff.Confetti, 0, -400);
        look.Shows(RobotFaceHappy, won);
        Moment drawn = robot.When(game.Failed).After(ANSWERS_AFTER).Sounds(Sounds.Magic.Oops);
        look.Shows(RobotFaceDraw, drawn);
        look.Shows(RobotFaceWaiting, won.After(CHEERS_FOR));
        look.Shows(RobotFaceWaiting, drawn.After(CHEERS_FOR));
    }

    private static IEnumerable<Vector2> Places(float apart) =>
        Enumerable.Range(0, ROWS * ROWS).Select(i => apart * new Vector2(i % ROWS - 1, i / ROWS - 1));

    private static TicTacToePiece AddBlock(this Piece board, Vector2 place, bool isCross)
    {
        Piece block = board.Thing("Block", place.X, place.Y);
        Piece faces = block.Thing("Faces");
        Piece cross = faces.Put(FlipCross);
        Piece nought = faces.Put(FlipNought);
        Piece edge = block.Put(FlipTurning);
        TicTacToePiece piece = block.TouchArea(0, 0, 88, 88).Add<TicTacToePiece>();
        piece.value = isCross;
        piece.xPiece = cross.GameObject;
        piece.oPiece = nought.GameObject;
        (isCross ? nought : cross).Hidden();

        block.When(piece.Changed).Flashes(edge, TURNS_FOR, inPlaceOf: faces).Sounds(Sounds.Toy.Blocks)
            .After(TURNS_FOR).Wobbles(faces);
        return piece;
    }

    private static TicTacToeWithBotPiece AddField(this Piece belly, Vector2 place, Piece face, Piece look)
    {
        Piece field = belly.Thing("Field", place.X, place.Y).TouchArea(0, 0, 80, 80);
        Piece cross = field.Put(RobotCross).Hidden();
        Piece nought = field.Put(RobotNought).Hidden();
        TicTacToeWithBotPiece piece = field.Add<TicTacToeWithBotPiece>();
        piece.xPiece = cross.GameObject;
        piece.oPiece = nought.GameObject;

        Moment marked = field.Pressed();
        look.Shows(RobotFaceThinking, marked);
        look.Shows(RobotFaceWaiting, marked.After(THINKS_FOR));
        field.When(piece.Changed).Sounds(Sounds.Switch.Beep).After(ANSWERS_AFTER).Wobbles(face).Sounds(Sounds.Toy.Robot, volume: 0.5f);
        return piece;
    }

    private static void Shows(this Piece picture, Picture now, Moment from)
    {
        SpriteRenderer renderer = picture.Renderer;
        from.Event.WireSet(() => renderer.Sprite, now.Value);
    }
}
