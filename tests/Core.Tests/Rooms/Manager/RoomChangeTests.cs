using Framework.Extensions;
using Framework.UI;

namespace Core.Tests;

/// <summary>
/// Tests the change from one room to another: what is saved, what the child sees meanwhile, and what happens if something
/// fails.
/// </summary>
public class RoomChangeTests : RoomTest
{
    [Fact]
    public void Things_stay_as_they_were_left_and_scenery_is_built_anew()
    {
        Chair.X = Find<Transform>("Wall").X = 3;
        LeaveAndComeBack();
        Assert.Equal((3, 0), (Chair.X, Find<Transform>("Wall").X));

        Chair.X = 5;
        Restart();
        Assert.Equal(5, Chair.X);
    }

    [Fact]
    public void A_change_is_told_in_order_and_happens_behind_the_loading_screen()
    {
        List<string> events = RecordRoomEvents();
        Rooms.SaveUnloadAndGoToRoom("Outside", 0.5f);
        Rooms.SaveUnloadAndGoToMainMenu(); // is ignored, because the change has begun
        WaitUntil(() => !IsLoadingScreenShown);

        Assert.Equal(["show", "show", "save Home", "load Outside", "hide", "loaded Outside"], events);
        Assert.Equal((15, "Outside"), (Camera.Main!.Transform.X, Saves.LastLoadedRoom));
    }

    [Fact]
    public void The_same_room_is_no_change_and_an_unknown_one_is_the_entrance()
    {
        List<string> events = RecordRoomEvents();
        StartGoingTo(World.Home);
        Assert.Empty(events);

        Rooms.SaveUnloadAndGoToRoom("Moon", 0);
        AwaitRoom(World.Outside);
    }

    [Fact]
    public void The_main_menu_has_no_loading_screen_and_is_not_the_last_room_played()
    {
        PressBack();
        Assert.False(IsLoadingScreenShown);
        AwaitRoom(World.Menu);
        Assert.Equal("Home", Saves.LastLoadedRoom);
    }

    [Fact]
    public void On_the_way_to_the_main_menu_the_room_is_seen_only_from_where_the_child_left_it()
    {
        Rooms.GameCameraController.MoveCamera(20);
        List<float> seenFrom = [];
        Graphics.BeforeInterfaceDrawn += () =>
        {
            if (FindAll<Transform>("Wall").Count > 0) seenFrom.Add(Camera.Main!.Transform.X);
        };

        GoTo(World.Menu);
        Assert.Equal(20, Assert.Single(seenFrom.Distinct()));
    }

    [Theory]
    [InlineData(99, "Home")]
    [InlineData(100, "Outside")]
    public void With_little_space_left_a_popup_says_so_instead(int freeMegabytes, string room)
    {
        UIScreenManager popups = Things.AddPopups();
        Device.FreeMegabytes = freeMegabytes;

        StartGoingTo(World.Outside);
        WaitSeconds(1);
        Assert.Equal((room, room == "Home"), (Rooms.CurrentRoom!.Name, !popups.PopupNoSpace.IsHidden));
    }

    [Fact]
    public void On_a_full_disk_the_child_plays_on_and_can_leave_later()
    {
        Chair.X = 3;
        List<string> events = RecordRoomEvents();
        Disk.IsFull = true;
        StartGoingTo(World.Outside);
        WaitSeconds(1);
        ExpectError("full");
        Assert.Equal(["show", "save Home", "play on", "hide"], events);

        Disk.IsFull = false;
        LeaveAndComeBack();
        Assert.Equal(3, Chair.X);
    }

    [Fact]
    public void The_walls_stand_at_the_ends_of_the_room_that_is_shown()
    {
        RoomEffectorHandler walls = new GameObject("Walls").AddComponent<RoomEffectorHandler>();
        walls.leftEffector = new GameObject("Left").Transform;
        walls.rightEffector = new GameObject("Right").Transform;
        World.Outside.Room.LeftLimit = -4;
        GoTo(World.Outside);
        Assert.Equal((-4, 30), (walls.leftEffector.X, walls.rightEffector.X));
    }

    [Fact]
    public void A_broken_listener_keeps_no_room_from_being_saved_or_entered()
    {
        Rooms.OnRoomBeforeSave += _ => throw new InvalidOperationException("broken prop");
        Rooms.OnBeforeRoomLoaded += _ => throw new InvalidOperationException("broken prop");
        Rooms.OnRoomBeforeSave += room => FindAll<Transform>("Chair").ForEach(chair => chair.X = 3);
        LeaveAndComeBack();
        Assert.Equal(4, ExpectError("broken prop"));
        Assert.Equal(3, Chair.X);
    }

    [Fact]
    public void Listeners_that_come_or_go_while_all_are_told_count_from_the_next_time()
    {
        List<string> events = [];
        Rooms.OnRoomLoaded += Leaving;
        Rooms.OnRoomLoaded += _ => events.Add("staying");
        LeaveAndComeBack();
        Assert.Equal(["leaving", "staying", "staying", "coming"], events);

        void Leaving(Room room)
        {
            events.Add("leaving");
            Rooms.OnRoomLoaded -= Leaving;
            Rooms.OnRoomLoaded += _ => events.Add("coming");
        }
    }

    [Fact]
    public void A_room_whose_file_is_damaged_starts_anew_and_the_file_is_kept()
    {
        Chair.X = 3;
        GoTo(World.Outside);
        byte[] damaged = File.ReadAllBytes(RoomFileOf(World.Home))[..^9];
        File.WriteAllBytes(RoomFileOf(World.Home), damaged);

        GoTo(World.Home);
        ExpectError("is set aside");
        Assert.Equal(0, Chair.X);
        Assert.Contains(Directory.GetFiles(Saves.GetRoomsPath()), file => File.ReadAllBytes(file).SequenceEqual(damaged));
    }

    [Fact]
    public void A_room_that_cannot_be_read_now_leads_to_the_main_menu_and_loses_nothing()
    {
        Chair.X = 3;
        GoTo(World.Outside);
        Disk.Forbidden = Path.GetFileName(RoomFileOf(World.Home));
        StartGoingTo(World.Home);
        AwaitRoom(World.Menu);
        ExpectError("No access");
        Assert.False(IsLoadingScreenShown);
        Assert.Empty(FindAll<Transform>("Wall"));

        Disk.Forbidden = null;
        GoTo(World.Home);
        Assert.Equal(3, Chair.X);
    }

    [Fact]
    public void A_room_that_is_only_half_built_is_never_saved()
    {
        World.Outside.Things = () =>
        {
            _ = new GameObject("Half a bench");
            throw new InvalidOperationException("Out of wood");
        };
        StartGoingTo(World.Outside);
        AwaitRoom(World.Menu);
        ExpectError("Out of wood");
        ExpectError("was not built");
        Assert.False(File.Exists(RoomFileOf(World.Outside)));
        Assert.Empty(FindAll<Transform>("Half a bench"));
    }
}
