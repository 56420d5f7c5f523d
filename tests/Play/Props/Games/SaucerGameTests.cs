using Content;
using Content.Games;
using Framework.Custom;

namespace Play;

public class SaucerGameTests() : PropTest(FurnishRoom)
{
    private static ArcadeUFOGame Cabinet => Part<ArcadeUFOGame>("Saucer game");

    private static Draggable Blaster => Toy("blaster-bubble");

    private static IEnumerable<UFOBot> Flying => Cabinet.ufoArray.Where(saucer => saucer is { IsUsed: true, IsCollapsing: false });

    private static void FurnishRoom(Stage room)
    {
        room.AddSaucerGame(683, 606);
        room.AddPerson(Cast.Ollie, 200, 730);
    }

    [Fact]
    public void Each_touch_of_the_blaster_hits_all_saucers_on_its_side_and_ten_that_escape_end_the_game()
    {
        Carry(Toy("Ollie"), Part<Socket>("Saucer seat/Seat"));
        Assert.True(IsShown("Saucer game/Sky"));
        WaitSeconds(3);
        Assert.NotEmpty(Flying);
        Carry(Blaster, Person("Ollie").socketData.handLeft!);

        for (int shot = 0; shot < 3; shot++)
        {
            WaitUntil(() => Flying.Any(saucer => saucer.IsInLeftPart));
            UFOBot[] others = [.. Flying.Where(saucer => !saucer.IsInLeftPart)];
            Press(Blaster).Up();
            Assert.DoesNotContain(Flying, saucer => saucer.IsInLeftPart);
            Assert.All(others, saucer => Assert.Equal(0, saucer.HitPoints));
        }

        WaitUntil(() => !Cabinet.isOn, maxSeconds: 60);
        Tick(2);
        Assert.False(IsShown("Saucer game/Sky"));
        Press(Blaster).Up();
        Assert.True(Cabinet.isOn);
    }

    [Fact]
    public void A_touch_of_the_dark_screen_begins_the_game_and_one_of_a_saucer_hits_it()
    {
        Tap("Saucer game/Dark screen");
        Assert.True(Cabinet.IsRunning);
        WaitSeconds(2.5f);
        UFOBot lowest = Flying.MinBy(saucer => saucer.Transform.Y)!;
        Tap(lowest.Transform.PositionXY);
        Assert.True(lowest.IsCollapsing);
    }

    [Fact]
    public void Who_has_left_the_seat_shoots_no_more()
    {
        Carry(Toy("Ollie"), Part<Socket>("Saucer seat/Seat"));
        Carry(Blaster, Person("Ollie").socketData.handLeft!);
        Carry(Toy("Ollie"), 200, 730);
        WaitUntil(() => Flying.Any(saucer => saucer.IsInLeftPart));
        Press(Blaster).Up();
        Assert.Contains(Flying, saucer => saucer.IsInLeftPart);
    }

    [Fact]
    public void After_a_visit_the_saucers_come_again_and_the_blaster_in_the_hand_still_works()
    {
        Carry(Toy("Ollie"), Part<Socket>("Saucer seat/Seat"));
        Carry(Blaster, Person("Ollie").socketData.handLeft!);
        WaitSeconds(3);
        LeaveAndComeBack();
        Assert.True(Cabinet.IsRunning);
        Assert.Single(Flying);
        WaitUntil(() => Flying.Any(saucer => saucer.IsInLeftPart));
        Press(Blaster).Up();
        Assert.DoesNotContain(Flying, saucer => saucer.IsInLeftPart);
    }

    [Fact]
    public void The_saucer_on_top_sends_everybody_off_their_seats_and_they_can_sit_down_again()
    {
        Socket seat = Part<Socket>("Saucer seat/Seat");
        Carry(Toy("Ollie"), seat);
        Tap("Saucer game/Beam");
        WaitSeconds(1);
        Assert.False(Person("Ollie").IsInSocket || Cabinet.IsRunning);

        Carry(Toy("Ollie"), seat);
        Assert.True(Person("Ollie").IsInSocket && Cabinet.IsRunning);
    }
}
