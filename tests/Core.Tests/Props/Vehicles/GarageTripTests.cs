using Framework.Actions;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Core.Tests;

/// <summary>
/// Tests a car that lives in a garage. Nora and Ida get in, the car is called into the workshop, sent out into the street and
/// sent home again. Even if the trip is interrupted at any moment, the car and both people are found exactly once afterwards.
/// </summary>
public class GarageTripTests()
    : MenuTest(Managers, [.. _family, _carTag, _car, _wheelTag, _issueTag, _paintTag, _dirtTag, _pumpTag, _picture])
{
    private const string CAR = "car";
    private const float OUTSIDE_X = 33; // beyond the end of the garage
    private const float PLATFORM_X = 15; // where the car stops in the workshop
    private const float DOOR_X = 12; // of the garage's door in the street

    private static readonly string[] _passengers = ["Ida", "Nora"];

    private static readonly Asset[] _family = AppFamily.CreateAssets((1, LocalPlatform.DEFAULT_APP));

    private static readonly Asset<ShareableVehicleTaskTag> _carTag = new("Tags/Car", () => new ShareableVehicleTaskTag { Name = CAR });
    private static readonly Asset<SocketTag> _pumpTag = SocketTagValues.DefineTag("PLUG");
    private static readonly Asset<Sprite> _picture = new("Pictures/Part", () => MenuScene.CreateSprite("Part"));
    private static readonly Asset<GameObject> _car = new("Car", BuildCar);

    // What can be wrong with a car.
    private static readonly Asset<KeyTag> _wheelTag = DefineKeyTag("Wheel");
    private static readonly Asset<KeyTag> _issueTag = DefineKeyTag("Issues");
    private static readonly Asset<KeyTag> _paintTag = DefineKeyTag("Paint");
    private static readonly Asset<KeyTag> _dirtTag = DefineKeyTag("Dirt");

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
                const int MOST_FRAMES = 400; // a car that a disk fault has stopped never arrives
                foreach (bool _ in DriveThereAndBack().Take(MOST_FRAMES)) { }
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

    private static Asset<KeyTag> DefineKeyTag(string name) => new($"KeyTags/{name}", () => new KeyTag { Name = name });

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

        // The gate, which the workshop finds by an identifier because it is in another scene in the game.
        var gate = new GameObject("Gate");
        var gateId = CrossSceneIdentifier.IdentityOf("Gate");
        gate.AddComponent<CrossSceneIdentifier>().Guid = gateId;
        gate.AddComponent<CarServiceSendToStreet>().sendVehicleToStreetClickable = Things.AddClickable(20, 6, name: "Send");

        // The row of waiting cars. Its preview and the lever move to the left when they are used.
        var row = new GameObject("Row");
        row.Transform.PositionXY = new Vector2(8, 3);
        var preview = new GameObject("Preview", row.Transform); // of the waiting car
        AddMove(preview);
        Clickable lever = Things.AddClickable(18, 6, name: "Lever");
        AddMove(lever.GameObject);

        // The workshop, with one car and one thing that can be wrong with it.
        CarService workshop = new GameObject("Workshop").AddComponent<CarService>();
        workshop.CarServiceSendToStreetCrossSceneReference = new CrossSceneReference(gateId);
        workshop.scanButton = Things.AddClickable(22, 6);
        workshop.handScanButton = Things.AddClickable(16, 6, name: "Call");
        workshop.leverClickable = lever;
        workshop.wheelKeyTag = _wheelTag!;
        workshop.issueGameObjectKeyTag = _issueTag!;
        workshop.paintingCarKeyTag = _paintTag!;
        workshop.dirtySpotCarKeyTag = _dirtTag!;
        workshop.pumpSocketTag = _pumpTag!;
        workshop.maxNumberOfIssues = 1;
        workshop.numberOfCars = 1;
        workshop.spriteIssues = [_picture];
        workshop.screenIssuesAnimation = AddScreen();
        workshop.carPreviewGameObjects = [preview];
        workshop.vehiclesScrollable = row.AddComponent<Scrollable>();
        workshop.carsShareableTags = [_carTag];
        workshop.carAnimator = workshop.GameObject.AddComponent<Animator>();
        workshop.carAnimator.LogsWarnings = false; // because it has no animations

        static ActionSpriteAnimator AddScreen()
        {
            var screen = new GameObject("Screen");
            screen.AddComponent<SpriteRenderer>().Sprite = _picture;
            return screen.AddComponent<ActionSpriteAnimator>();
        }

        static void AddMove(GameObject part)
        {
            ActionTransform move = part.AddComponent<ActionTransform>();
            move.m_transform.doPosition = true;
            move.m_transform.Position.offset = new Vector2(-3, 0);
            move.property = new ActionBasicProperty { duration = 0.5f };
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
        WaitSeconds(0.6f); // the row of waiting cars comes to rest
    }

    private IEnumerable<bool> StartAnewAndDrive()
    {
        StartAnew();
        return DriveThereAndBack();
    }

    /// <summary>
    /// Puts both people into the car, calls it into the workshop, sends it out into the street and home again.
    /// </summary>
    /// <returns>An item for each frame, which has no meaning. The trip goes on while the items are read.</returns>
    private IEnumerable<bool> DriveThereAndBack()
    {
        foreach ((int i, string name) in _passengers.Index())
            Assert.True(Find<GarageVehicleTask>().sockets[i].TryToReceive(Person(name).GetComponent<SocketHandlerBase>()));

        // The car comes into the workshop.
        Find<Clickable>("Call").SimulateTap();
        while (Workshop.CarInGarage is not { VehicleState: State.Wait })
        {
            yield return true;
            Tick();
        }

        // The car leaves for the street.
        Find<Clickable>("Send").SimulateTap();
        while (WaitingInStreet is null)
        {
            yield return true;
            Tick();
        }

        // A child cancels the trip on the phone, and the car goes home.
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

        // At the first visits, the car and the people may still be on their way from one room to the other.
        Visit(World.Home, when);
        Visit(World.Outside, when);

        List<string> met = Visit(World.Home, when);
        Assert.True(FindAll<GarageVehicleTask>().Count == 1, $"No car waits {when}.");
        met.AddRange(Visit(World.Outside, when));
        Assert.True(met.Order().SequenceEqual(_passengers), $"One meets '{string.Join(", ", met)}' {when}.");
    }

    /// <summary>Goes to a place, and asserts that nothing is there twice.</summary>
    /// <returns>The names of the people whom a child can reach there.</returns>
    private List<string> Visit(TestWorld.Place place, string when)
    {
        const float ROOM_WIDTH = 30;
        if (Rooms.CurrentRoom != place.Room) GoTo(place);
        WaitSeconds(4); // a trip that goes on needs some time to end

        List<CharacterController> people = FindAll<CharacterController>();
        Assert.True(people.CountBy(person => person.Name).All(one => one.Value == 1), $"Somebody is doubled {when}.");
        Assert.True(FindAll<GarageVehicleTask>().Count <= 1, $"There are two cars {when}.");

        return
        [
            .. people.Where(person => person.GameObject.IsActiveInHierarchy && person.Transform.X is >= 0 and <= ROOM_WIDTH)
                .Select(person => person.Name),
        ];
    }
}
