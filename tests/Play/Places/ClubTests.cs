using Content;
using Framework.Custom;

namespace Play;

public class ClubTests() : PlaceTest(Club.Definition)
{
    [Fact]
    public void Whoever_begins_to_play_silences_the_others()
    {
        Carry(Toy("coin"), Find<JukeBox>().coinSocket!);
        foreach (string player in new string[] { "DJ stand", "jukebox-play", "disco-button", "Footlight 3", "DJ stand", "disco-button" })
        {
            Tap(player);
            Assert.Equal(1, Sounds.MusicInPlaces.Sum(CountPlaying));
        }
    }

    [Fact]
    public void All_dance_and_the_drummer_keeps_time_whoever_plays()
    {
        const int BAR = 4; // beats
        Assert.Equal(0, MeasureDancing("Winston"));
        Carry(Toy("drum-stick"), Person("Roxy").Transform.PositionXY);
        Assert.True(MeasureDancing("Winston") > 20);

        Tap("Footlight 3");
        Assert.True(MeasureDancing("Winston") > 20);
        AudioSource drums = Playing(Sounds.Club.Drumming);
        AudioSource song = Playing(Sounds.Disco.OnStage);
        Assert.Equal(BeatsOf(song, Sounds.Disco.OnStage) % BAR, BeatsOf(drums, Sounds.Club.Drumming) % BAR, tolerance: 0.1f);

        Carry(Toy("Roxy"), 1500, 700);
        Tap("Footlight 3");
        WaitSeconds(1);
        Assert.Equal(0, MeasureDancing("Winston"));
    }

    private static AudioSource Playing(SoundAsset sound) => All<AudioSource>().Single(source =>
        source.IsPlaying && source.Clip == sound.Value);

    /// <summary>How many beats of a song have been played.</summary>
    private static float BeatsOf(AudioSource player, SoundAsset song) =>
        player.SamplePosition / (float)player.Clip!.Frequency / song.BeatSeconds;

    /// <summary>By how many degrees somebody's right arm swings.</summary>
    private float MeasureDancing(string who) => MeasureMovement(() => TiltOf(Person(who).socketData.handRight!.Transform.Parent));
}
