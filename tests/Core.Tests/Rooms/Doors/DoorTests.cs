namespace Core.Tests;

/// <summary>Tests doors. A child who touches a door, or holds a toy on it for a second, goes through to the other room.</summary>
public class DoorTests : TravelTest
{
    [Fact]
    public void A_touch_leads_through_to_where_the_door_says()
    {
        Find<RoomNavigator>().startLocation = 0.5f; // the middle of the other room, which is 30 units wide
        Tap(DoorAt);
        AwaitRoom(World.Outside);
        Assert.Equal(15, Camera.Main!.Transform.X);
        Assert.False(IsHere("Teddy"));
    }

    [Theory]
    [InlineData(0.2f, true)] // a finger that trembles
    [InlineData(3, false)]
    public void A_finger_that_slides_the_room_from_the_door_does_not_lead_through(float distance, bool leadsThrough)
    {
        Find<RoomNavigator>().GetRequiredComponent<Clickable>().shouldIgnoreBackground = false;
        FingerDown(DoorAt).MoveTo(DoorAt - new Vector2(distance, 0), frames: 6).Up();
        WaitSeconds(2);
        Assert.Same((leadsThrough ? World.Outside : World.Home).Room, Rooms.CurrentRoom);
    }

    [Fact]
    public void A_door_can_name_the_place_in_the_next_room_itself()
    {
        StartNewWorld(() => BuildDoor<RoomNavigatorWithPosition>(World.Outside.Room).startLocationXPosition = 21);
        Tap(DoorAt);
        AwaitRoom(World.Outside);
        Assert.Equal(21, Camera.Main!.Transform.X, tolerance: 0.001);
    }

    [Fact]
    public void A_toy_held_on_the_door_goes_through_and_is_in_one_room_only()
    {
        CarryThroughDoor(Teddy, World.Outside);
        Assert.Equal(ArrivalAt.X, Teddy.Transform.X, tolerance: 0.1);
        Assert.Equal("Floor", Teddy.Transform.Parent?.Name);
        Assert.Empty(FindAll<GoToSpawnPoint>());

        Restart();
        Assert.False(IsHere("Teddy"));
        GoTo(World.Outside);

        // Once it is carried home again, it lies beside the door and not in its first place.
        CarryThroughDoor(Teddy, World.Home);
        Assert.Equal(ArrivalAt.X, Teddy.Transform.X, tolerance: 0.1);
        GoTo(World.Outside);
        Assert.False(IsHere("Teddy"));
    }

    [Fact]
    public void What_the_save_sets_off_on_a_toy_is_over_when_it_leaves()
    {
        Transform picture = Teddy.Transform.GetChild(0);
        Transform ball = new GameObject("Ball").Transform;

        // The save ends the ball's movement, which turns the toy's picture. That must end as well.
        Rooms.OnRoomBeforeSave += _ => picture.KillTweens(complete: true);
        Rooms.OnRoomBeforeSave += _ => ball.KillTweens(complete: true);
        Finger finger = HoldOnDoor(Teddy);
        ball.TweenX(3, 60).WhenComplete(() => picture.TweenLocalRotation(90, 60));
        AwaitRoom(World.Outside);
        finger.Up();
        Assert.Equal(90, Teddy.Transform.GetChild(0).LocalAngle, 0.1f);
    }

    [Fact]
    public void Pulled_away_in_time_it_stays()
    {
        HoldOnDoor(Teddy).Rest(frames: 15).MoveTo(TeddyAt, frames: 5).Rest(frames: 60);
        Assert.Same(World.Home.Room, Rooms.CurrentRoom);
    }

    [Fact]
    public void A_balloon_held_to_the_door_stays_in_the_air_on_either_side_of_it()
    {
        Teddy.ignoreGravity = true;
        HoldOnDoor(Teddy).Rest(frames: 15).MoveTo(3, 5, frames: 5).Rest().Up();
        Vector2 letGo = Teddy.Transform.PositionXY;
        WaitSeconds(2);
        AssertNear(letGo, Teddy.Transform.PositionXY);

        CarryThroughDoor(Teddy, World.Outside);
        Vector2 arrived = Teddy.Transform.PositionXY;
        WaitSeconds(2);
        AssertNear(arrived, Teddy.Transform.PositionXY);
    }

    [Fact]
    public void Held_over_a_seat_in_front_of_the_door_it_sits_down()
    {
        StartNewWorldWith(home: () => Things.AddSocket(DoorAt.X, DoorAt.Y));
        HoldOnDoor(Teddy).Rest(frames: 60).Up();
        WaitSeconds(1);
        Assert.Equal(1, Find<Socket>().Count);
    }

    [Fact]
    public void Nothing_is_carried_into_a_room_that_is_not_for_free_play()
    {
        World.Outside.Room.menuPreset = MenuPreset.Disabled;
        CarryThroughDoor(Teddy, World.Outside);
        Assert.False(IsHere("Teddy"));
        GoTo(World.Home);
        Assert.True(IsHere("Teddy"));
    }

    [Fact]
    public void A_toy_that_another_finger_holds_in_its_socket_goes_without_the_socket()
    {
        StartNewWorldWith(home: () => Things.AddSocket(3, 5));
        Drag(TeddyAt, new Vector2(3, 5));
        WaitSeconds(1);
        Assert.Equal(1, Find<Socket>().Count);

        FingerDown(Teddy.Transform.PositionXY);
        Tap(DoorAt);
        AwaitRoom(World.Outside);
        Assert.True(IsHere("Teddy"));
        Assert.Empty(FindAll<Socket>());
        GoTo(World.Home);
        Assert.Equal(0, Find<Socket>().Count);
    }

    [Fact]
    public void Killed_in_any_frame_of_the_way_the_game_has_the_toy_once()
    {
        HashSet<bool> wasAtHome = [];
        for (int frame = 24; frame < 44; frame++) // from before the save to after it
        {
            StartNewWorldWith();
            HoldOnDoor(Teddy).Rest(frame);
            KillAndRestart();
            int atHome = FindAll<Draggable>().Count;
            GoTo(World.Outside);
            Assert.Equal(1, atHome + FindAll<Draggable>().Count);
            wasAtHome.Add(atHome == 1);
        }
        Assert.True(wasAtHome.Count == 2, "These frames no longer span the way through the door.");
    }

    [Fact]
    public void On_a_full_disk_the_toy_stays_and_the_door_works_later()
    {
        Disk.IsFull = true;
        HoldOnDoor(Teddy).Rest(frames: 60).Up();
        WaitSeconds(2);
        ExpectError("full");
        Assert.Empty(FindAll<GoToSpawnPoint>());

        Disk.IsFull = false;
        CarryThroughDoor(Teddy, World.Outside);
        Assert.True(IsHere("Teddy"));
    }

    [Fact]
    public void Refused_for_lack_of_space_the_toy_stays_and_later_saves_don_t_send_it_away()
    {
        Things.AddPopups();
        Device.FreeMegabytes = 50; // too few to save another room
        HoldOnDoor(Teddy).Rest(frames: 60).Up();
        WaitSeconds(1);

        Device.FreeMegabytes = 5000;
        PauseAndResume();
        Assert.True(IsHere("Teddy"));
        GoTo(World.Outside);
        Assert.False(IsHere("Teddy"));
    }

    [Fact]
    public void A_game_closed_just_after_a_touch_leaves_a_door_that_works()
    {
        Tap(DoorAt);
        Restart();
        Tap(DoorAt);
        AwaitRoom(World.Outside);
    }

    [Fact]
    public void A_pause_lets_go_of_the_toy_before_anything_is_saved()
    {
        Draggable teddy = Teddy;
        int heldAtSave = -1;
        Rooms.OnRoomBeforeSave += _ => heldAtSave = Inputs.GetInputs().Length;
        FingerDown(TeddyAt).MoveTo(4, 5, frames: 5);
        PauseAndResume();
        Assert.Equal(0, heldAtSave);
        WaitSeconds(2);
        Assert.Equal("Floor", teddy.Transform.Parent?.Name);
    }

    [Fact]
    public void The_play_button_leads_to_the_last_room_or_the_one_asked_for_and_at_first_to_the_entrance()
    {
        World.Menu.Scenery = () => BuildDoor<MainMenuNavigator>(to: null);
        Play(expected: World.Home);

        Saves.SetGoToRoomInfo("Outside", 0.5f);
        Play(expected: World.Outside);
        Assert.Equal((15, ""), (Camera.Main!.Transform.X, Saves.GoToRoomNameJSON));

        // If the last room can't be opened, the next press leads to the entrance.
        GoTo(World.Home);
        Disk.Forbidden = Path.GetFileName(Saves.GetRoomFilePath(World.Home.Room.RoomIdentifier));
        GoTo(World.Menu);
        Tap(DoorAt);
        WaitUntil(() => Saves.LastLoadedRoom == "");
        ExpectError("No access");
        AwaitRoom(World.Menu);
        Tap(DoorAt);
        AwaitRoom(World.Outside);

        Disk.Forbidden = null;
        GoTo(World.Home);
        Rooms.ResetAllRooms();
        Play(expected: World.Outside);

        void Play(TestWorld.Place expected)
        {
            GoTo(World.Menu);
            Tap(DoorAt);
            AwaitRoom(expected);
        }
    }
}
