using static Content.Pictures.Arcade;

namespace Content.Games;

/// <summary>
/// Two boards for noughts and crosses. One hangs on the wall and has blocks to turn. The other is on the belly of a robot that plays
/// against the child.
/// </summary>
public static class NoughtsAndCrosses
{
    private const int ROWS = 3;
    private const float BLOCK_SPACING = 88; // pixels
    private const float CELL_SPACING = 80; // pixels, on the robot
    private const float SECONDS_TO_TURN = 0.12f; // a block

    // Seconds after the child has marked a cell of the robot's board. The robot stops thinking before it answers. Otherwise, the waiting
    // face would replace the one that it makes at the end of a game.
    private const float THINKING_SECONDS = 0.4f;
    private const float ANSWER_SECONDS = TicTacToeWithBotPiece.SECONDS_UNTIL_ANSWER;

    private const float SECONDS_WITH_FACE = 1.3f; // for which the robot looks happy or sad at the end of a game

    /// <summary>
    /// Adds a frame with nine blocks. Each shows a nought or a cross, and three of a kind in a line are cheered. The position is the middle
    /// of the frame.
    /// </summary>
    /// <param name="marks">The first marks of the blocks, row by row: an x for a cross, and an o for a nought.</param>
    public static void AddFlipBoard(this Stage room, float x, float y, string marks)
    {
        Piece board = room.AddGroup("Flip board", x, y).Layers(FlipBoard).WobblesWhenTapped(Sounds.Tap.Wood);
        TicTacToe game = board.Add<TicTacToe>();
        game.pieces = new TicTacToePiece[ROWS * ROWS];
        for (int i = 0; i < game.pieces.Length; i++)
            game.pieces[i] = board.AddBlock(PositionOf(i, BLOCK_SPACING), isCross: marks[i] == 'x');
        board.When(game.Match).Swings(degrees: 3).Sounds(Sounds.Magic.Success).Puffs(Puff.Confetti);
    }

    /// <summary>Adds a robot with a board on its belly. Whenever the child marks a cell, the robot marks another one.</summary>
    public static void AddRobotBoard(this Stage room, float x, float y)
    {
        Piece robot = room.AddFurniture("Robot", x, y, shadowRadius: 130).Layers(Robot);
        Piece head = robot.AddGroup("Face", 0, -390).Glowing();
        Piece face = head.Put(RobotFaceWaiting);
        head.TouchArea(0, 0, width: 170, height: 120).Pressed().Wobbles(robot).PlaysNextSound(Sounds.Toy.RobotPhrases);
        robot.AddShelf(left: -66, right: 66, y: -442); // on top of the head

        Piece belly = robot.AddGroup("Belly", 0, -181).Glowing();
        TicTacToeWithBot game = robot.Add<TicTacToeWithBot>();
        game.pieces = new TicTacToeWithBotPiece[ROWS * ROWS];
        for (int i = 0; i < game.pieces.Length; i++) game.pieces[i] = belly.AddCell(PositionOf(i, CELL_SPACING), head, face);

        // The game shows this over the cells while nobody may mark them.
        Piece blocker = belly.AddGroup("Blocker").TouchArea(0, 0, ROWS * CELL_SPACING, ROWS * CELL_SPACING)
            .WobblesWhenPressed(Sounds.Switch.Beep);
        game.blockerClickable = blocker.Hidden().Clickable;

        // The robot is as happy about a line of the child's as about its own.
        Moment won = robot.When(game.Match).After(ANSWER_SECONDS).Swings(degrees: 3).Sounds(Sounds.Magic.Success)
            .Puffs(Puff.Confetti, 0, -400);
        won.ChangesPicture(face, RobotFaceHappy);
        Moment drawn = robot.When(game.Failed).After(ANSWER_SECONDS).Sounds(Sounds.Magic.Oops);
        drawn.ChangesPicture(face, RobotFaceDraw);
        won.After(SECONDS_WITH_FACE).ChangesPicture(face, RobotFaceWaiting);
        drawn.After(SECONDS_WITH_FACE).ChangesPicture(face, RobotFaceWaiting);
    }

    /// <summary>Returns the position of a cell from the middle of its board. Cells are counted row by row.</summary>
    private static Vector2 PositionOf(int cell, float spacing)
    {
        const int MIDDLE = ROWS / 2;

        int column = cell % ROWS;
        int row = cell / ROWS;
        return spacing * new Vector2(column - MIDDLE, row - MIDDLE);
    }

    private static TicTacToePiece AddBlock(this Piece board, Vector2 position, bool isCross)
    {
        Piece block = board.AddGroup("Block", position.X, position.Y);
        Piece faces = block.AddGroup("Faces");
        Piece cross = faces.Put(FlipCross);
        Piece nought = faces.Put(FlipNought);
        Piece edge = block.Put(FlipTurning);
        TicTacToePiece piece = block.TouchArea(0, 0, BLOCK_SPACING, BLOCK_SPACING).Add<TicTacToePiece>();
        piece.value = isCross;
        piece.xPiece = cross.GameObject;
        piece.oPiece = nought.GameObject;
        Piece hiddenMark = isCross ? nought : cross;
        hiddenMark.Hidden();

        block.When(piece.Changed).ShowsBriefly(edge, SECONDS_TO_TURN, inPlaceOf: faces).Sounds(Sounds.Toy.Blocks)
            .After(SECONDS_TO_TURN).Wobbles(faces);
        return piece;
    }

    private static TicTacToeWithBotPiece AddCell(this Piece belly, Vector2 position, Piece head, Piece face)
    {
        Piece cell = belly.AddGroup("Field", position.X, position.Y).TouchArea(0, 0, CELL_SPACING, CELL_SPACING);
        Piece cross = cell.Put(RobotCross).Hidden();
        Piece nought = cell.Put(RobotNought).Hidden();
        TicTacToeWithBotPiece piece = cell.Add<TicTacToeWithBotPiece>();
        piece.xPiece = cross.GameObject;
        piece.oPiece = nought.GameObject;

        Moment marked = cell.Pressed();
        marked.ChangesPicture(face, RobotFaceThinking);
        marked.After(THINKING_SECONDS).ChangesPicture(face, RobotFaceWaiting);
        cell.When(piece.Changed).Sounds(Sounds.Switch.Beep)
            .After(ANSWER_SECONDS).Wobbles(head).Sounds(Sounds.Toy.Robot, volume: 0.5f);
        return piece;
    }

    /// <summary>Shows another picture in the place of the one that this part shows.</summary>
    private static void ChangesPicture(this Moment moment, Piece part, Picture shown)
    {
        SpriteRenderer renderer = part.Renderer;
        moment.Event.WireSet(() => renderer.Sprite, shown.Value);
    }
}
