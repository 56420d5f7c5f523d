namespace Core.Tests;

/// <summary>Tests where toys appear that were used up, carried through a door, or put into a chute to another room.</summary>
public class ArrivalTests : TravelTest
{
    private static readonly Vector2 ChuteAt = new(3, 5);
    private static readonly Vector2 OutletAt = new(9, 4);

    [Fact]
    public void A_toy_that_was_used_up_elsewhere_is_back_in_its_own_place_at_home()
    {
        CarryThroughDoor(Teddy, World.Outside);
        Teddy.DestroyMe();
        GoTo(World.Home);
        WaitSeconds(1);
        Assert.True(Teddy.GameObject.IsActiveInHierarchy);
        AssertNear(TeddyAt, Teddy.Transform.PositionXY, within: 0.05f);

        GoTo(World.Outside);
        Assert.False(IsHere("Teddy"));
    }

    [Fact]
    public void A_toy_that_was_used_up_at_home_after_its_holder_left_outlasts_a_pause()
    {
        Transform holder = Teddy.Transform.Parent!;
        Teddy.SetNullParent();
        Object.DestroyNow(holder);
        Teddy.DestroyMe();

        PauseAndResume();
        LeaveAndComeBack();

        Assert.Single(FindAll<Draggable>("Teddy"));
    }

    [Fact]
    public void A_toy_that_was_waiting_to_come_back_does_so_after_a_load()
    {
        Teddy.respawnInterval = 3;
        Teddy.DestroyMe();
        LeaveAndComeBack();
        Assert.False(Teddy.GameObject.IsActiveSelf);
        WaitSeconds(4);
        Assert.True(Teddy.GameObject.IsActiveSelf);
    }

    [Fact]
    public void Without_a_spawn_point_a_carried_toy_goes_home()
    {
        StartNewWorldWith(outside: () => Object.DestroyNow(Find<RoomSpawnPoint>()));
        CarryThroughDoor(Teddy, World.Outside);
        ExpectError("No spawn point");
        Assert.False(IsHere("Teddy"));

        GoTo(World.Home);
        WaitSeconds(1);
        AssertNear(TeddyAt, Teddy.Transform.PositionXY, within: 0.05f);
    }

    /// <param name="isUsedUp">Whether the toy has to go home because it was used up, or because it finds no spawn point.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_toy_whose_home_cannot_be_told_for_a_while_waits_where_it_is(bool isUsedUp)
    {
        if (!isUsedUp) StartNewWorldWith(outside: () => Object.DestroyNow(Find<RoomSpawnPoint>()));

        // The game reads in this file that the teddy's home is this room.
        string firstThingsFile = Path.GetFileName(Saves.GetInitialIdentifiersFilePath(World.Home.Room.RoomIdentifier));
        Disk.Forbidden = isUsedUp ? null : firstThingsFile;
        CarryThroughDoor(Teddy, World.Outside);
        Disk.Forbidden = firstThingsFile;
        if (isUsedUp) Teddy.DestroyMe();
        GoTo(World.Menu);
        ExpectError("cannot be sent home");
        AllowErrors("");

        Disk.Forbidden = null;
        GoTo(World.Outside);
        Assert.Equal(!isUsedUp, Teddy.GameObject.IsActiveSelf);
        GoTo(World.Home);
        WaitSeconds(1);
        Assert.Equal(isUsedUp, IsHere("Teddy"));
    }

    [Theory]
    [InlineData(RoomItemReceiver.ReceiveBehaviour.SetPosition, "Floor")]
    [InlineData(RoomItemReceiver.ReceiveBehaviour.AddToSocket, "Basket")]
    public void What_goes_into_the_chute_comes_out_in_the_other_room(RoomItemReceiver.ReceiveBehaviour behaviour, string landsIn)
    {
        BuildChute();
        World.Outside.Scenery = () =>
        {
            RoomItemReceiver outlet = new GameObject("Outlet").AddComponent<RoomItemReceiver>();
            outlet.originalRoomName = "Home";
            outlet.receiveBehaviour = behaviour;
            outlet.Transform.PositionXY = OutletAt;
            if (landsIn == "Basket") outlet.socket = Things.AddSocket(OutletAt.X, OutletAt.Y, name: "Basket");
        };
        Drag(TeddyAt, ChuteAt);
        WaitSeconds(1);
        Assert.False(IsHere("Teddy"));

        GoTo(World.Outside);
        WaitSeconds(2);
        Assert.Equal(landsIn, Teddy.Transform.Parent?.Name);
        Assert.Equal(OutletAt.X, Teddy.Transform.X, tolerance: 0.1);
        Assert.Empty(FindAll<RoomItemTransferTagHolder>());
    }

    [Fact]
    public void On_a_full_disk_the_chute_gives_the_toy_back()
    {
        BuildChute();
        Disk.IsFull = true;
        Drag(TeddyAt, ChuteAt);
        WaitSeconds(2);
        ExpectError("full");

        Disk.IsFull = false;
        LeaveAndComeBack();
        Assert.Equal("Floor", Teddy.Transform.Parent?.Name);
    }

    private void BuildChute()
    {
        World.Home.Scenery = () =>
        {
            Socket mouth = Things.AddSocket(ChuteAt.X, ChuteAt.Y, name: "Chute");
            RoomItemSender sender = mouth.GameObject.AddComponent<RoomItemSender>();
            sender.socket = mouth;
            sender.goToRoomName = "Outside";
        };
        LeaveAndComeBack();
    }
}
