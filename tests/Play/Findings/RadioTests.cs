using Content;

namespace Play;

public class RadioTests() : PropTest(Bench)
{
    private static void Bench(Stage room) => room.Toy(Icons.Radio, Stuff.Plastic, 500, 720, high: 56).GrowsBackAfter(1)
        .Tapped.Plays(Sounds.Music.Radio, playsOn: true);

    [Fact]
    public void Thrown_away_while_it_plays_it_comes_back_in_silence()
    {
        Tap(Toy("radio"));
        Assert.Equal(1, Voices(Sounds.Music.Radio[0]));

        Toy("radio").DestroyMe();
        PassUntil(() => IsShown("radio"));
        Pass(1);

        Assert.Equal(0, Voices(Sounds.Music.Radio[0]));
    }
}
