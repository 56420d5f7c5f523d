using Content;
using Framework.Extensions;

namespace Play;

public class DirtyMarkerTests : PropTest
{
    private static void FurnishRoom(Stage room)
    {
        Piece marker = room.AddGroup("Kettle_dirtyMarker", 640, 500);
        marker.Put(Icons.Hammer);
        marker.TouchArea(0, 0, 100, 100).Pressed().Sounds(Sounds.Tap.Wood);
        marker.AddLettering("", 0, -80, 40);
        marker.Add<DirtyGameObjectMarker>();
    }

    [Fact]
    public void Held_it_says_whose_it_is_and_a_tap_removes_it()
    {
        Device.IsDevelopment = true;
        Furnish(FurnishRoom);
        TextMesh text = All<TextMesh>(includeInactive: true).Single();
        Assert.Equal(("Kettle", false), (text.Text, text.GameObject.IsActiveInHierarchy));

        Clickable marker = Part<Clickable>("Kettle_dirtyMarker");
        Press(marker).Rest(15).Up();
        WaitSeconds(1);
        Assert.False(text.GameObject.IsActiveInHierarchy);

        Press(marker).Rest(33).Up();
        Assert.Equal((Color.White, true), (text.Color, text.GameObject.IsActiveInHierarchy));
        WaitSeconds(2);
        Assert.Equal((Color.Black, true), (text.Color, text.GameObject.IsActiveInHierarchy));
        WaitSeconds(2);
        Assert.False(text.GameObject.IsActiveInHierarchy);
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
