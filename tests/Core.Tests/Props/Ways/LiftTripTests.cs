using Framework.Custom;
using Framework.Extensions;
using static Core.Tests.TripVehicles;

namespace Core.Tests;

/// <summary>
/// Tests the vehicles that take people from one room to another. Nora rides from home to the outside, with a teddy in her
/// hand. Even if the ride is interrupted at any moment, she is found exactly once afterwards, and still has her teddy.
/// </summary>
public class LiftTripTests() : MenuTest(() => [new AppManager()], [CabinTag, .. _family])
{
    private const float LONGEST_TRIP_SECONDS = 12;
    private const int TOO_FEW_MEGABYTES = 50; // on the disk, to save another room
    private const int PLENTY_OF_MEGABYTES = 5000;

    private const string SKI_RESORT = "talloway.ski";

    private static readonly Asset[] _family = AppFamily.CreateAssets((GondolaLift.SKI_RESORT_GAME_ID, SKI_RESORT));

    private static CharacterController[] Noras => [.. FindAll<CharacterController>("Nora")];

    private static Transform Cabin => Find<IntergameRoomTransferHandler>().Transform;

    // How far the cabin is from where it rests. On its way to or from another floor, a lift's cabin is above or below.
    private static Vector2 CabinOffset => Cabin.Parent!.LocalXY;

    [Theory]
    [InlineData(Vehicle.Lift, DiskFault.Hiccup)]
    [InlineData(Vehicle.Lift, DiskFault.Full)]
    [InlineData(Vehicle.Lift, DiskFault.PowerCut)]
    [InlineData(Vehicle.Gondola, DiskFault.Hiccup)]
    [InlineData(Vehicle.Gondola, DiskFault.PowerCut)]
    [InlineData(Vehicle.Bubble, DiskFault.Hiccup)]
    [InlineData(Vehicle.Bubble, DiskFault.Full)]
    [InlineData(Vehicle.Bubble, DiskFault.PowerCut)]
    [InlineData(Vehicle.Boat, DiskFault.Hiccup)]
    [InlineData(Vehicle.Boat, DiskFault.Full)]
    [InlineData(Vehicle.Boat, DiskFault.PowerCut)]
    public void At_whichever_write_the_disk_fails(Vehicle vehicle, DiskFault fault)
    {
        FailAtEveryStep(fault, Prepare, check: (_, when) => AssertSheIsMet(when));

        Action Prepare()
        {
            GetIn(vehicle);
            return () =>
            {
                SetOff(vehicle);

                // Waits until Nora is outside, or until the vehicle must have stopped for good.
                for (float seconds = 0; seconds < LONGEST_TRIP_SECONDS; seconds += 0.5f)
                {
                    if (Rooms.CurrentRoom == World.Outside.Room) break;
                    WaitSeconds(0.5f);
                }
                WaitSeconds(2);
                Game.Pause();
            };
        }
    }

    [Theory]
    [InlineData(Vehicle.Lift, Disturbance.Close)]
    [InlineData(Vehicle.Lift, Disturbance.Kill)]
    [InlineData(Vehicle.Lift, Disturbance.Pause)]
    [InlineData(Vehicle.Lift, Disturbance.Leave)]
    [InlineData(Vehicle.Gondola, Disturbance.Close)]
    [InlineData(Vehicle.Gondola, Disturbance.Kill)]
    [InlineData(Vehicle.Gondola, Disturbance.Pause)]
    [InlineData(Vehicle.Gondola, Disturbance.Leave)]
    [InlineData(Vehicle.Bubble, Disturbance.Close)]
    [InlineData(Vehicle.Bubble, Disturbance.Kill)]
    [InlineData(Vehicle.Bubble, Disturbance.Pause)]
    [InlineData(Vehicle.Bubble, Disturbance.Leave)]
    [InlineData(Vehicle.Boat, Disturbance.Close)]
    [InlineData(Vehicle.Boat, Disturbance.Kill)]
    [InlineData(Vehicle.Boat, Disturbance.Pause)]
    [InlineData(Vehicle.Boat, Disturbance.Leave)]
    public void In_whichever_moment_they_are_disturbed(Vehicle vehicle, Disturbance disturbance)
    {
        // Each ride is disturbed some frames later than the one before, until the ride is over by then.
        const int FRAMES_BETWEEN = 9;
        const int MOST_FRAMES = 200;
        bool hasArrived = false;
        for (int frames = 1; !hasArrived; frames += FRAMES_BETWEEN)
        {
            GetIn(vehicle);
            SetOff(vehicle);
            Tick(frames);
            bool isOutside = Rooms.CurrentRoom == World.Outside.Room && !Rooms.IsLoadingRoom;
            bool hasCabin = vehicle is Vehicle.Lift or Vehicle.Gondola;
            hasArrived = isOutside && (!hasCabin || CabinOffset.Y == 0);
            Assert.True(frames < MOST_FRAMES, $"The {vehicle} never arrives.");
            Disturb(disturbance);
            AssertSheIsMet($"after {frames} frames");
        }
    }

    [Theory]
    [InlineData(Vehicle.Lift)]
    [InlineData(Vehicle.Gondola)]
    public void She_is_still_in_it_over_there_and_on_the_way_back(Vehicle vehicle)
    {
        GetIn(vehicle);
        foreach (TestWorld.Place place in new TestWorld.Place[] { World.Outside, World.Home })
        {
            SetOff(vehicle);
            AwaitRoom(place);
            Assert.True(Assert.Single(Noras).Transform.IsChildOf(Cabin));
            WaitSeconds(3);
            Assert.Equal(Vector2.Zero, CabinOffset);
        }
    }

    [Theory]
    [InlineData(Vehicle.Lift)]
    [InlineData(Vehicle.Gondola)]
    public void Without_room_on_the_disk_it_stays(Vehicle vehicle)
    {
        GetIn(vehicle);
        Device.FreeMegabytes = TOO_FEW_MEGABYTES;
        Build(Things.AddPopups);
        SetOff(vehicle);
        WaitSeconds(4);
        Assert.Equal(World.Home.Room, Rooms.CurrentRoom);
        Assert.Equal(Vector2.Zero, CabinOffset);

        Device.FreeMegabytes = PLENTY_OF_MEGABYTES;
        SetOff(vehicle);
        AwaitRoom(World.Outside);
    }

    [Fact]
    public void A_bubble_that_cannot_get_there_keeps_its_riders()
    {
        GetIn(Vehicle.Bubble);
        NavigatorWithAnimation bubble = Find<NavigatorWithAnimation>();
        bubble.roomName = "Nowhere";
        AssertStays();

        bubble.roomName = "Outside";
        Device.FreeMegabytes = TOO_FEW_MEGABYTES;
        Build(Things.AddPopups);
        AssertStays();
        Device.FreeMegabytes = PLENTY_OF_MEGABYTES;
        SetOff(Vehicle.Bubble);
        AwaitRoom(World.Outside);

        void AssertStays()
        {
            SetOff(Vehicle.Bubble);
            WaitSeconds(NavigatorWithAnimation.TravelDurationConstant + 1);
            Assert.Equal(World.Home.Room, Rooms.CurrentRoom);
            Assert.True(Assert.Single(Noras).IsInSocket);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void To_a_place_of_another_game_the_gondola_goes_only_if_that_is_installed(bool isInstalled)
    {
        GetIn(Vehicle.Gondola);
        Device.InstalledApps = isInstalled ? [Device.AppIdentifier, SKI_RESORT] : [Device.AppIdentifier];
        Find<GondolaLift>().goToRoomName = "Ski hut";
        SetOff(Vehicle.Gondola);
        WaitSeconds(2);
        Assert.Equal(isInstalled ? [SKI_RESORT] : [], Device.OpenedApps);
        Assert.Equal(isInstalled ? "Ski hut" : "", Saves.GoToRoomNameJSON);
        if (!isInstalled) Assert.Equal(Vector2.Zero, CabinOffset);
        Assert.True(Assert.Single(Noras).Transform.IsChildOf(Cabin));
    }

    [Fact]
    public void The_cabin_comes_from_where_it_was_and_lets_everybody_out_when_the_child_walks_away()
    {
        GetIn(Vehicle.Lift);
        SetOff(Vehicle.Lift);
        AwaitRoom(World.Outside);
        Assert.True(CabinOffset.Y < 0, "The cabin does not come from below.");
        WaitUntil(() => CabinOffset.Y == 0);

        GoTo(World.Home); // without Nora
        Assert.True(CabinOffset.Y > 0, "The cabin does not come from above.");
        Assert.Empty(Noras);

        GoTo(World.Outside);
        Assert.False(Assert.Single(Noras).Transform.IsChildOf(Cabin));
    }

    private static void SetOff(Vehicle vehicle)
    {
        switch (vehicle)
        {
            case Vehicle.Bubble: Find<NavigatorWithAnimation>().Navigate(); break;
            case Vehicle.Boat: Find<CorvelleSecondPirateShipBoat>().boatMovingDown.Execute(); break;
            case Vehicle.Gondola: Find<GondolaLift>().StartMovingFrontCabin(); break;
            case Vehicle.Lift: // of its buttons, only the one for the other floor is shown
                Find<Elevator>().floorButtons.Single(button => button.clickable.GameObject.IsActiveSelf).clickable.SimulateTap();
                break;
        }
    }

    /// <summary>Starts a new world, in which the child has never been outside, and puts Nora into a vehicle at home.</summary>
    private void GetIn(Vehicle vehicle)
    {
        World.Home.Fit = World.Outside.Fit = props => props.ForEach<IntergameRoomTransferHandler>(AddCabinIfMissing);
        StartNewWorld(
            home: () =>
            {
                CharacterController nora = BuildPerson("Nora", 9, Things.AddFloor());
                Things.AddToyForSockets(9, 1, name: "Teddy", on: Things.AddSocket(9, 1, on: nora, name: "Hand"));
                BuildVehicle(vehicle, to: World.Outside.Room);
            },
            outside: () =>
            {
                Things.AddFloor();
                BuildVehicle(vehicle, to: World.Home.Room);
            });
        Assert.True(Find<Socket>("Seat").TryToReceive(Noras[0].GameObject));
        WaitSeconds(0.5f);
    }

    private void AssertSheIsMet(string when)
    {
        WaitUntil(() => !Rooms.IsLoadingRoom);
        WaitSeconds(4); // if the ride goes on, it ends now
        int met = 0;
        foreach (TestWorld.Place place in new TestWorld.Place[] { World.Menu, World.Home, World.Outside })
        {
            GoTo(place);
            WaitSeconds(2);
            foreach (CharacterController nora in Noras)
            {
                met++;
                bool isInReach = nora.Transform.X is > 0 and < 30 && nora.Transform.Y > FLOOR_Y;
                Assert.True(isInReach, $"She is at {nora.Transform.Position} {when}.");
                Assert.True(Find<Draggable>("Teddy").IsChildOf(nora), $"She has lost her teddy {when}.");
            }
        }
        Assert.True(met == 1, $"She is met {met} times {when}.");
    }
}
