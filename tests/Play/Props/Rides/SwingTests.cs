using Content;
using Content.Rides;

namespace Play;

public class SwingTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddSwings(600, 600).Plain.AddPerson(Cast.Ada);

    [Fact]
    public void It_goes_on_after_a_return_and_stops_when_it_is_left()
    {
        LeaveAndComeBack();
        Transform seat = Part<Socket>("Left swing/Seat").Transform;
        Assert.True(MeasureMovement(() => seat.X) > 1);

        Carry(Toy("Ada"), 1150, 700);
        WaitSeconds(1);

        Assert.Equal(0, MeasureMovement(() => seat.X), 0.01f);
        Assert.Equal(0, seat.Angle, 0.1f);
    }

    [Fact]
    public void Its_chains_stay_on_their_hooks_and_on_its_level_board_when_it_is_pushed_and_after_a_return()
    {
        Tap(Part<Clickable>("Left swing/Middle/Pushed"));
        AssertSwingsInOnePiece();

        LeaveAndComeBack();
        AssertSwingsInOnePiece();

        void AssertSwingsInOnePiece()
        {
            Transform board = Part<Transform>("Left swing/swing-seat");
            Transform chain = Part<Transform>("Left swing/Left rope/swing-chain");

            Assert.True(MeasureMovement(() => board.X) > 1);
            Assert.Equal(0, MeasureMovement(() => board.ToWorld(Vector2.UnitX).Y - board.Y), 0.01f);
            Assert.Equal(0, MeasureMovement(() => chain.Y), 0.01f);
            Assert.Equal(0, MeasureMovement(() => chain.ToWorld(Board.Offset(0, 286)).X - board.X), 0.02f);
        }
    }
}
