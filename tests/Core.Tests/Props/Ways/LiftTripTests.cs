using Framework.Actions;
using Framework.Custom;
using Framework.Extensions;

namespace Core.Tests;

/// <summary>
/// Nora rides from home to the outside, with a teddy in her hand. Whatever comes between, she is met once afterwards, and has it.
/// </summary>
public class LiftTripTests() : MenuTest(() => [new AppManager()], [_cabin, .. _family])
{
    private const float LIFT_X = 5;
    private const float FLOOR_Y = 0.5f;
    private const float PATIENCE = 12;

    private const string SKI_RESORT = "talloway.ski";

    private static readonly Asset[] _family = AppFamily.CreateAssets((GondolaLift.SKI_RESORT_GAME_ID, SKI_RESORT));

    private static readonly Asset<ShareableRoomTag> _cabin = new("Tags/Cabin", () => new ShareableRoomTag { Name = "Cabin" });

    public enum Way { Lift, Gondola, Bubble, Boat }

    private static CharacterController[] Noras => [.. FindAll<CharacterController>("Nora")];

    private static Transform Cabin => Find<IntergameRoomTransferHandler>().Transform;

    [Theory]
    [InlineData(Way.Lift, DiskFault.Hiccup)]
    [InlineData(Way.Lift, DiskFault.Full)]
    [InlineData(Way.Lift, DiskFault.PowerCut)]
    [InlineData(Way.Gondola, DiskFault.Hiccup)]
    [InlineData(Way.Gondola, DiskFault.PowerCut)]
    [InlineData(Way.Bubble, DiskFault.Hiccup)]
    [InlineData(Way.Bubble, DiskFault.Full)]
    [InlineData(Way.Bubble, DiskFault.PowerCut)]
    [InlineData(Way.Boat, DiskFault.Hiccup)]
    [InlineData(Way.Boat, DiskFault.Full)]
    [InlineData(Way.Boat, DiskFault.PowerCut)]
    public void At_whichever_write_the_disk_fails(Way way, DiskFault fault)
    {
        FailAtEveryStep(fault, Prepare, check: (_, when) => AssertSheIsMet(when));

        Action Prepare()
        {
            GetIn(way);
            return () =>
            {
                SetOff(way);
                for (float waited = 0; waited < PATIENCE && Rooms.CurrentRoom != World.Outside.Room; waited += 0.5f) Pass(0.5f);
                Pass(2);
                Game.Pause();
            };
        }
    }

    [Theory]
    [InlineData(Way.Lift, Disturbance.Close)]
    [InlineData(Way.Lift, Disturbance.Kill)]
    [InlineData(Way.Lift, Disturbance.Pause)]
    [InlineData(Way.Lift, Disturbance.Leave)]
    [InlineData(Way.Gondola, Disturbance.Close)]
    [InlineData(Way.Gondola, Disturbance.Kill)]
    [InlineData(Way.Gondola, Disturbance.Pause)]
    [InlineData(Way.Gondola, Disturbance.Leave)]
    [InlineData(Way.Bubble, Disturbance.Close)]
    [InlineData(Way.Bubble, Disturbance.Kill)]
    [InlineData(Way.Bubble, Disturbance.Pause)]
    [InlineData(Way.Bubble, Disturbance.Leave)]
    [InlineData(Way.Boat, Disturbance.Close)]
    [InlineData(Way.Boat, Disturbance.Kill)]
    [InlineData(Way.Boat, Disturbance.Pause)]
    [InlineData(Way.Boat, Disturbance.Leave)]
    public void In_whichever_moment_they_are_disturbed(Way way, Disturbance disturbance)
    {
        const int FRAMES_BETWEEN = 9;
        const int MOST_FRAMES = 200;
        bool hasArrived = false;
        for (int frames = 1; !hasArrived; frames += FRAMES_BETWEEN)
        {
            GetIn(way);
            SetOff(way);
            Tick(frames);
            hasArrived = Rooms.CurrentRoom == World.Outside.Room && !Rooms.IsLoadingRoom &&
                (way is Way.Bubble or Way.Boat || Cabin.Parent!.LocalY == 0);
            Assert.True(frames < MOST_FRAMES, "It never gets there.");
            Disturb(disturbance);
            AssertSheIsMet($"after {frames} frames");
        }
    }

    [Theory]
    [InlineData(Way.Lift)]
    [InlineData(Way.Gondola)]
    public void She_is_still_in_it_over_there_and_on_the_way_back(Way way)
    {
        GetIn(way);
        foreach (TestWorld.Place place in new TestWorld.Place[] { World.Outside, World.Home })
        {
            SetOff(way);
            AwaitRoom(place);
            Assert.True(Assert.Single(Noras).Transform.IsChildOf(Cabin));
            Pass(3);
            Assert.Equal(Vector2.Zero, Cabin.Parent!.LocalXY);
        }
    }

    [Theory]
    [InlineData(Way.Lift)]
    [InlineData(Way.Gondola)]
    public void Without_room_on_the_disk_it_stays(Way way)
    {
        GetIn(way);
        Device.FreeMegabytes = 50;
        Build(Things.AddPopups);
        SetOff(way);
        Pass(4);
        Assert.Equal((World.Home.Room, Vector2.Zero), (Rooms.CurrentRoom, Cabin.Parent!.LocalXY));
        Device.FreeMegabytes = 5000;
        SetOff(way);
        AwaitRoom(World.Outside);
    }

    [Fact]
    public void A_bubble_that_cannot_get_there_keeps_its_riders()
    {
        GetIn(Way.Bubble);
        NavigatorWithAnimation bubble = Find<NavigatorWithAnimation>();
        bubble.roomName = "Nowhere";
        AssertStays();

        bubble.roomName = "Outside";
        Device.FreeMegabytes = 50;
        Build(Things.AddPopups);
        AssertStays();
        Device.FreeMegabytes = 5000;
        SetOff(Way.Bubble);
        AwaitRoom(World.Outside);

        void AssertStays()
        {
            SetOff(Way.Bubble);
            Pass(NavigatorWithAnimation.TravelDurationConstant + 1);
            Assert.Equal((World.Home.Room, true), (Rooms.CurrentRoom, Assert.Single(Noras).IsInSocket));
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void To_a_place_of_another_game_the_gondola_goes_only_if_that_is_installed(bool isInstalled)
    {
        GetIn(Way.Gondola);
        Device.InstalledApps = isInstalled ? [Device.AppIdentifier, SKI_RESORT] : [Device.AppIdentifier];
        Find<GondolaLift>().goToRoomName = "Ski hut";
        SetOff(Way.Gondola);
        Pass(2);
        Assert.Equal(isInstalled ? [SKI_RESORT] : [], Device.OpenedApps);
        Assert.Equal(isInstalled ? "Ski hut" : "", Saves.GoToRoomNameJSON);
        if (!isInstalled) Assert.Equal(Vector2.Zero, Cabin.Parent!.LocalXY);
        Assert.True(Assert.Single(Noras).Transform.IsChildOf(Cabin));
    }

    [Fact]
    public void The_cabin_comes_from_where_it_was_and_lets_everybody_out_when_the_child_walks_away()
    {
        GetIn(Way.Lift);
        SetOff(Way.Lift);
        AwaitRoom(World.Outside);
        Assert.True(Cabin.Parent!.LocalY < 0, "It does not come from below.");
        PassUntil(() => Cabin.Parent!.LocalY == 0);
        GoTo(World.Home);
        Assert.True(Cabin.Parent!.LocalY > 0, "It does not come from above.");
        Assert.Empty(Noras);
        GoTo(World.Outside);
        Assert.False(Assert.Single(Noras).Transform.IsChildOf(Cabin));
    }

    private static void SetOff(Way way)
    {
        if (way == Way.Bubble) Find<NavigatorWithAnimation>().Navigate();
        else if (way == Way.Boat) Find<CorvelleSecondPirateShipBoat>().boatMovingDown.Execute();
        else if (way == Way.Gondola) Find<GondolaLift>().StartMovingFrontCabin();
        else Find<Elevator>().floorButtons.Single(button => button.clickable.GameObject.IsActiveSelf).clickable.SimulateTap();
    }

    private static void BuildLift()
    {
        var lift = new GameObject("Lift");
        lift.Transform.PositionXY = new Vector2(LIFT_X, FLOOR_Y);
        Elevator elevator = lift.AddComponent<Elevator>();
        elevator.cabinTransform = Part("Cabin");
        elevator.leftDoorTransform = Part("Left door");
        elevator.rightDoorTransform = Part("Right door");
        elevator.cabinMovingSpeed = 8;
        elevator.doorsMovingSpeed = 4;
        elevator.intergameRoomTransferHandler = AddPassengers(elevator.cabinTransform);
        elevator.floorButtons = [.. (new string[] { "Home", "Outside" }).Select(to =>
            new Elevator.FloorButton { roomName = to, clickable = Things.AddClickable(LIFT_X, 6, name: to) })];
        elevator.SetDoorsToOpenedState();

        Transform Part(string name) => new GameObject(name, lift.Transform).Transform;
    }

    private static void BuildGondola(string to)
    {
        var station = new GameObject("Station");
        station.Transform.PositionXY = new Vector2(LIFT_X, FLOOR_Y);
        GondolaLift gondola = new GameObject("Gondola", station.Transform).AddComponent<GondolaLift>();
        gondola.goToRoomName = to;
        gondola.animationDuration = 1;
        gondola.frontCabineEndLocalPosition = new Vector2(3, 1);
        AddPassengers(gondola.Transform);
    }

    private void BuildBubble(string to)
    {
        var bubble = new GameObject("Bubble");
        bubble.Transform.PositionXY = new Vector2(LIFT_X, FLOOR_Y);
        NavigatorWithAnimation way = bubble.AddComponent<NavigatorWithAnimation>();
        way.roomName = to;
        way.transferingSockets = [Things.AddSocket(LIFT_X, 1, SocketTagValues.AREA_CHARACTER_SITTING, on: bubble.Transform, name: "Place")];
        AddArrivalFrom(to);
    }

    private void BuildBoat(string to)
    {
        var boat = new GameObject("Boat") { Transform = { PositionXY = new Vector2(LIFT_X, 1.5f) } };
        Socket place = Things.AddSocket(LIFT_X, 2, SocketTagValues.AREA_CHARACTER_SITTING, on: boat.Transform, name: "Place");
        ActionTransform down = boat.AddComponent<ActionTransform>();
        down.target = boat.Transform;
        down.property = new ActionBasicProperty { duration = 1 };
        down.m_transform.doPosition = true;
        down.m_transform.Position.origin = boat.Transform.LocalXY;
        down.m_transform.Position.offset = boat.Transform.LocalXY - Vector2.UnitY;
        place.GameObject.AddComponent<CorvelleSecondPirateShipBoat>().boatMovingDown = down;
        new GameObject("BoatNavigator_FindThis").AddComponent<RoomNavigator>().goToRoom = RoomOf(to);
        AddArrivalFrom(to);
    }

    private Room RoomOf(string place) => (place == "Home" ? World.Home : World.Outside).Room;

    private void AddArrivalFrom(string from)
    {
        RoomSpawnPoint arrival = new GameObject("Arrival") { Transform = { PositionXY = new Vector2(LIFT_X + 3, 2) } }
            .AddComponent<RoomSpawnPoint>();
        arrival.originalRoom = RoomOf(from);
    }

    private static IntergameRoomTransferHandler AddPassengers(Transform cabin)
    {
        IntergameRoomTransferHandler passengers = new GameObject("Passengers", cabin).AddComponent<IntergameRoomTransferHandler>();
        passengers.shareable = _cabin;
        AddPlaces(passengers);
        return passengers;
    }

    private static void AddPlaces(IntergameRoomTransferHandler passengers)
    {
        if (passengers.Transform.ChildCount > 0) return;
        var places = new GameObject("Places", passengers.Transform);
        ElevatorShareable shared = places.AddComponent<ElevatorShareable>();
        shared.ShareOptions = ShareableFlags.WriteToSharedFolder;
        shared.shareableTag = _cabin;
        Socket place = Things.AddSocket(LIFT_X, 1, SocketTagValues.AREA_CHARACTER_SITTING, on: places.Transform, name: "Place");
        if (passengers.GetComponentAbove<Elevator>() is not null) places.AddComponent<SocketAutoDiscarder>().sockets = [place];
    }

    // In a new world, in which the outside has never been seen.
    private void GetIn(Way way)
    {
        World.Home.Fit = World.Outside.Fit = props => props.ForEach<IntergameRoomTransferHandler>(AddPlaces);
        StartNewWorld(
            home: () =>
            {
                CharacterController nora = MakePerson("Nora", 9, Things.AddFloor());
                Things.AddToyForSockets(9, 1, name: "Teddy", on: Things.AddSocket(9, 1, on: nora, name: "Hand"));
                Build(to: "Outside");
            },
            outside: () =>
            {
                Things.AddFloor();
                Build(to: "Home");
            });
        Assert.True(Find<Socket>("Place").TryToReceive(Noras[0].GameObject));
        Pass(0.5f);

        void Build(string to)
        {
            if (way == Way.Lift) BuildLift();
            else if (way == Way.Gondola) BuildGondola(to);
            else if (way == Way.Boat) BuildBoat(to);
            else BuildBubble(to);
        }
    }

    private void AssertSheIsMet(string when)
    {
        PassUntil(() => !Rooms.IsLoadingRoom);
        Pass(4); // a ride that goes on arrives
        int met = 0;
        foreach (TestWorld.Place place in new TestWorld.Place[] { World.Menu, World.Home, World.Outside })
        {
            GoTo(place);
            Pass(2);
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
