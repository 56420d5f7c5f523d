using Content;
using Content.Household;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests the fireplace, in which two logs lie at first. A tap lights the fire, or puts it out. Each log burns for ten seconds and vanishes,
/// and with the last one the fire goes out.
/// </summary>
public class FireplaceTests() : PropTest(FurnishRoom)
{
    private static FirePlace Hearth => Part<FirePlace>("Fireplace");

    /// <summary>The logs in the fireplace that have begun to burn, also if the fire is out now.</summary>
    private static Draggable[] KindledLogs => [.. Hearth.logs.Select(log => log.draggable)];

    private static void FurnishRoom(Stage room)
    {
        room.AddFireplace(683, 590);
        room.AddLogBasket(1000, 640);
    }

    [Fact]
    public void Logs_burn_for_ten_seconds_and_the_last_one_puts_the_fire_out()
    {
        Draggable[] logs = [.. Hearth.socket.Elements.Select(log => log.GetComponent<Draggable>()!)];
        TapFire();
        AssertFireIsSeenAndHeard(true);

        // After four seconds of ten, the fire is put out. The logs don't burn on meanwhile.
        WaitSeconds(4);
        TapFire();
        AssertFireIsSeenAndHeard(false);
        WaitSeconds(8);
        Assert.All(logs, log => Assert.True(log.GameObject.IsActiveInHierarchy));

        // Six seconds are left.
        TapFire();
        WaitSeconds(4);
        Assert.Equal(2, Hearth.socket.Count);
        WaitSeconds(2);
        Assert.Equal(0, Hearth.socket.Count);
        AssertFireIsSeenAndHeard(false);

        WaitSeconds(35); // until the logs have grown back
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
        TapFire();
        WaitSeconds(4);

        LeaveAndComeBack(); // with less than six seconds left
        Assert.Equal(2, Hearth.socket.Count);
        AssertFireIsSeenAndHeard(true);
        WaitSeconds(4.5f);
        Assert.Equal(2, Hearth.socket.Count);
        WaitSeconds(1.5f);
        Assert.Equal(0, Hearth.socket.Count);
        Assert.False(IsShown("Fireplace/Flames"));
    }

    [Fact]
    public void After_a_pause_of_the_game_it_burns_on()
    {
        TapFire();
        WaitSeconds(4);
        PauseAndResume();
        WaitSeconds(7);
        Assert.Equal(0, Hearth.socket.Count);
        Assert.False(Hearth.fireIsOn);
    }

    [Fact]
    public void A_log_that_is_taken_out_stops_burning_and_without_any_there_is_no_fire()
    {
        TapFire();
        WaitSeconds(2);
        Draggable first = KindledLogs[0];
        Draggable second = KindledLogs[1];

        Carry(first, 300, 720);
        Assert.Equal([second], KindledLogs);
        Assert.True(Hearth.fireIsOn);
        Carry(second, 420, 720);
        Assert.Empty(KindledLogs);
        Assert.False(Hearth.fireIsOn);
        Assert.Equal(0, CountPlaying(Sounds.House.Fire));

        WaitSeconds(12); // longer than a log burns
        Assert.True(first.GameObject.IsActiveInHierarchy);
        Assert.True(second.GameObject.IsActiveInHierarchy);
        TapFire();
        Assert.False(Hearth.fireIsOn);
    }

    [Fact]
    public void One_that_works_when_full_is_lit_by_its_last_log_and_goes_out_with_the_first()
    {
        Hearth.workingWhenFull = true; // it has room for three logs
        TapFire();
        Assert.False(Hearth.fireIsOn);

        Draggable third = Part<Draggable>("Log basket/Inside/log");
        Carry(third, Hearth.socket);
        Assert.True(Hearth.fireIsOn);
        Assert.Equal(3, KindledLogs.Length);
        Carry(third, 300, 720);
        Assert.False(Hearth.fireIsOn);

        Carry(third, Hearth.socket);
        WaitSeconds(12);
        Assert.False(Hearth.fireIsOn);
        Assert.Equal(0, CountPlaying(Sounds.House.Fire));
        Assert.InRange(Hearth.socket.Count, 1, 2); // a log has burnt down, but not all of them
    }

    private void TapFire() => Tap("Fireplace/Opening");

    private static void AssertFireIsSeenAndHeard(bool isBurning)
    {
        Assert.Equal(isBurning, IsShown("Fireplace/Flames"));
        Assert.Equal(isBurning ? 1 : 0, CountPlaying(Sounds.House.Fire));
    }
}
