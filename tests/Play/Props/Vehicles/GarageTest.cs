using Content;
using Content.Vehicles;
using Framework.Extensions;
using static Framework.Core.ShareableVehicleTaskBase;

namespace Play.Vehicles;

/// <summary>
/// A test in the garage. Its cars wait in a row in the yard, where one of them is in view at the window. The child calls this one onto the
/// platform in the workshop, mends it there, and sends it out into the street. Each test begins with all cars in the yard.
/// </summary>
public abstract class GarageTest : PlaceTest
{
    protected const string HAND_SCANNER = "Hand scanner/Trigger"; // calls the car in view onto the platform
    protected const string SEND_OUT = "Send into the street";
    protected const string LEVER = "Lever/Stick"; // raises and lowers the platform
    protected const string SCAN = "button-scan"; // shows on the screen what is broken
    protected const string POLISH = "polishButton";
    protected const float ROBOT_SECONDS = 6.5f; // in which the robot polishes or paints a car

    private const int MENDING_FRAMES = 45; // for which a tool is held over a broken part: a little longer than it needs

    protected GarageTest() : base(Garage.Definition)
    {
        // At the first visit, a car is on the platform. After a drive in the street, it returns to the yard.
        SendIntoStreet();
        Enter(Garage.Definition);
    }

    protected static Color Pink => Color.Hex(0xff8ab8).WithoutGloss(); // the paint of the pot "paint-pink"

    protected static CarService Workshop => Part<CarService>("Car service");

    protected static GarageVehicleTask? CarOnPlatform => Workshop.CarInGarage;

    /// <summary>The names of all cars in the garage, in alphabetical order.</summary>
    protected static string[] CarNames =>
        [.. Scenes.FindComponents<GarageVehicleTask>(includeInactive: true).Select(car => car.Name).Order()];

    /// <summary>The name of the car from the yard that is in view at the window.</summary>
    protected static string CarInView => All<GarageVehicleTask>().Single(car => car != CarOnPlatform).Name;

    /// <summary>What the screen of the workshop shows: a picture for each kind of damage, or one that says that all is well.</summary>
    protected static Sprite[] PicturesOnScreen => Workshop.screenIssuesAnimation.sprites;

    /// <summary>The places on the car on the platform at which a tool mends something.</summary>
    protected static Socket[] BrokenParts =>
        [.. CarOnPlatform!.GetComponentsBelow<Socket>().Where(place => place.Name == "Mending")];

    protected static GarageVehicleTask FindCar(string name) => Part<GarageVehicleTask>(name);

    protected static Color PaintOf(GarageVehicleTask car) => CarService.FindGameObjectsByKeyTag(car.GameObject, GarageCars.PaintKind!)[0]
        .GetRequiredComponent<FlatLightReceiver>().GetOriginalColor(0);

    protected static void AssertIsRaised(GarageVehicleTask car) =>
        Assert.Equal(CarService.Y_POSITION_IN_GARAGE + CarService.PLATFORM_HEIGHT, car.Transform.Y, 0.001f);

    protected static void AssertIsLowered(GarageVehicleTask car) =>
        Assert.Equal(CarService.Y_POSITION_IN_GARAGE, car.Transform.Y, 0.001f);

    /// <summary>Begins a new world, and goes to the main menu. At the next visit, the garage is as at the first one.</summary>
    protected void BeginNewWorld()
    {
        Rooms.ResetAllRooms();
        Rooms.SaveUnloadAndGoToMainMenu();
        AwaitRoom(MainMenu.Definition);
    }

    /// <summary>Taps an arrow beside the window until this car is in view.</summary>
    protected void BringIntoView(string car, string arrow = "arrow-left")
    {
        Assert.Contains(car, CarNames);
        while (CarInView != car)
        {
            Tap(arrow);
            WaitSeconds(1);
        }
    }

    /// <summary>Calls the car in view onto the platform, and waits until it stands there.</summary>
    protected void CallOntoPlatform()
    {
        GarageVehicleTask? formerCar = CarOnPlatform;
        Tap(HAND_SCANNER);
        WaitUntil(() => CarOnPlatform is { VehicleState: State.Wait } && CarOnPlatform != formerCar);
    }

    /// <summary>Sends the car on the platform out, follows it into the street, and waits until it stands there.</summary>
    protected void SendIntoStreet()
    {
        Tap(SEND_OUT);
        AwaitRoom(Street.Definition);
        WaitUntil(() => Scenes.FindComponent<GarageVehicleTask>() is { VehicleState: State.Wait });
    }

    /// <summary>Holds the pot of pink paint over a car for a moment.</summary>
    protected void PaintPink(GarageVehicleTask car) =>
        Hold(Toy("paint-pink"), car.Transform.PositionXY - new Vector2(0, 0.4f)).Up(); // a little below the car's pivot

    protected void HoldOver(Socket brokenPart, string tool) =>
        Hold(Toy(tool), brokenPart.Transform.PositionXY).Rest(MENDING_FRAMES).Up();

    /// <summary>Mends the car on the platform in every way that the workshop has: with the robot, both plugs and a wrench.</summary>
    protected void MendCar()
    {
        Tap(POLISH);
        WaitSeconds(ROBOT_SECONDS);

        Carry(Toy("pump-nozzle"), FindSocket("Valve"));
        Carry(Toy("charger-plug"), FindSocket("Socket"));
        Assert.All(["pump-nozzle", "charger-plug"], plug => Assert.NotNull(Reach.FindTouchableSpot(Toy(plug)))); // to be taken out again

        foreach (Socket brokenPart in BrokenParts) HoldOver(brokenPart, "wrench");
        WaitSeconds(1);

        static Socket FindSocket(string name) =>
            CarOnPlatform!.GetComponentsBelow<Socket>().Single(place => place.Name == name);
    }
}
