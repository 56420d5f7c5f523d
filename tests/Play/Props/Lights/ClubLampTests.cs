using Content;
using Content.Lights;
using Content.Music;

namespace Play;

public class ClubLampTests : PropTest
{
    private static Transform[] Bulbs => [.. Part<Transform>("Bulb string/Lamps").Children];

    private static int LitBulbs => Bulbs.Count(bulb => bulb.GameObject.IsActiveSelf);

    [Fact]
    public void A_string_of_bulbs_has_four_shows_and_begins_the_present_one_anew_for_whoever_returns()
    {
        Furnish(room => room.AddBulbString(683, 40));
        Assert.Equal(0, LitBulbs);

        Tap("Bulb string");
        Assert.Equal([8], LitIn(1));
        Tap("Bulb string");
        Assert.Equal([0], LitIn(1));
        Tap("Bulb string");
        Assert.Equal([0, 1], LitIn(2));
        Tap("Bulb string");
        Assert.Equal([4], LitIn(2));
        Tap("Bulb string");
        Assert.Equal([2, 3, 4, 5, 6, 7, 8], LitIn(2.5f));
        LeaveAndComeBack();
        Assert.Equal([1, 2, 3, 4], LitIn(1));
        Tap("Bulb string");
        Assert.Equal([8], LitIn(1));
    }

    [Fact]
    public void The_light_switch_works_the_bulbs_as_well()
    {
        Furnish(room => room.AddLightSwitch(300, 328, room.AddBulbString(683, 40)));
        Tap("Bulb string");
        Tap("Light switch");
        Assert.Equal([8], LitIn(1));
        Tap("Light switch");
        Assert.Equal([0], LitIn(1));
    }

    [Fact]
    public void A_disco_lamp_has_three_tracks_and_is_dark_without_them()
    {
        Furnish(room => room.AddDiscoLamp(683, buttonX: 300, buttonY: 300));
        foreach (SoundAsset track in Sounds.Disco.Tracks.Skip(1).Append(Sounds.Disco.Tracks[0]))
        {
            Tap("disco-button");
            Assert.Equal((1, true), (CountPlaying(track), IsShown("disco-ray")));
        }
        Tap("disco-button");
        Assert.Equal((false, false), (IsShown("disco-ray"), Part<AudioSource>("Disco lamp").IsPlaying));

        Tap("Disco lamp/Ball");
        Assert.True(IsShown("disco-ray"));
        LeaveAndComeBack();
        Assert.False(IsShown("disco-ray"));
    }

    [Fact]
    public void Lamps_follow_whoever_plays_music_one_after_another_and_leave_no_garbage()
    {
        Furnish(room =>
        {
            room.AddMusicLamps(683, 62);
            Piece stage = room.AddFurniture("Stage", 683, 640);
            MusicPlayer.TakeTurns(stage.AddFootlights(0, stage), room.AddDiscoLamp(1200, buttonX: 300, buttonY: 300));
        });
        Assert.False(IsShown("music-lamp-beam"));

        Tap("Footlight 1");
        Assert.True(ColoursIn(8) >= 3);
        WaitSeconds(8); // what happens for the first time makes what it then keeps
        Assert.Equal(0, BytesAllocatedBy(() => WaitSeconds(4)));
        LeaveAndComeBack();
        Assert.True(ColoursIn(8) >= 3);

        Tap("disco-button");
        Assert.Equal((0, false), (CountPlaying(Sounds.Disco.OnStage), IsShown("Footlight 1/Lit")));
        Assert.True(ColoursIn(8) >= 3);
        LeaveAndComeBack();
        WaitSeconds(0.5f);
        Assert.False(IsShown("music-lamp-beam"));
    }

    [Fact]
    public void A_panel_shows_another_colour_at_each_touch_also_for_whoever_returns()
    {
        Furnish(room => room.AddColourPanel(683, 236));
        List<Color> seen = [Heart()];
        for (int touch = 0; touch < 5; touch++)
        {
            if (touch == 2) LeaveAndComeBack();
            Tap("Colour panel");
            seen.Add(Heart());
        }
        Assert.Equal(6, seen.Distinct().Count());

        static Color Heart() => Part<SpriteRenderer>("colour-panel-white").Color;
    }

    /// <summary>How many lamps are lit at once in the next seconds, from the fewest to the most.</summary>
    private SortedSet<int> LitIn(float seconds)
    {
        SortedSet<int> seen = [];
        for (float left = seconds; left > 0; left -= 0.1f, WaitSeconds(0.1f)) seen.Add(LitBulbs);
        return seen;
    }

    private int ColoursIn(float seconds)
    {
        HashSet<Color> seen = [];
        for (float left = seconds; left > 0; left -= 0.2f, WaitSeconds(0.2f))
        {
            if (IsShown("music-lamp-beam")) seen.Add(Part<SpriteRenderer>("music-lamp-beam").Color);
        }
        return seen.Count;
    }
}
