using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// The workshop of a garage. Cars wait in a row in the yard, and one of them at a time is seen through a window. The child calls that car
/// in, scans it to see what is wrong, lifts it on a platform, repairs, paints and washes it, and sends it out into the street.
/// </summary>
/// <remarks>
/// <para>
/// What can be wrong with a car is called an issue. Issues are numbered from 0. Each has an object on the car that shows the damage, and a
/// picture for the screen.
/// </para>
/// <para>
/// A car is in one of these places: in the row (<see cref="previewVehicles"/>), on its way out of the row (<see cref="carWasCalled"/>), in
/// the workshop (<see cref="CarInGarage"/>), or out in the street. Only one car at a time is called or in the workshop.
/// </para>
/// <para>
/// This file has the saved fields. The other files of the class are about the beginning and the end of a visit (Visits), the row of cars
/// (Row), what each car looks like (Looks), its way through the workshop (Way), the machines there (Machines), and the parts of a car
/// (Parts).
/// </para>
/// </remarks>
[Saved]
public partial class CarService : Prop
{
    public const int SORTING_ORDER_STREET = 32000; // in front of all cars that wait in the yard or drive in the street
    public const int SORTING_ORDER_IN_GARAGE = 1000; // behind whatever stands in the workshop
    public const float Y_POSITION_ON_STREET = GarageVehicleTask.DEFAULT_Y_POSITION_ON_STREET; // units
    public const float Y_POSITION_IN_GARAGE = 3.56f; // units
    public const float PLATFORM_HEIGHT = 0.9f; // units by which the platform lifts a car

    public Clickable[] maincontrolButtons = []; // of the machines; the name of a button's object says which machine it starts
    public Clickable scanButton = null!; // shows on the screen what is wrong with the car
    public Clickable handScanButton = null!; // calls in the car that is seen through the window; it scans nothing, in spite of its name
    public Clickable leverClickable = null!; // moves the platform
    public CrossSceneReference CarServiceSendToStreetCrossSceneReference = new(); // the gate

    // The tags by which the parts of a car are found.
    public KeyTag wheelKeyTag = null!;
    public KeyTag issueGameObjectKeyTag = null!; // the parent of the objects that show the issues
    public KeyTag paintingCarKeyTag = null!; // parts that take paint
    public KeyTag dirtySpotCarKeyTag = null!; // spots that can be washed off
    public SocketTag pumpSocketTag = null!; // sockets for the plug of a charger or a pump

    public Sprite[] wheelSprites = []; // the wheels from which the child can choose
    public int maxNumberOfIssues; // how many kinds of issues there are; a car has between one and all of them
    public Sprite? doneCarSprite; // what the screen shows when nothing is wrong any more
    public int numberOfCars; // as many as there are slots (carPreviewGameObjects), each with a tag in carsShareableTags
    public ActionSpriteAnimator screenIssuesAnimation = null!; // the screen, which shows one picture after another
    public List<GameObject> carPreviewGameObjects = []; // the spots in the row, which are called slots
    public Scrollable vehiclesScrollable = null!; // moves the row
    public ShareableTag[] carsShareableTags = []; // the name of the car that belongs to each slot
    public Collider2D[] scrollableColliders = []; // of the arrows that move the row
    public Sprite[] spriteIssues = []; // the picture of each issue
    public Animator carAnimator = null!; // of the machines
    public GameObject? carPreviewToLoadGameObject; // the car that was loaded last; saved, but nothing reads this
    public List<GameObject> previewVehicles = []; // the cars that wait in the row
    public ParticleSystemEntity? carWipeShineEntity;
    public ActionGameObjectActivator? chargerSequenceGameObjectActivator;
    public List<Socket> pumpSockets = [];
    [Saved] private List<GameObject> _previewVehiclesIssuesGameObjects = []; // the parents of issues of these cars; nothing reads this
    public List<CarProperties>? previewCarsPropertiesList; // of the car of each slot; null until the first visit
    [Saved] private GameObject? _garageVehicleGameObject; // the car in the workshop
    [Saved] private List<int> _carIssues = []; // what is wrong with the car in the workshop; DropRepairedIssues brings this up to date
    [Saved] private GameObject? _issuesGameObjectOnCar; // the parent of the objects that show the issues on the car in the workshop
    [Saved] private bool _carIsSentOutOfGarage; // whether ResetService has cleared the workshop since the last car was in it
    public GameObject? WheelsPickerGameObject; // not used: kept for the save format
    [Saved] private bool _platformIsUp;
    public bool carWasCalled; // a car drives out of the row, and hasn't come in yet; set by content for the first visit: see BringCars

    private RoomManager? _roomManager;
    private PhoneSystemManager? _phoneSystemManager;
    private CarServiceSendToStreet? _gate;

    /// <summary>The car in the workshop, or null if there is none.</summary>
    public GarageVehicleTask? CarInGarage => _garageVehicleGameObject.OrNone()?.GetComponent<GarageVehicleTask>();

    private float CarHeight => Y_POSITION_IN_GARAGE + (_platformIsUp ? PLATFORM_HEIGHT : 0);

    protected override void WhenCreated()
    {
        _roomManager = ManagerRunner.Find<RoomManager>();
        _phoneSystemManager = ManagerRunner.Find<PhoneSystemManager>();
    }

    protected override void Start()
    {
        _gate = CarServiceSendToStreetCrossSceneReference.GameObject.OrNone()?.GetComponent<CarServiceSendToStreet>();
        _gate?.CarService = this;
        if (CarInGarage is not null) _gate?.ShowGoToStreetButton();
        EnableAllMaincontrolClickables(); // the room may have been left while a machine worked and the buttons were off
        ListenToButtons();
        WatchRow();

        BeforeSave(ComeToRest);
        WhenLoaded(Open);
        AfterPause(ContinueAfterPause);
    }

    /// <summary>Makes the workshop ready for the next car, after one has left.</summary>
    public void ResetService()
    {
        foreach (Socket socket in pumpSockets.Where(IsAlive)) socket.TryToRemoveAll(drop: true, supressWarnings: true);
        _carIsSentOutOfGarage = true;
        ShowOnScreen(spriteIssues);
        chargerSequenceGameObjectActivator.OrNone()?.Execute(); // hides the charger's lights
        leverClickable.IsEnabled = true;
        ForgetCar(); // also forgets the sockets, which have to be empty by now
        _gate?.HideGoToStreetButton();
        SetRowOpen(true);
    }

    private void ForgetCar()
    {
        pumpSockets = [];
        _carIssues = [];
        _issuesGameObjectOnCar = null;
        _garageVehicleGameObject = null;
    }

    private void ListenToButtons()
    {
        foreach (Clickable button in maincontrolButtons) WhenTapped(button, () => CarService_onPointerTap(button));
        WhenTapped(scanButton, ScanCar);
        WhenTapped(leverClickable, LeverClickable_onPointerTap);
        WhenTapped(handScanButton, HandScanButton_onPointerTap);
    }

    /// <summary>The look of the car that belongs to a slot.</summary>
    [Saved]
    public struct CarProperties
    {
        public int carIndex; // the number of the slot
        public int wheelDecorationSpriteIndex; // of the chosen wheels
        public List<int> issuesIndexesToActivate; // what is wrong with the car, in ascending order
        public bool isChosen; // whether the child has called it in or painted it; it then keeps its colour and its wheels
    }
}
