using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Core.Tests;

/// <summary>Tests a car that stands in a garage at home. Nora rides in it, and Ida is in the street.</summary>
public class GarageVehicleTests : FrameworkTest
{
    private const string CAR = "car";
    private const string THIS_APP = LocalPlatform.DEFAULT_APP;
    private const int THIS_GAME = 1;
    private const float OUTSIDE_X = -6; // beyond the end of the garage
    private const float GARAGE_X = 15; // where the car stops in the garage

    private static readonly Asset[] _family = AppFamily.CreateAssets((THIS_GAME, THIS_APP));

    private static readonly Asset<ShareableVehicleTaskTag> _tag = new("Tags/Car", () => new ShareableVehicleTaskTag { Name = CAR });

    private static readonly Asset<Sprite> _shut = new("Pictures/Shut", () => MenuScene.CreateSprite("Shut"));
    private static readonly Asset<Sprite> _open = new("Pictures/Open", () => MenuScene.CreateSprite("Open"));

    public GarageVehicleTests()
        : base(() => [new AppManager(), new PhoneSystemManager()], [.. _family, _tag, _shut, _open]) =>
        StartNewWorld(BuildHome, BuildStreet);

    private static GarageVehicleTask Car => Find<GarageVehicleTask>();

    private static CharacterController Passenger => Find<CharacterController>("Nora");

    [Fact]
    public void Sent_out_of_the_garage_it_drives_into_the_street_with_its_passenger_sitting_still()
    {
        Car.Execute(gameId: 0); // drives into the garage
        WaitUntil(() => Car.VehicleState == State.Wait);
        Assert.Equal(GARAGE_X, Car.Transform.X);
        Assert.Equal(-1, Car.Transform.LocalScale.X); // the car is mirrored, and looks to the left

        Assert.True(Car.sockets[0].TryToReceive(Passenger.GetComponent<SocketHandlerBase>()));
        Car.GoToEndPosition(THIS_GAME);
        AwaitRoom(World.Outside);
        WaitUntil(() => Car.VehicleState == State.Wait);
        Assert.Equal(GarageVehicleTask.DEFAULT_Y_POSITION_ON_STREET, Car.Transform.Y);
        Assert.InRange(Car.Transform.X, View.Min.X, View.Max.X);

        Assert.True(Passenger.Transform.IsChildOf(Car.Transform));
        Assert.True(LimbsOf(Passenger).Frozen);

        // Of several copies of one person, only the newest stays. But people without a tag, such as these two, are no copies.
        Assert.Single(FindAll<CharacterController>("Ida"));

        Car.sockets[0].TryToRemoveAll(drop: true);
        Assert.False(LimbsOf(Passenger).Frozen);

        GoTo(World.Home);
        Assert.Empty(FindAll<GarageVehicleTask>()); // the car is in the street
    }

    [Fact]
    public void It_leaves_the_street_the_way_it_looks()
    {
        StartNewWorld(home: null, outside: BuildCar);
        GoTo(World.Outside);
        CallCar();
        Car.Execute(THIS_GAME); // sends it back
        WaitUntil(() => Car.VehicleState == State.Left);
        Assert.True(Car.Transform.X < Rooms.CurrentRoom!.LeftLimit);

        CallCar();
        Car.StartLeaveTheSceneProcess();
        WaitUntil(() => Car.VehicleState == State.Left);
        Assert.True(Car.Transform.X > Rooms.CurrentRoom.RightLimit);

        void CallCar()
        {
            Runner.GetManager<PhoneSystemManager>()!.StartTask(CAR, THIS_APP);
            WaitUntil(() => Car.VehicleState == State.Wait);
        }
    }

    private static Limbs LimbsOf(CharacterController person) => person.GetComponentBelow<Limbs>()!;

    private static void BuildHome()
    {
        PlacementCollider floor = Things.AddFloor();
        BuildCar();
        BuildPerson("Nora", floor);
    }

    private static void BuildStreet() => BuildPerson("Ida", Things.AddFloor());

    private static void BuildPerson(string name, Component on)
    {
        GameObject person = Things.AddToyForSockets(12, 1, SocketTagValues.AREA_CHARACTER_SITTING, on, name: name).GameObject;
        _ = new GameObject("Limbs", person.Transform).AddComponent<Limbs>();
        person.AddComponent<Shareable>().ShareOptions = ShareableFlags.Character;
        person.AddComponent<CharacterController>();
    }

    private static void BuildCar()
    {
        GarageVehicleTask car = PhoneVehicle.Build<GarageVehicleTask>(_tag);
        car.garageXStartPosition = OUTSIDE_X;
        car.garageXGoToPosition = GARAGE_X;
        car.doorAnimators = [PhoneVehicle.AddDoor(on: car, _shut, _open)];
        car.sockets = [PhoneVehicle.AddSeat(on: car, 0)];
    }
}
