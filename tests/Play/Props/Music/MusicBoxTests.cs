using Content;
using Content.Music;

namespace Play;

public class MusicBoxTests() : PropTest(FurnishRoom)
{
    private static void FurnishRoom(Stage room) => room.AddFurniture("Table", 683, 640).AddShelf(-100, 100, -100).AddMusicBox(0);

    [Fact]
    public void It_plays_on_after_a_restart_until_the_next_tap()
    {
        Tap(Toy("Music box"));
        Restart();
        Assert.Equal((1, true), (CountPlaying(Sounds.Music.MusicBox), IsShown("music-box-dancer")));

        Tap(Toy("Music box"));
        Assert.Equal((0, false), (CountPlaying(Sounds.Music.MusicBox), IsShown("music-box-dancer")));
    }

    [Fact]
    public void It_comes_back_from_a_bin_shut_and_silent()
    {
        Tap(Toy("Music box"));
        Toy("Music box").DestroyMe();
        WaitSeconds(Toy("Music box").respawnInterval + 1);
        Assert.True(IsShown("Music box"));
        Assert.Equal((0, false), (CountPlaying(Sounds.Music.MusicBox), IsShown("music-box-dancer")));
    }
}
