using Content;
using Content.Games;

namespace Play;

public class RacketTests() : PropTest(FurnishRoom)
{
    private static Draggable Shuttlecock => Toy("shuttlecock");

    private static Socket Yellow => Part<Socket>("racket-yellow/Strings");

    private static void FurnishRoom(Stage room)
    {
        room.AddPerson(Cast.Ollie, 300, 730).Holds(Rackets.NewRacket(Pictures.Arcade.RacketYellow));
        room.AddPerson(Cast.Mila, 800, 730).Holds(Rackets.NewRacket(Pictures.Arcade.RacketPurple), Side.Right);
        room.AddToy(Balls.Shuttlecock, 560, 740);
    }

    [Fact]
    public void A_ball_flies_from_racket_to_racket_until_a_finger_catches_it()
    {
        Carry(Shuttlecock, Yellow);
        Assert.InRange(MeasureMovement(() => Shuttlecock.Transform.X), 2, 4.5f);

        Finger finger = Press(Shuttlecock).MoveTo(Board.Point(1000, 300), frames: 5).Rest(40);
        AssertNear(Board.Point(1000, 300), Shuttlecock.Transform.PositionXY, within: 0.5f);
        finger.Up();
        WaitSeconds(1);
        Assert.Equal(0, MeasureMovement(() => Shuttlecock.Transform.X));
    }

    [Theory]
    [InlineData("walks away"), InlineData("lays the racket down"), InlineData("is left alone")]
    [InlineData("who served is put into the strip"), InlineData("who is to catch it is put into the strip")]
    public void It_comes_down_when_a_player(string what)
    {
        Carry(Shuttlecock, Yellow);
        WaitUntil(() => Shuttlecock.Transform.X < 4);
        WaitUntil(() => Shuttlecock.Transform.X > 4.5f); // on the way to her
        if (what == "walks away") Carry(Toy("Mila"), 1200, 730);
        else if (what == "lays the racket down") Carry(Toy("racket-yellow"), 1200, 730);
        else if (what == "is left alone") LeaveAndComeBack();
        else
        {
            OpenPeopleStrip("Baby");
            PeopleStrip.AddCharacter(Toy(what.StartsWith("who served") ? "Ollie" : "Mila"));
        }
        WaitSeconds(3);

        Assert.Equal(0, MeasureMovement(() => Shuttlecock.Transform.Y));
        Carry(Shuttlecock, 560, 700); // a finger finds it
        Assert.Equal(5.6f, Shuttlecock.Transform.X, 0.3f);
    }

    [Fact]
    public void It_does_not_fly_after_a_player_who_is_photographed_for_the_strip()
    {
        Carry(Shuttlecock, Yellow);
        WaitUntil(() => Shuttlecock.Transform.X > 5);
        WaitUntil(() => Shuttlecock.Transform.X < 4.5f); // about to be back with him
        for (int frame = 0; frame < 60; frame++) Photograph(Person("Mila"));
        Assert.InRange(Shuttlecock.Transform.X, 3, 9);
    }

    [Fact]
    public void A_racket_that_was_taken_away_hits_no_ball()
    {
        Carry(Shuttlecock, Yellow);
        WaitUntil(() => Shuttlecock.Transform.X > 6.5f);
        WaitUntil(() => Shuttlecock.Transform.X < 6); // she has just hit it
        Carry(Toy("racket-purple"), 1200, 730);
        WaitSeconds(2);
        Assert.Equal(0, MeasureMovement(() => Shuttlecock.Transform.X));
    }

    [Fact]
    public void With_nobody_at_the_right_distance_it_falls_off()
    {
        Carry(Toy("Mila"), 440, 730);
        Carry(Shuttlecock, Yellow);
        WaitSeconds(1);
        Assert.Empty(Yellow.Elements);
        Assert.Equal(0, MeasureMovement(() => Shuttlecock.Transform.Y));
        Press(Shuttlecock).Up(); // it lies before the players
    }
}
