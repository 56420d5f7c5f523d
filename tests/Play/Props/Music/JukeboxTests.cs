using Content;
using Content.Music;
using Framework.Custom;

namespace Play;

/// <summary>
/// Tests the jukebox. A coin pays for a piece of music, which the play button starts and stops. The arrows choose one of its three records.
/// A record that a child puts into its window is played without a coin.
/// </summary>
public class JukeboxTests() : PropTest(FurnishRoom)
{
    private static JukeBox Box => Find<JukeBox>();

    private static Socket CoinSlot => Box.coinSocket!;

    private static bool IsPaid => Box.isCanPlay;

    /// <summary>How many times the first song is playing. The jukebox also plays it for the record that a child puts in.</summary>
    private static int PlayingSongs => CountPlaying(Sounds.Club.JukeboxSongs[0]);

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
        Assert.Equal(0, PlayingSongs);

        foreach (string stoppingButton in new string[] { "jukebox-play", "jukebox-right" })
        {
            Carry(Toy("coin"), CoinSlot);
            AssertHasTakenCoin();
            Tap("jukebox-play");
            Assert.False(IsShown("Jukebox/Ready"));
            Assert.Equal(1, PlayingSongs);
            Tap(stoppingButton);
            Assert.False(IsPaid);
            Assert.Equal(0, PlayingSongs);
            WaitSeconds(8); // until the coin is back
        }
    }

    [Fact]
    public void It_plays_a_record_that_is_put_in_until_that_is_taken_out()
    {
        PutRecordIn();
        Assert.Equal(1, PlayingSongs);
        TakeRecordOut();
        Assert.Equal(0, PlayingSongs);
    }

    [Fact]
    public void It_takes_no_coin_while_it_plays_a_record_that_is_not_its_own()
    {
        PutRecordIn();
        Carry(Toy("coin"), CoinSlot);
        Assert.False(IsPaid);
        Assert.False(Toy("coin").IsRespawning); // as a coin that was used does

        TakeRecordOut();
        Carry(Toy("coin"), CoinSlot);
        Assert.True(IsPaid);
    }

    [Fact]
    public void The_records_never_stay_crooked()
    {
        const float DEGREES_PER_RECORD = 120;

        Tap("jukebox-left"); // from the first of three records to the last
        Tap("jukebox-left"); // to the second, while the records still turn
        WaitSeconds(0.2f);
        LeaveAndComeBack(); // while they turn again

        Assert.Equal(1, Box.audioIndex);
        Assert.Equal(-DEGREES_PER_RECORD, TiltOf(Box.cdsTransform), tolerance: 0.1f);
    }

    [Fact]
    public void A_coin_that_slides_in_as_the_child_leaves_is_paid_and_the_music_plays_on_after_a_restart()
    {
        Hold(Toy("coin"), CoinSlot.Transform.PositionXY).Up();
        Tick(8); // the coin is sliding into the slot
        LeaveAndComeBack();
        AssertHasTakenCoin();

        Tap("jukebox-play");
        Restart();
        Assert.Equal(1, PlayingSongs);
        Tap("jukebox-play");
        Assert.Equal(0, PlayingSongs);
    }

    [Fact]
    public void A_coin_that_is_pulled_out_as_it_slides_in_has_not_paid()
    {
        Draggable coin = Toy("coin");
        Hold(coin, CoinSlot.Transform.PositionXY).Up();
        WaitUntil(() => CoinSlot.Count == 1, maxSeconds: 1);
        Tick(6); // the coin is sliding into the slot
        Hold(coin, Here.Place.Point(300, 700)).Up();
        AssertStaysSilent(Sounds.Magic.Success, seconds: 1); // heard whenever a coin has paid
        Assert.False(IsPaid);
    }

    private static void AssertHasTakenCoin()
    {
        Assert.True(IsPaid);
        Assert.Equal(0, CoinSlot.Count);
        Assert.True(IsShown("Jukebox/Ready"));
    }

    private void PutRecordIn() => Carry(Toy("record-sleeve-1"), Part<Socket>("Jukebox/Window"));

    private void TakeRecordOut() => Carry(Toy("record-sleeve-1"), 1000, 700);
}
