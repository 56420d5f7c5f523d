using Content;
using Content.Music;
using Framework.Custom;

namespace Play;

public class JukeboxTests() : PropTest(FurnishRoom)
{
    private static JukeBox Box => Find<JukeBox>();

    private static void FurnishRoom(Stage room)
    {
        room.AddJukebox(683, 606);
        room.AddCoin(300, 700);
        room.AddCoin(400, 700);
        room.AddToy(Pictures.Club.RecordSleeve1, Stuff.Paper, 1000, 700).Record();
    }

    [Fact]
    public void A_coin_buys_music_until_it_is_stopped_or_another_record_is_chosen()
    {
        Tap("jukebox-play");
        Assert.Equal(0, CountPlaying(Sounds.Club.JukeboxSongs[0]));

        foreach (string ends in new string[] { "jukebox-play", "jukebox-right" })
        {
            Carry(Toy("coin"), Box.coinSocket!);
            Assert.Equal((true, 0), (Box.isCanPlay, Box.coinSocket!.Count));
            Assert.True(IsShown("Jukebox/Ready"));
            Tap("jukebox-play");
            Assert.False(IsShown("Jukebox/Ready"));
            Assert.Equal(1, CountPlaying(Sounds.Club.JukeboxSongs[0]));
            Tap(ends);
            Assert.Equal((false, 0), (Box.isCanPlay, CountPlaying(Sounds.Club.JukeboxSongs[0])));
            WaitSeconds(8); // the coin grows back
        }
    }

    [Fact]
    public void It_plays_a_record_that_is_put_in_until_that_is_taken_out()
    {
        Carry(Toy("record-sleeve-1"), Part<Socket>("Jukebox/Window"));
        Assert.Equal(1, CountPlaying(Sounds.Club.JukeboxSongs[0]));
        Carry(Toy("record-sleeve-1"), 1000, 700);
        Assert.Equal(0, CountPlaying(Sounds.Club.JukeboxSongs[0]));
    }

    [Fact]
    public void It_takes_no_coin_while_it_plays_a_record_that_is_not_its_own()
    {
        Carry(Toy("record-sleeve-1"), Part<Socket>("Jukebox/Window"));
        Carry(Toy("coin"), Box.coinSocket!);
        Assert.Equal((false, false), (Box.isCanPlay, Toy("coin").IsRespawning));

        Carry(Toy("record-sleeve-1"), 1000, 700);
        Carry(Toy("coin"), Box.coinSocket!);
        Assert.True(Box.isCanPlay);
    }

    [Fact]
    public void The_records_never_stay_crooked()
    {
        Tap("jukebox-left");
        Tap("jukebox-left"); // in mid-turn
        WaitSeconds(0.2f);
        LeaveAndComeBack();

        Assert.Equal(1, Box.audioIndex);
        Assert.Equal(-120, TiltOf(Box.cdsTransform), tolerance: 0.1f);
    }

    [Fact]
    public void A_coin_that_slides_in_as_the_child_leaves_is_paid_and_the_music_plays_on_after_a_restart()
    {
        Hold(Toy("coin"), Box.coinSocket!.Transform.PositionXY).Up();
        Tick(8);
        LeaveAndComeBack();
        Assert.Equal((true, 0), (Box.isCanPlay, Box.coinSocket!.Count));
        Assert.True(IsShown("Jukebox/Ready"));

        Tap("jukebox-play");
        Restart();
        Assert.Equal(1, CountPlaying(Sounds.Club.JukeboxSongs[0]));
        Tap("jukebox-play");
        Assert.Equal(0, CountPlaying(Sounds.Club.JukeboxSongs[0]));
    }

    [Fact]
    public void A_coin_that_is_pulled_out_as_it_slides_in_has_not_paid()
    {
        Draggable coin = Toy("coin");
        Hold(coin, Box.coinSocket!.Transform.PositionXY).Up();
        WaitUntil(() => Box.coinSocket!.Count == 1, maxSeconds: 1);
        Tick(6); // it slides
        Hold(coin, Here.Place.Point(300, 700)).Up();
        AssertStaysSilent(Sounds.Magic.Success, seconds: 1);
        Assert.False(Box.isCanPlay);
    }
}
