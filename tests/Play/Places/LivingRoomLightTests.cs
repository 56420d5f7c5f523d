using Content;

namespace Play;

/// <summary>Tests the lamps of the living room, and the two lanterns at its front door, which have faces and can sleep.</summary>
public class LivingRoomLightTests() : PlaceTest(LivingRoom.Definition)
{
    [Fact]
    public void The_wall_switch_works_all_lamps_and_each_stays_as_it_was_left()
    {
        Assert.True(IsShown("Pendant/Light") && IsShown("Floor lamp/Light"));
        Tap("Wall switch");
        Assert.False(IsShown("Pendant/Light") || IsShown("Floor lamp/Light"));

        Tap("floor-lamp-off");
        Restart();

        Assert.False(IsShown("Pendant/Light"));
        Assert.True(IsShown("Floor lamp/Light"));
    }

    // At each press, the wall switch makes the lanterns do what the lamps do. At first, the lamps are on, but the lanterns sleep.
    [Fact]
    public void The_lanterns_sleep_until_the_wall_switch_has_put_the_lamps_out_and_on_again()
    {
        Tap("Wall switch");
        Assert.False(IsShown("First lantern/Light"));

        Tap("Wall switch");
        WaitSeconds(1);
        AssertAwake(first: true, second: true);

        Tap("Wall switch");
        WaitSeconds(1);
        AssertAwake(first: false, second: false);
    }

    [Fact]
    public void The_bell_wakes_a_lantern_and_the_second_follows_while_the_heart_is_red()
    {
        Ring();
        AssertAwake(first: true, second: true);

        // A lantern that is awake is yellow, glows by itself, and doesn't snore. All this is saved.
        LeaveAndComeBack();
        Color yellow = Color.Hex(0xffd24a);
        Assert.Equal(yellow, Part<SpriteRenderer>("First lantern/lantern-paper").GetUnlitColor());
        Assert.Equal(1, Part<FlatLightReceiver>("First lantern/Ball").SelfLight);
        Assert.Equal("", Part<TextMesh>("First lantern/Lettering").Text);

        Ring();
        AssertAwake(first: false, second: false);
        Assert.Equal("z Z", Part<TextMesh>("First lantern/Lettering").Text);

        Tap("Heart"); // turns from red to grey: the second lantern no longer follows the first
        Ring();
        AssertAwake(first: true, second: false);

        void Ring()
        {
            Tap("Bell");
            WaitSeconds(1);
        }
    }

    [Fact]
    public void The_window_in_a_door_is_dark_until_daybreak_if_the_room_behind_it_was_left_dark()
    {
        Sky.SetDayTime(false);
        WaitSeconds(2);
        Enter(Kitchen.Definition);
        float litBrightness = PaneBrightness();

        Enter(LivingRoom.Definition);
        Tap("Wall switch");
        WaitSeconds(2);
        Enter(Kitchen.Definition);
        Assert.True(PaneBrightness() < litBrightness - 0.1f);

        Sky.SetDayTime(true);
        WaitSeconds(2);
        Assert.Equal(1, PaneBrightness());

        // The window in the kitchen's door to the living room.
        static float PaneBrightness() => Part<Transform>("View of LivingRoom").GetComponentsBelow<SpriteRenderer>()
            .Last(picture => picture.Name == "door-pane").Color.G;
    }

    /// <summary>Fails unless these lanterns are awake. A lantern shines while it is awake.</summary>
    private static void AssertAwake(bool first, bool second)
    {
        Assert.Equal(first, IsShown("First lantern/Light"));
        Assert.Equal(second, IsShown("Second lantern/Light"));
    }
}
