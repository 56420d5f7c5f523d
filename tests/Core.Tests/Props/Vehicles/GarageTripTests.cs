using Framework.Actions;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Core.Tests;

/// <summary>
/// Nora and Ida get into a car that waits at a garage, are called in, sent out into the street and sent home again. Whatever
/// comes between, each of them is met once, and so is the car.
/// </summary>
public class GarageTripTests() : MenuTest(Managers, [.. _family, _carTag, _car, .. _kinds, _pumpTag, _picture])
{
    private const string CAR = "car";
    private const float OUTSIDE_X = 33;
    private const float PLATFORM_X = 15;
    private const float DOOR_X = 12;

    private static readonly string[] _passengers = ["Ida", "Nora"];

    private static readonly Asset[] _family = AppFamily.CreateAssets((1, LocalPlatform.DEFAULT_APP));

    private static readonly Asset<ShareableVehicleTaskTag> _carTag = new("Tags/Car", () => new ShareableVehicleTaskTag { Name = CAR });
    private static readonly Asset<SocketTag> _pumpTag = SocketTagValues.DefineTag("PLUG");
    private static readonly Asset<Sprite> _picture = new("Pictures/Part", () => MenuScene.CreateSprite("Part"));
    private static readonly Asset<GameObject> _car = new("Car", BuildCar);

    private static readonly Asset<KeyTag>[] _kinds =
        [.. (new string[] { "Wheel", "Issues", "Paint", "Dirt" }).Select(kind =>
            new Asset<KeyTag>($"KeyTags/{kind}", () => new KeyTag { Name = kind }))];

    private static CarService Workshop => Find<CarService>();

    private static GarageVehicleTask? WaitingInStreet => Rooms.CurrentRoom is { RoomType: Room.RoomTypes.Entrance }
        ? FindAll<GarageVehicleTask>().Find(car => car.VehicleState == State.Wait) : null;

    [Theory]
    [InlineData(DiskFault.Hiccup)]
    [InlineData(DiskFault.Full)]
    [InlineData(DiskFault.PowerCut)]
    public void At_whichever_write_the_disk_fails(DiskFault fault) => FailAtEveryStep(
        fault,
        prepare: () =>
        {
            StartAnew();
            return () =>
            {
                const int PATIENCE = 400; // a car that the disk has stopped never gets there
                foreach (bool _ in DriveThereAndBack().Take(PATIENCE)) { }
                Game.Pause();
            };
        },
        check: (_, when) => AssertAllAreMetOnce(when));

    [Theory]
    [InlineData(Disturbance.Close)]
    [InlineData(Disturbance.Kill)]
    [InlineData(Disturbance.Pause)]
    [InlineData(Disturbance.Leave)]
    public void In_whichever_moment_they_are_disturbed(Disturbance disturbance) =>
        DisturbAtEveryMoment(StartAnewAndDrive, () => Disturb(disturbance), AssertAllAreMetOnce);

    private static ManagerBase[] Managers() => [new AppManager(), PhoneVehicle.CreatePhone(CAR, _car)];

    private static GameObject BuildCar()
    {
        GarageVehicleTask car = PhoneVehicle.Build<GarageVehicleTask>(_carTag);
        car.garageXStartPosition = OUTSIDE_X;
        car.garageXGoToPosition = PLATFORM_X;
        car.garageXPositionOnStreet = DOOR_X;
        car.sockets = [PhoneVehicle.AddSeat(on: car, -1), PhoneVehicle.AddSeat(on: car, 1)];
        return car.GameObject;
    }

    private static void BuildGarage()
    {
        PlacementCollider floor = Things.AddFloor();
        foreach (string name in _passengers) BuildPerson(name, 12, floor);

        var gate = new GameObject("Gate");
        var way = CrossSceneIdentifier.IdentityOf("Gate");
        gate.AddComponent<CrossSceneIdentifier>().Guid = way;
        gate.AddComponent<CarServiceSendToStreet>().sendVehicleToStreetClickable = Things.AddClickable(20, 6, name: "Send");

        var row = new GameObject("Row");
        row.Transform.PositionXY = new Vector2(8, 3);
        var place = new GameObject("Place", row.Transform);
        ActionTransform driveOff = AddMove(place);
        Clickable lever = Things.AddClickable(18, 6, name: "Lever");
        AddMove(lever.GameObject);
        var screen = new GameObject("Screen");
        screen.AddComponent<SpriteRenderer>().Sprite = _picture;

        CarService works = new GameObject("Works").AddComponent<CarService>();
        works.CarServiceSendToStreetCrossSceneReference = new CrossSceneReference(way);
        works.scanButton = Things.AddClickable(22, 6);
        works.handScanButton = Things.AddClickable(16, 6, name: "Call");
        works.leverClickable = lever;
        works.wheelKeyTag = _kinds[0]!;
        works.issueGameObjectKeyTag = _kinds[1]!;
        works.paintingCarKeyTag = _kinds[2]!;
        works.dirtySpotCarKeyTag = _kinds[3]!;
        works.pumpSocketTag = _pumpTag!;
        works.maxNumberOfIssues = 1;
        works.numberOfCars = 1;
        works.spriteIssues = [_picture];
        works.screenIssuesAnimation = screen.AddComponent<ActionSpriteAnimator>();
        works.carPreviewGameObjects = [place];
        works.vehiclesScrollable = row.AddComponent<Scrollable>();
        works.carsShareableTags = [_carTag];
        works.carAnimator = works.GameObject.AddComponent<Animator>();
        works.carAnimator.LogsWarnings = false; // its machines stand still

        static ActionTransform AddMove(GameObject part)
        {
            ActionTransform move = part.AddComponent<ActionTransform>();
            move.m_transform.doPosition = true;
            move.m_transform.Position.offset = new Vector2(-3, 0);
            move.property = new ActionBasicProperty { duration = 0.5f };
            return move;
        }
    }

    private void StartAnew()
    {
        World.Outside.Scenery = () =>
        {
            RoomNavigator door = new GameObject("Door").AddComponent<RoomNavigator>();
            door.goToRoom = World.Home.Room;
            door.Transform.X = DOOR_X;
        };
        StartNewWorld(home: BuildGarage);
        GoTo(World.Menu); // puts the car on the phone
        GoTo(World.Home);
        WaitUntil(() => FindAll<GarageVehicleTask>().Count == 1);
        WaitSeconds(0.6f); // the row comes to rest
    }

    private IEnumerable<bool> StartAnewAndDrive()
    {
        StartAnew();
        return DriveThereAndBack();
    }

    // Each step is a frame.
    private IEnumerable<bool> DriveThereAndBack()
    {
        foreach ((int i, string name) in _passengers.Index())
            Assert.True(Find<GarageVehicleTask>().sockets[i].TryToReceive(Person(name).GetComponent<SocketHandlerBase>()));
        Find<Clickable>("Call").SimulateTap();
        while (Workshop.CarInGarage is not { VehicleState: State.Wait })
        {
            yield return true;
            Tick();
        }
        Find<Clickable>("Send").SimulateTap();
        while (WaitingInStreet is null)
        {
            yield return true;
            Tick();
        }
        GarageVehicleTask car = WaitingInStreet;
        car.Cancel();
        car.StartLeaveTheSceneProcess();
        while (FindAll<CarService>() is not [{ CarInGarage.VehicleState: State.Wait }])
        {
            yield return true;
            Tick();
        }
        Assert.All(_passengers, name => Assert.True(Person(name).Transform.IsChildOf(Workshop.CarInGarage!.Transform)));
    }

    private void AssertAllAreMetOnce(string when)
    {
        WaitUntil(() => !Rooms.IsLoadingRoom);
        var met = new List<string>();
        foreach ((int visit, TestWorld.Place place) in (new TestWorld.Place[] { World.Home, World.Outside, World.Home, World.Outside }).Index())
        {
            if (Rooms.CurrentRoom != place.Room) GoTo(place);
            WaitSeconds(4);
            Assert.True(
                FindAll<CharacterController>().CountBy(person => person.Name).All(one => one.Value == 1),
                $"Somebody is doubled {when}.");
            Assert.True(FindAll<GarageVehicleTask>().Count <= 1, $"There are two cars {when}.");
            if (visit < 2) continue; // they may be on their way
            met.AddRange(FindAll<CharacterController>()
                .Where(person => person.GameObject.IsActiveInHierarchy && person.Transform.X is >= 0 and <= 30)
                .Select(person => person.Name));
            if (place == World.Home) Assert.True(FindAll<GarageVehicleTask>().Count == 1, $"No car waits {when}.");
        }
        Assert.True(met.Order().SequenceEqual(_passengers), $"One meets '{string.Join(", ", met)}' {when}.");
    }
}
