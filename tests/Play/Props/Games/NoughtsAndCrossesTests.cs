using Content;
using Content.Games;
using Framework.Custom;

namespace Play;

public class NoughtsAndCrossesTests() : PropTest(FurnishRoom)
{
    private static TicTacToeWithBot Robot => Part<TicTacToeWithBot>("Robot");

    private static void FurnishRoom(Stage room)
    {
        room.AddFlipBoard(300, 300, "ooooooooo");
        room.AddRobotBoard(900, 640);
    }

    [Fact]
    public void Each_touch_that_leaves_a_line_is_cheered_once_and_the_blocks_stay_as_they_were_left()
    {
        TicTacToe board = Part<TicTacToe>("Flip board");
        int lines = 0;
        board.OnMatch += () => lines++;
        Tap(board.pieces[4].clickable!);
        Assert.Equal(0, lines);
        Tap(board.pieces[4].clickable!); // its row, its column and both diagonals at once
        Assert.Equal(1, lines);
        foreach (int cell in new int[] { 2, 4, 6 }) Tap(board.pieces[cell].clickable!);
        Assert.Equal(2, lines);

        LeaveAndComeBack();
        TicTacToePiece[] pieces = Part<TicTacToe>("Flip board").pieces;
        Assert.Equal([2, 4, 6], from piece in pieces where piece.xPiece.IsActiveInHierarchy select 3 * piece.rowIndex + piece.columnIndex);
        Assert.Equal(6, pieces.Count(piece => piece.oPiece.IsActiveInHierarchy));
    }

    [Fact]
    public void The_robot_opens_and_answers_each_mark_until_the_game_ends_and_the_board_clears()
    {
        Assert.Equal(8, Robot.remainingPieces.Count);
        for (int game = 0; game < 6; game++)
        {
            int ended = 0;
            Robot.OnMatch += () => ended++;
            Robot.OnFailed += () => ended++;
            for (int free = Robot.remainingPieces.Count; ended == 0; free = Robot.remainingPieces.Count)
            {
                Press(Robot.remainingPieces[0].clickable!).Up();
                Assert.True(ended > 0 || Robot.remainingPieces.Count == free - 2);
            }
            WaitSeconds(1.2f);
            Assert.Equal(9, Robot.remainingPieces.Count);
            Assert.False(Robot.blockerClickable.GameObject.IsActiveSelf);
        }
    }

    [Fact]
    public void A_second_line_after_the_robots_doesnt_end_the_next_game()
    {
        Robot.ClearPieces();
        PlayOut(crosses: [0, 1], noughts: [3, 4]);
        Robot.PiecesMatch();
        Robot.CallLater(nameof(TicTacToeWithBot.ClearPieces), TicTacToeWithBot.ClearDelay);
        WaitSeconds(0.8f);
        Press(Robot.pieces[2].clickable!).Up(); // completes the upper row
        WaitSeconds(0.4f);
        Press(Robot.pieces[8].clickable!).Up();
        WaitSeconds(1.5f);
        Assert.True(Robot.pieces[8].alreadyUsed);
    }

    private static void PlayOut(int[] crosses, int[] noughts)
    {
        foreach ((int cross, int nought) in crosses.Zip(noughts))
        {
            foreach (int cell in new int[] { cross, nought })
            {
                Robot.pieces[cell].ChangeValue();
                Robot.remainingPieces.Remove(Robot.pieces[cell]);
                Robot.nextIsX = !Robot.nextIsX;
            }
        }
    }
}
