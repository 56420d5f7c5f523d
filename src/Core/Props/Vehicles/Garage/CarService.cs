using Framework.Actions;
using State = Framework.Core.ShareableVehicleTaskBase.State;

namespace Framework.Extensions;

/// <summary>
/// A garage: the child picks one of the cars that wait in a row, calls it in, finds out what is wrong with it, mends it, lifts
/// it, and sends it out into the street.
/// </summary>
[Saved]
public partial class CarService : Prop
{
    public const int SORTING_ORDER_STREET = 32000;
    public const int SORTING_ORDER_IN_GARAGE = 1000;
    public const float Y_POSITION_ON_STREET = 1.961f;
    public const float Y_POSITION_IN_GARAGE = 3.56f;
    public const float PLATFORM_HEIGHT = 0.9f; // units

    private const float SORTED_AFTER = 0.1f; // seconds: a car that has just been loaded sorts itself for the street first

    public Clickable[] maincontrolButtons = []; // of the machines; what each does goes by its name
    public Clickable scanButton = null!;
    public Clickable handScanButton = null!;
    public Clickable leverClickable = null!;
    public CrossSceneReference CarServiceSendToStreetCrossSceneReference = new();
    // Mark, in a car, its wheels, the parent of its issues,.
    public KeyTag wheelKeyTag = null!;
    public KeyTag issueGameObjectKeyTag = null!;
    // What can be painted, and what can be washed off.
    public KeyTag paintingCarKeyTag = null!;
    public KeyTag dirtySpotCarKeyTag = null!;
    public SocketTag pumpSocketTag = null!;
    public Sprite[] wheelSprites = [];
    public int maxNumberOfIssues;
    public Sprite? doneCarSprite; // on the screen when all is mended
    public int numberOfCars;
    public ActionSpriteAnimator screenIssuesAnimation = null!;
    public List<GameObject> carPreviewGameObjects = []; // the row's places
    public Scrollable vehiclesScrollable = null!;
    public ShareableTag[] carsShareableTags = []; // of each place's car
    public Collider2D[] scrollableColliders = []; // of what moves the row
    public Sprite[] spriteIssues = [];
    public Animator carAnimator = null!; // of the machines
    public GameObject? carPreviewToLoadGameObject; // the car that was loaded last; only the save format asks for it
    public List<GameObject> previewVehicles = [];
    public ParticleSystemEntity? carWipeShineEntity;
    public ActionGameObjectActivator? chargerSequenceGameObjectActivator;
    public List<Socket> pumpSockets = [];
    [Saved] private List<GameObject> _previewVehiclesIssuesGameObjects = []; // only the save format asks for them
    public List<CarProperties>? previewCarsPropertiesList;
    [Saved] private GameObject? _garageVehicleGameObject;
    [Saved] private List<int> _carIssues = [];
    [Saved] private GameObject? _issuesGameObjectOnCar;
    [Saved] private bool _carIsSentOutOfGarage;
    public GameObject? WheelsPickerGameObject; // only the save format asks for it
    [Saved] private bool _platformIsUp;
    public bool carWasCalled; // and has not come in yet

    private RoomManager? _roomManager;
    private PhoneSystemManager? _phoneSystemManager;
    private CarServiceSendToStreet? carServiceSendToStreet;

    /// <summary>The car that is being served.</summary>
    public GarageVehicleTask? CarInGarage => _garageVehicleGameObject.OrNone()?.GetComponent<GarageVehicleTask>();

    private float CarHeight => Y_POSITION_IN_GARAGE + (_platformIsUp ? PLATFORM_HEIGHT : 0);

    protected override void WhenCreated()
    {
        _roomManager = ManagerRunner.Find<RoomManager>();
        _phoneSystemManager = ManagerRunner.Find<PhoneSystemManager>();
    }

    protected override void Start()
    {
        carServiceSendToStreet =
            CarServiceSendToStreetCrossSceneReference.GameObject.OrNone()?.GetComponent<CarServiceSendToStreet>();
        carServiceSendToStreet?.CarService = this;
        if (CarInGarage is not null) carServiceSendToStreet?.ShowGoToStreetButton();
        EnableAllMaincontrolClickables(); // the room may have been left while they were asleep
        AddButtonsEvents();

        BeforeSave(ComeToRest);
        WhenLoaded(Open);
        AfterPause(RoomManager_OnSimpleUnfocusFocus);
    }

    /// <summary>The car has left: everything is ready for the next.</summary>
    public void ResetService()
    {
        foreach (Socket socket in pumpSockets.Where(IsAlive)) socket.TryToRemoveAll(drop: true, supressErrors: true);
        _carIsSentOutOfGarage = true;
        ShowOnScreen(spriteIssues);
        chargerSequenceGameObjectActivator.OrNone()?.Execute();
        leverClickable.IsEnabled = true;
        pumpSockets = [];
        _carIssues = [];
        _issuesGameObjectOnCar = null;
        _garageVehicleGameObject = null;
        carServiceSendToStreet?.HideGoToStreetButton();
        SetRowOpen(true);
    }

    public void SetCarYPosition()
    {
        if (CarInGarage is not { } car) return;
        _lift?.Kill();
        car.Transform.Y = CarHeight;
        SetSortingOrder();
    }

    public void SetSortingOrder() => Sort(SORTING_ORDER_IN_GARAGE);

    private void AddButtonsEvents()
    {
        foreach (Clickable button in maincontrolButtons) WhenTapped(button, () => CarService_onPointerTap(button));
        WhenTapped(scanButton, ScanCar);
        WhenTapped(leverClickable, LeverClickable_onPointerTap);
        WhenTapped(handScanButton, HandScanButton_onPointerTap);
        _slotBefore = Slot;
        vehiclesScrollable.OnScrolled += VehiclesScrollable_OnScrolled;
        vehiclesScrollable.OnScrolling += VehiclesScrollable_OnScrolling;
        WhenGone(() =>
        {
            vehiclesScrollable.OnScrolled -= VehiclesScrollable_OnScrolled;
            vehiclesScrollable.OnScrolling -= VehiclesScrollable_OnScrolling;
        });
    }

    private void Open()
    {
        if (carWasCalled && previewCarsPropertiesList is null) BeginAtWork();
        else if (carWasCalled) CallIn(); // the room was left while it drove off
        else if (CarInGarage is null && FindCarThatCameBack() is { } returned) Admit(returned);
        else if (CarInGarage is null) LoadPreviewCars();
        foreach (GarageVehicleTask car in Scenes.FindComponents<GarageVehicleTask>(includeInactive: true))
        {
            TakesPaintInYard(car);
            ComesInAtTap(car);
        }
        SetRowOpen(true);
        ShowNext();
        Park();
        carAnimator.Play("stop");
    }

    // The child comes into a garage that is busy: one car is on the lift, and the next one shows in the yard.
    private void BeginAtWork()
    {
        carWasCalled = false;
        LoadPreviewCars();
        int slot = Slot + 1;
        if (FindCarIn(slot)?.GetComponent<GarageVehicleTask>() is not { } car) return;
        SetProperties(PropertiesOf(slot) with { isChosen = true });
        previewVehicles.Remove(car.GameObject);
        car.Transform.SetParent(null);
        Admit(car);
        SetDirtySpritesAnimationDuration(0, car.GameObject); // as at every later visit
        RaisePlatform();
        CallLater(nameof(SetSortingOrder), SORTED_AFTER);
    }

    private void RoomManager_OnSimpleUnfocusFocus()
    {
        if (CarInGarage is null && !carWasCalled && FindCarThatCameBack() is { } returned) Admit(returned);
        Park();
    }

    private void Park()
    {
        SetCarYPosition();
        if (CarInGarage is { IsOnItsWay: false } car) car.Transform.LocalX = car.garageXGoToPosition;
        SetEnableAllActionSpriteTintOnCar(false);
    }

    // Whoever sits in a car that stays here gets out: only those who are on their way are saved in one.
    private void ComeToRest()
    {
        if (CarInGarage is { } car)
        {
            if (car.VehicleState == State.Execute) car.Tweener_ExecuteTaskComplete();
            car.Transform.LocalX = car.garageXGoToPosition;
            car.LetPeopleOut();
            SetCarYPosition();
            Sort(SORTING_ORDER_STREET);
        }
        SetEnableAllActionSpriteTintOnCar(true);
    }

    // Sent off, it stands outside if the street could not be entered, or the game ended on the way there.
    private GarageVehicleTask? FindCarThatCameBack() =>
        Scenes.FindComponents<GarageVehicleTask>().Find(car => car.Transform.Parent == null && !car.IsOnItsWay);

    private void Admit(GarageVehicleTask car)
    {
        _phoneSystemManager?.EndJsonTask(car.TaskName, Platform.Current.AppIdentifier); // or it would leave by itself
        car.OverrideVehicleState(State.Wait);
        Serve(car.GameObject);
        _carIssues = [.. Enumerable.Range(0, maxNumberOfIssues)];
        ActualizeIssuesList();
    }

    private void Serve(GameObject car)
    {
        _garageVehicleGameObject = car;
        _issuesGameObjectOnCar = FindGameObjectsByKeyTag(car, issueGameObjectKeyTag).FirstOrDefault();
        _carIsSentOutOfGarage = false;
        pumpSockets = FindSocketsByTag(car, pumpSocketTag);
        SetActionSpriteTintEnabled(true, car);
        SetVehicleToShowIssues(car);
        carServiceSendToStreet?.ShowGoToStreetButton();
    }

    private void Sort(int order) => CarInGarage?.GetComponent<SortingGroup>()?.SortingOrder = order;

    /// <summary>A place in the row, and what was chosen for the car there.</summary>
    [Saved]
    public struct CarProperties
    {
        public int carIndex;
        public int wheelDecorationSpriteIndex;
        public List<int> issuesIndexesToActivate; // in ascending order
        public bool isChosen; // it was called in once, and keeps its colour and its wheels
    }
}
