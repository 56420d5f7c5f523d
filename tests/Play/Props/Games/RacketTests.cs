using Content;
using Content.Games;

namespace Play;

/// <summary>
/// Tests badminton rackets. A shuttlecock that is put on one player's racket flies to the other player and back, for as long as both stand
/// still.
/// </summary>
public class RacketTests() : PropTest(FurnishRoom)
{
    /// <summary>What ends a game. Together with the name of its test, each of these is a sentence.</summary>
    public enum Ending { WalksAway, LaysTheRacketDown, IsLeftAlone, HasServedAndIsPutIntoTheStrip, IsToCatchItAndIsPutIntoTheStrip }

    private static Draggable Shuttlecock => Toy("shuttlecock");

    private static float ShuttlecockX => Shuttlecock.Transform.X;

    private static Socket StringsOfOllie => Part<Socket>("racket-yellow/Strings");

    private static void FurnishRoom(Stage room)
    {
        room.AddPerson(Cast.Ollie, 300, 730).Holds(Rackets.NewRacket(Pictures.Arcade.RacketYellow));
        room.AddPerson(Cast.Mila, 800, 730).Holds(Rackets.NewRacket(Pictures.Arcade.RacketPurple), Side.Right);
        room.AddToy(Balls.Shuttlecock, 560, 740);
    }

    [Fact]
    public void A_ball_flies_from_racket_to_racket_until_a_finger_catches_it()
    {
        Serve();
        Assert.InRange(MeasureMovement(() => ShuttlecockX), 2, 4.5f); // about as far as the rackets are apart

        Vector2 highUp = Board.Point(1000, 300);
        Finger finger = Press(Shuttlecock).MoveTo(highUp, frames: 5).Rest(40);
        AssertNear(highUp, Shuttlecock.Transform.PositionXY, within: 0.5f);
        finger.Up();
        WaitSeconds(1);
        Assert.Equal(0, MeasureMovement(() => ShuttlecockX));
    }

    [Theory]
    [InlineData(Ending.WalksAway)]
    [InlineData(Ending.LaysTheRacketDown)]
    [InlineData(Ending.IsLeftAlone)]
    [InlineData(Ending.HasServedAndIsPutIntoTheStrip)]
    [InlineData(Ending.IsToCatchItAndIsPutIntoTheStrip)]
    public void It_comes_down_when_a_player(Ending ending)
    {
        const float TARGET_X = 560; // pixels

        Serve();
        WaitUntil(() => ShuttlecockX < 4); // at Ollie's racket
        WaitUntil(() => ShuttlecockX > 4.5f); // on its way to Mila
        switch (ending)
        {
            case Ending.WalksAway: Carry(Toy("Mila"), 1200, 730); break;
            case Ending.LaysTheRacketDown: Carry(Toy("racket-yellow"), 1200, 730); break;
            case Ending.IsLeftAlone: LeaveAndComeBack(); break;
            case Ending.HasServedAndIsPutIntoTheStrip: PutIntoStrip("Ollie"); break;
            case Ending.IsToCatchItAndIsPutIntoTheStrip: PutIntoStrip("Mila"); break;
        }
        WaitSeconds(3);

        Assert.Equal(0, MeasureMovement(() => Shuttlecock.Transform.Y));
        Carry(Shuttlecock, TARGET_X, 700); // a finger can take it again
        Assert.Equal(Board.Units(TARGET_X), ShuttlecockX, 0.3f);
    }

    [Fact]
    public void It_does_not_fly_after_a_player_who_is_photographed_for_the_strip()
    {
        Serve();
        WaitUntil(() => ShuttlecockX > 5); // on its way to Mila
        WaitUntil(() => ShuttlecockX < 4.5f); // almost back at Ollie, who hits it to Mila next

        // For each photograph, Mila is far outside the room for a frame.
        for (int frame = 0; frame < 60; frame++) Photograph(Person("Mila"));
        Assert.InRange(ShuttlecockX, 3, 9);
    }

    [Fact]
    public void A_racket_that_was_taken_away_hits_no_ball()
    {
        Serve();
        WaitUntil(() => ShuttlecockX > 6.5f);
        WaitUntil(() => ShuttlecockX < 6); // Mila has just hit it
        Carry(Toy("racket-purple"), 1200, 730);
        WaitSeconds(2);
        Assert.Equal(0, MeasureMovement(() => ShuttlecockX));
    }

    [Fact]
    public void With_nobody_at_the_right_distance_it_falls_off()
    {
        Carry(Toy("Mila"), 440, 730); // too near to Ollie
        Serve();
        WaitSeconds(1);
        Assert.Empty(StringsOfOllie.Elements);
        Assert.Equal(0, MeasureMovement(() => Shuttlecock.Transform.Y));
        Press(Shuttlecock).Up(); // fails if the players hide it from fingers
    }

    /// <summary>Puts the shuttlecock on Ollie's racket, from where it flies to Mila.</summary>
    private void Serve() => Carry(Shuttlecock, StringsOfOllie);

    private static void PutIntoStrip(string player)
    {
        OpenPeopleStrip("Baby");
        PeopleStrip.AddCharacter(Toy(player));
    }
}
