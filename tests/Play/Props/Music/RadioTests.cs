using Content.Music;
using Content;

namespace Play;

public class RadioTests() : PropTest(room => room.AddToy(ToyInstruments.Radio, 683, 700))
{
    private static int Playing => Sounds.Music.Radio.Sum(CountPlaying);

    [Fact]
    public void It_plays_one_song_after_another_until_the_next_tap_also_after_a_restart()
    {
        Tap(Toy("radio"));
        for (int song = 0; song <= Sounds.Music.Radio.Length; song++)
        {
            SoundAsset heard = Sounds.Music.Radio[song % Sounds.Music.Radio.Length];
            Assert.Equal((1, 1), (CountPlaying(heard), Playing));
            WaitSeconds(heard.Value.Length);
        }
        Restart();
        Assert.Equal(1, Playing);

        Tap(Toy("radio"));
        Assert.Equal(0, Playing);
        Restart();
        Assert.Equal(0, Playing);
    }
}
