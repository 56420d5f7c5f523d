using Framework.Actions;
using State = Framework.Core.ShareableVehicleTaskBase.State;

namespace Framework.Extensions;

/// <summary>Beside a <see cref="Extensions.CarService"/>: lets cars in at its gate, and sends them out into the street.</summary>
[Saved]
public class CarServiceSendToStreet : Prop
{
    private const float LEAVES_AFTER = 1; // seconds, in which the platform comes down

    [Saved] private GarageVehicleTask? _garageVehicleTask; // while it is in the garage or leaves it
    public ActionBaseAnimator? garageDoorAnimator;
    public ActionTransform? sendToStreetButtonAnimator;
    public Clickable? sendVehicleToStreetClickable;
    public CarService? CarService;

    private RoomManager? _roomManager;
    private AppManager? _appManager;
    private PhoneSystemManager? _phoneSystemManager;
    private bool _vehicleIsLeavingGarage;
    private Action? _stopListening;

    public bool IsAboutToSend => IsCallPending(nameof(SendVehicleToStreet));

    protected override void WhenCreated()
    {
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
        runner?.FillManager(ref _roomManager);
        runner?.FillManager(ref _appManager);
        runner?.FillManager(ref _phoneSystemManager);
    }

    protected override void Start()
    {
        BeforeSave(RoomManager_OnRoomBeforeSave);
        WhenTapped(sendVehicleToStreetClickable, SendVehicleToStreet_onPointerTap);
    }

    public void ShowGoToStreetButton() => sendToStreetButtonAnimator.OrNone()?.Execute();

    public void HideGoToStreetButton() => sendToStreetButtonAnimator.OrNone()?.Revert();

    public void OpenGarageDoor() => garageDoorAnimator.OrNone()?.Execute();

    /// <summary>Lets a car drive in. None if another is still there, or it can't be had.</summary>
    public GameObject? StartPhoneSystemManagerTask(string taskId, CarService garage)
    {
        CarService = garage;
        OpenGarageDoor();
        if (!_vehicleIsLeavingGarage) _garageVehicleTask = garage.CarInGarage; // or one that is long gone would keep all others out
        if (_garageVehicleTask == null && _phoneSystemManager is { CurrentlyStartedTask: null } phone
            && phone.StartTask(taskId, Platform.Current.AppIdentifier) is GarageVehicleTask car)
        {
            _garageVehicleTask = car;
            car.Transform.SetParent(null);
            car.Transform.Position = new Vector3(car.Transform.X, CarService.Y_POSITION_IN_GARAGE, 0);
            car.LookLeft();
            return car.GameObject;
        }
        Debug.LogWarning($"Could not start task with id {taskId}", this);
        return null;
    }

    public void SendVehicleToStreet_onPointerTap()
    {
        if (CarService == null)
        {
            HideGoToStreetButton();
            return;
        }
        if (!RoomChange.HasSpaceToSave()) return; // the child could not follow it into the street
        CarService.LowerPlatform();
        CancelCalls(nameof(SendVehicleToStreet));
        CallLater(nameof(SendVehicleToStreet), LEAVES_AFTER);
    }

    /// <summary>The child goes along, and sees it drive into the street.</summary>
    public void SendVehicleToStreet()
    {
        if ((CarService.OrNone()?.CarInGarage ?? _garageVehicleTask.OrNone()) is not { } car) return;
        _garageVehicleTask = car;
        _vehicleIsLeavingGarage = true;
        car.OnExecuteEnded += GarageVehicleTask_OnExecuteEnded;
        car.OnTaskEnded += GarageVehicleTask_OnExecuteEnded;
        _stopListening = WhenGone(() =>
        {
            car.OnExecuteEnded -= GarageVehicleTask_OnExecuteEnded;
            car.OnTaskEnded -= GarageVehicleTask_OnExecuteEnded;
        });

        int game = _appManager?.GetGameIdFromIdentifier(Platform.Current.AppIdentifier) ?? 0;
        car.GoToEndPosition(game);
        if (_appManager?.IsActiveGame(game) == true) car.OverrideVehicleState(State.Start);
        CarService.OrNone()?.ResetService();
        HideGoToStreetButton();
    }

    private void GarageVehicleTask_OnExecuteEnded(ShareableVehicleTaskBase car)
    {
        car.Transform.LocalY = CarService.Y_POSITION_ON_STREET;
        _stopListening?.Invoke();
        _garageVehicleTask = null;
        _vehicleIsLeavingGarage = false;
    }

    // The street calls it in from there.
    private void RoomManager_OnRoomBeforeSave()
    {
        if (_vehicleIsLeavingGarage && _garageVehicleTask.OrNone() is { } car)
        {
            car.Transform.Position = new Vector3(car.garageXStartPosition, CarService.Y_POSITION_IN_GARAGE, 0);
            car.OverrideVehicleState(State.Cancel);
        }
        _vehicleIsLeavingGarage = false;
    }
}
