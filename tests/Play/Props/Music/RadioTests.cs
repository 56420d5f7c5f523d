using Content;
using Content.Music;

namespace Play;

public class RadioTests() : PropTest(room => room.Toy(ToyInstruments.Radio, 683, 700).GrowsBackAfter(1))
{
    private static int SongsHeard => Sounds.Music.Radio.Sum(Voices);

    [Fact]
    public void It_plays_all_its_songs_and_goes_off_or_stops_at_a_tap()
    {
        Tap(Toy("radio"));
        foreach (SoundAsset song in Sounds.Music.Radio)
        {
            PassUntil(() => Voices(song) == 1, atMost: 90);
            Assert.Equal(1, SongsHeard);
        }
        PassUntil(() => SongsHeard == 0, atMost: 90);
        Pass(2);
        Assert.Equal(0, SongsHeard);

        Tap(Toy("radio"));
        Pass(1);
        Assert.Equal(1, SongsHeard);
        Tap(Toy("radio"));
        Pass(1);
        Assert.Equal(0, SongsHeard);
    }

    [Fact]
    public void Thrown_away_while_it_plays_it_grows_back_silent()
    {
        Tap(Toy("radio"));
        Toy("radio").DestroyMe();
        PassUntil(() => IsShown("radio"));
        Pass(1);
        Assert.Equal(0, SongsHeard);
    }
}
