namespace Core.Tests;

/// <summary>
/// Tests the pictures that the loading screen shows, called tooltips. Each has another width, by which the tests know it.
/// </summary>
public class TooltipTests() : RoomTest(Tips)
{
    private static readonly Asset<Texture2D>[] Tips = [DefineTip(1), DefineTip(2), DefineTip(3)];

    [Fact]
    public void In_turn_the_room_s_own_come_first_and_the_general_ones_once_after_them()
    {
        World.Outside.Room.tooltips = RoomTooltip.Of(Tips);
        World.Outside.Room.tooltips.showRandomTooltips = false;
        Rooms.GeneralTooltips = [Sprite.Create(DefineTip(9).Value, new Rect(0, 0, 9, 1), Vector2.Zero)];
        Assert.Equal([1, 2, 3, 9, 1], ShowLoadingScreens(5));
    }

    [Fact]
    public void At_random_none_comes_again_before_all_were_seen()
    {
        World.Outside.Room.tooltips = RoomTooltip.Of(Tips);
        Assert.All(ShowLoadingScreens(9).Chunk(3), round => Assert.Equal([1, 2, 3], round.Order()));
    }

    [Fact]
    public void A_room_without_pictures_shows_no_empty_frame()
    {
        Rooms.ShowLoadingScreen(World.Outside.Room);
        Assert.True(IsLoadingScreenShown);
        Assert.False(Find<Image>().GameObject.IsActiveSelf);
    }

    private static Asset<Texture2D> DefineTip(int width) => new($"Tooltips/{width}", () => new Texture2D(width, 1, hasMips: false));

    /// <summary>Shows the loading screen several times, and returns the widths of its pictures.</summary>
    private List<int> ShowLoadingScreens(int times)
    {
        var widths = new List<int>();
        while (widths.Count < times)
        {
            Rooms.ShowLoadingScreen(World.Outside.Room);
            Texture2D shown = Find<Image>().Sprite!.Texture;
            widths.Add(shown.Width);
            Rooms.HideLoadingScreen();

            bool belongsToRoom = widths[^1] <= Tips.Length;
            Assert.Equal(belongsToRoom, shown == null); // only the room's own pictures are released
        }
        return widths;
    }
}
