using Content;
using Framework.Extensions;

namespace Play;

/// <summary>
/// Tests the marker that a developer puts on an unfinished ("dirty") object. A long press on the marker shows the name of that object for a
/// while, and a tap removes the marker. Players never see one.
/// </summary>
public class DirtyMarkerTests : PropTest
{
    private const string MARKER = "Kettle_dirtyMarker"; // the marker of an object named "Kettle"

    private static void FurnishRoom(Stage room)
    {
        Piece marker = room.AddGroup(MARKER, 640, 500);
        marker.Put(Icons.Hammer);
        marker.TouchArea(0, 0, width: 100, height: 100).Pressed().Sounds(Sounds.Tap.Wood);
        marker.AddLettering("", 0, -80, size: 40);
        marker.Add<DirtyGameObjectMarker>();
    }

    [Fact]
    public void Held_it_says_whose_it_is_and_a_tap_removes_it()
    {
        const int SHORT_PRESS = 15; // frames
        const int LONG_PRESS = 33; // frames: a little more than a second

        Device.IsDevelopment = true;
        Furnish(FurnishRoom);
        TextMesh name = All<TextMesh>(includeInactive: true).Single();
        Assert.Equal("Kettle", name.Text);
        Assert.False(name.GameObject.IsActiveInHierarchy);

        Clickable marker = Part<Clickable>(MARKER);
        Press(marker).Rest(SHORT_PRESS).Up();
        WaitSeconds(1);
        Assert.False(name.GameObject.IsActiveInHierarchy);

        // The name is shown for two seconds in white and two in black, so that it can be read on any background.
        Press(marker).Rest(LONG_PRESS).Up();
        Assert.True(name.GameObject.IsActiveInHierarchy);
        Assert.Equal(Color.White, name.Color);
        WaitSeconds(2);
        Assert.True(name.GameObject.IsActiveInHierarchy);
        Assert.Equal(Color.Black, name.Color);
        WaitSeconds(2);
        Assert.False(name.GameObject.IsActiveInHierarchy);

        Tap(marker);
        Assert.Empty(All<DirtyGameObjectMarker>());
    }

    [Fact]
    public void No_player_sees_one_that_was_saved()
    {
        Device.IsDevelopment = true;
        Furnish(FurnishRoom);
        Device.IsDevelopment = false;
        Restart();
        Assert.Empty(All<DirtyGameObjectMarker>());
    }
}
