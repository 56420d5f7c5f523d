using Content;
using Content.Games;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests two boards for noughts and crosses. On the flip board, a touch turns a block from nought to cross and back. On the other one, a
/// robot plays against the child.
/// </summary>
public class NoughtsAndCrossesTests() : PropTest(FurnishRoom)
{
    private static TicTacToe FlipBoard => Part<TicTacToe>("Flip board");

    private static TicTacToeWithBot Robot => Part<TicTacToeWithBot>("Robot");

    private static void FurnishRoom(Stage room)
    {
        room.AddFlipBoard(300, 300, "ooooooooo");
        room.AddRobotBoard(900, 640);
    }

    [Fact]
    public void Each_touch_that_leaves_a_line_is_cheered_once_and_the_blocks_stay_as_they_were_left()
    {
        int cheers = 0;
        FlipBoard.OnMatch += () => cheers++;
        TurnBlock(4); // the middle one is a cross now, among noughts
        Assert.Equal(0, cheers);
        TurnBlock(4); // all are noughts again: this completes a row, a column and both diagonals at once
        Assert.Equal(1, cheers);

        int[] diagonal = [2, 4, 6];
        foreach (int block in diagonal) TurnBlock(block);
        Assert.Equal(2, cheers);

        LeaveAndComeBack();
        TicTacToePiece[] blocks = FlipBoard.pieces;
        IEnumerable<TicTacToePiece> crosses = blocks.Where(block => block.xPiece.IsActiveInHierarchy);
        Assert.Equal(diagonal, crosses.Select(block => 3 * block.rowIndex + block.columnIndex));
        Assert.Equal(6, blocks.Count(block => block.oPiece.IsActiveInHierarchy));
    }

    [Fact]
    public void The_robot_opens_and_answers_each_mark_until_the_game_ends_and_the_board_clears()
    {
        const int CELLS = 9;

        Assert.Equal(CELLS - 1, Robot.remainingPieces.Count); // the robot has made the first move
        bool hasEnded = false;
        Robot.OnMatch += () => hasEnded = true;
        Robot.OnFailed += () => hasEnded = true;
        for (int game = 0; game < 6; game++)
        {
            hasEnded = false;
            while (!hasEnded)
            {
                int freeCells = Robot.remainingPieces.Count;
                Press(Robot.remainingPieces[0].clickable!).Up();
                if (!hasEnded) Assert.Equal(freeCells - 2, Robot.remainingPieces.Count); // the child and the robot have marked one each
            }
            WaitSeconds(TicTacToeWithBot.ClearDelay + 0.2f);
            Assert.Equal(CELLS, Robot.remainingPieces.Count);
            Assert.False(Robot.blockerClickable.GameObject.IsActiveSelf);
        }
    }

    [Fact]
    public void A_second_line_after_the_robots_doesnt_end_the_next_game()
    {
        Robot.ClearPieces();
        SetMarks(crosses: [0, 1], noughts: [3, 4]);

        // The robot has won, so the board will clear after a second.
        Robot.PiecesMatch();
        Robot.CallLater(nameof(TicTacToeWithBot.ClearPieces), TicTacToeWithBot.ClearDelay);

        // Shortly before, the child completes the upper row. The board must not clear a second time for this line.
        WaitSeconds(0.8f);
        Press(Robot.pieces[2].clickable!).Up();
        WaitSeconds(0.4f);
        Press(Robot.pieces[8].clickable!).Up(); // begins the next game
        WaitSeconds(1.5f);
        Assert.True(Robot.pieces[8].alreadyUsed);
    }

    private void TurnBlock(int index) => Tap(FlipBoard.pieces[index].clickable!);

    /// <summary>Marks cells of the robot's board in turn, a cross first. The robot doesn't answer.</summary>
    private static void SetMarks(int[] crosses, int[] noughts)
    {
        foreach ((int cross, int nought) in crosses.Zip(noughts))
        {
            SetMark(cross);
            SetMark(nought);
        }

        static void SetMark(int cell)
        {
            Robot.pieces[cell].ChangeValue();
            Robot.remainingPieces.Remove(Robot.pieces[cell]);
            Robot.nextIsX = !Robot.nextIsX;
        }
    }
}
