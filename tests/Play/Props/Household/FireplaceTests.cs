using Content;
using Content.Household;
using Framework.Custom;

namespace Play;

public class FireplaceTests() : PropTest(FurnishRoom)
{
    private static FirePlace Hearth => Part<FirePlace>("Fireplace");

    private static Draggable[] Burning => [.. Hearth.logs.Select(log => log.draggable)];

    private static void FurnishRoom(Stage room)
    {
        room.AddFireplace(683, 590);
        room.AddLogBasket(1000, 640);
    }

    [Fact]
    public void Logs_burn_for_ten_seconds_and_the_last_one_puts_the_fire_out()
    {
        Draggable[] logs = [.. Hearth.socket.Elements.Select(log => log.GetComponent<Draggable>()!)];
        Tap("Fireplace/Opening");
        Assert.Equal((true, 1), (IsShown("Fireplace/Flames"), CountPlaying(Sounds.House.Fire)));

        WaitSeconds(4);
        Tap("Fireplace/Opening");
        Assert.Equal((false, 0), (IsShown("Fireplace/Flames"), CountPlaying(Sounds.House.Fire)));
        WaitSeconds(8);
        Assert.All(logs, log => Assert.True(log.GameObject.IsActiveInHierarchy));

        Tap("Fireplace/Opening");
        WaitSeconds(4);
        Assert.Equal(2, Hearth.socket.Count);
        WaitSeconds(2);
        Assert.Equal((0, false, 0), (Hearth.socket.Count, IsShown("Fireplace/Flames"), CountPlaying(Sounds.House.Fire)));

        WaitSeconds(35);
        Assert.All(logs, log => Assert.True(log.GameObject.IsActiveInHierarchy));
    }

    [Fact]
    public void A_tap_on_a_log_lights_the_fire_and_puts_it_out()
    {
        Draggable log = Hearth.socket.Elements[0].GetRequiredComponent<Draggable>();
        Tap(log);
        Assert.True(Hearth.fireIsOn);
        Tap(log);
        Assert.False(Hearth.fireIsOn);
    }

    [Fact]
    public void A_log_burns_as_long_as_it_had_left_when_the_room_was_left()
    {
        Tap("Fireplace/Opening");
        WaitSeconds(4);

        LeaveAndComeBack();
        Assert.Equal((2, true, 1), (Hearth.socket.Count, IsShown("Fireplace/Flames"), CountPlaying(Sounds.House.Fire)));
        WaitSeconds(4.5f);
        Assert.Equal(2, Hearth.socket.Count);
        WaitSeconds(1.5f);
        Assert.Equal((0, false), (Hearth.socket.Count, IsShown("Fireplace/Flames")));
    }

    [Fact]
    public void After_a_pause_of_the_game_it_burns_on()
    {
        Tap("Fireplace/Opening");
        WaitSeconds(4);
        PauseAndResume();
        WaitSeconds(7);
        Assert.Equal((0, false), (Hearth.socket.Count, Hearth.fireIsOn));
    }

    [Fact]
    public void A_log_that_is_taken_out_stops_burning_and_without_any_there_is_no_fire()
    {
        Tap("Fireplace/Opening");
        WaitSeconds(2);
        Draggable first = Burning[0];
        Draggable second = Burning[1];

        Carry(first, 300, 720);
        Assert.Equal([second], Burning);
        Assert.True(Hearth.fireIsOn);
        Carry(second, 420, 720);
        Assert.Equal((0, false, 0), (Burning.Length, Hearth.fireIsOn, CountPlaying(Sounds.House.Fire)));

        WaitSeconds(12);
        Assert.True(first.GameObject.IsActiveInHierarchy && second.GameObject.IsActiveInHierarchy);
        Tap("Fireplace/Opening");
        Assert.False(Hearth.fireIsOn);
    }

    [Fact]
    public void One_that_works_when_full_is_lit_by_its_last_log_and_goes_out_with_the_first()
    {
        Hearth.workingWhenFull = true;
        Tap("Fireplace/Opening");
        Assert.False(Hearth.fireIsOn);

        Draggable third = Part<Draggable>("Log basket/Inside/log");
        Carry(third, Hearth.socket);
        Assert.Equal((true, 3), (Hearth.fireIsOn, Burning.Length));
        Carry(third, 300, 720);
        Assert.False(Hearth.fireIsOn);

        Carry(third, Hearth.socket);
        WaitSeconds(12);
        Assert.Equal((false, 0), (Hearth.fireIsOn, CountPlaying(Sounds.House.Fire)));
        Assert.InRange(Hearth.socket.Count, 1, 2);
    }
}
