using Content;
using Content.Lights;
using Content.Music;

namespace Play;

/// <summary>Tests the lamps of the club: a string of bulbs, the disco lamp, lamps that follow the music, and a colour panel.</summary>
public class ClubLampTests : PropTest
{
    private const int BULBS = 8; // on a string

    private static int LitBulbs => Part<Transform>("Bulb string/Lamps").Children.Count(bulb => bulb.GameObject.IsActiveSelf);

    [Fact]
    public void A_string_of_bulbs_has_four_shows_and_begins_the_present_one_anew_for_whoever_returns()
    {
        Furnish(room => room.AddBulbString(683, 40));
        Assert.Equal(0, LitBulbs);

        Tap("Bulb string"); // all bulbs at once
        Assert.Equal([BULBS], NumbersOfLitBulbs(seconds: 1));
        Tap("Bulb string"); // darkness
        Assert.Equal([0], NumbersOfLitBulbs(seconds: 1));
        Tap("Bulb string"); // a light that runs along the string
        Assert.Equal([0, 1], NumbersOfLitBulbs(seconds: 2));
        Tap("Bulb string"); // every other bulb
        Assert.Equal([4], NumbersOfLitBulbs(seconds: 2));
        Tap("Bulb string"); // one bulb after another, of which two are lit by the end of the tap
        Assert.Equal([2, 3, 4, 5, 6, 7, 8], NumbersOfLitBulbs(seconds: 2.5f));
        LeaveAndComeBack(); // the string fills from the beginning
        Assert.Equal([1, 2, 3, 4], NumbersOfLitBulbs(seconds: 1));
        Tap("Bulb string"); // all bulbs at once, as at first
        Assert.Equal([BULBS], NumbersOfLitBulbs(seconds: 1));
    }

    [Fact]
    public void The_light_switch_works_the_bulbs_as_well()
    {
        Furnish(room => room.AddLightSwitch(300, 328, room.AddBulbString(683, 40)));
        Tap("Bulb string");
        Tap("Light switch");
        Assert.Equal([BULBS], NumbersOfLitBulbs(seconds: 1));
        Tap("Light switch");
        Assert.Equal([0], NumbersOfLitBulbs(seconds: 1));
    }

    [Fact]
    public void A_disco_lamp_has_three_tracks_and_is_dark_without_them()
    {
        Furnish(room => room.AddDiscoLamp(683, buttonX: 300, buttonY: 300));
        SoundAsset[] tracksInOrder = [.. Sounds.Disco.Tracks.Skip(1), Sounds.Disco.Tracks[0]]; // the first one is played last
        foreach (SoundAsset track in tracksInOrder)
        {
            Tap("disco-button");
            Assert.Equal(1, CountPlaying(track));
            Assert.True(IsShown("disco-ray"));
        }
        Tap("disco-button");
        Assert.False(IsShown("disco-ray"));
        Assert.False(Part<AudioSource>("Disco lamp").IsPlaying);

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

        Tap("Footlight 1"); // starts the music on the stage
        AssertBeamChangesColour();
        WaitSeconds(8); // some memory is allocated once, when a colour or a sound comes for the first time
        AssertAllocatesNothing(() => WaitSeconds(4));
        LeaveAndComeBack();
        AssertBeamChangesColour();

        Tap("disco-button"); // ends the music on the stage, and starts that of the disco lamp
        Assert.Equal(0, CountPlaying(Sounds.Disco.OnStage));
        Assert.False(IsShown("Footlight 1/Lit"));
        AssertBeamChangesColour();
        LeaveAndComeBack(); // ends the music of the disco lamp
        WaitSeconds(0.5f);
        Assert.False(IsShown("music-lamp-beam"));
    }

    [Fact]
    public void A_panel_shows_another_colour_at_each_touch_also_for_whoever_returns()
    {
        const int TOUCHES = 5;

        Furnish(room => room.AddColourPanel(683, 236));
        List<Color> seen = [PanelColour()];
        for (int touch = 0; touch < TOUCHES; touch++)
        {
            if (touch == 2) LeaveAndComeBack();
            Tap("Colour panel");
            seen.Add(PanelColour());
        }
        Assert.Equal(TOUCHES + 1, seen.Distinct().Count());

        static Color PanelColour() => Part<SpriteRenderer>("colour-panel-white").Color;
    }

    /// <summary>Lets time pass, and returns each number of bulbs that were lit at once, from the smallest to the largest.</summary>
    private SortedSet<int> NumbersOfLitBulbs(float seconds)
    {
        const float SECONDS_BETWEEN_LOOKS = 0.1f;

        SortedSet<int> seen = [];
        for (float left = seconds; left > 0; left -= SECONDS_BETWEEN_LOOKS)
        {
            seen.Add(LitBulbs);
            WaitSeconds(SECONDS_BETWEEN_LOOKS);
        }
        return seen;
    }

    /// <summary>Asserts that a music lamp shines in three colours or more within eight seconds.</summary>
    private void AssertBeamChangesColour()
    {
        const float SECONDS_BETWEEN_LOOKS = 0.2f;

        HashSet<Color> seen = [];
        for (float left = 8; left > 0; left -= SECONDS_BETWEEN_LOOKS)
        {
            if (IsShown("music-lamp-beam")) seen.Add(Part<SpriteRenderer>("music-lamp-beam").Color);
            WaitSeconds(SECONDS_BETWEEN_LOOKS);
        }
        Assert.True(seen.Count >= 3);
    }
}
