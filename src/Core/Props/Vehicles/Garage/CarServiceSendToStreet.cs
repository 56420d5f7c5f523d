using Framework.Actions;
using State = Framework.Core.ShareableVehicleTaskBase.State;

namespace Framework.Extensions;

/// <summary>
/// The gate of a garage. It lets cars into the <see cref="Extensions.CarService">workshop</see>, and sends them out into the street.
/// </summary>
[Saved]
public class CarServiceSendToStreet : Prop
{
    private const float DEPARTURE_DELAY = 1; // seconds in which the platform comes down with the car

    [Saved] private GarageVehicleTask? _garageVehicleTask; // the car in the workshop, or the one that drives out
    public ActionBaseAnimator? garageDoorAnimator;
    public ActionTransform? sendToStreetButtonAnimator; // shows the button while a car is in the workshop
    public Clickable? sendVehicleToStreetClickable; // the button that sends the car out
    public CarService? CarService; // the workshop

    private RoomManager? _roomManager;
    private AppManager? _appManager;
    private PhoneSystemManager? _phoneSystemManager;
    private bool _isCarLeaving;
    private Action? _leaveCar;

    /// <summary>Whether the button was pressed, and the car waits for the platform to come down.</summary>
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
        BeforeSave(PutLeavingCarOutside);
        WhenTapped(sendVehicleToStreetClickable, SendVehicleToStreet_onPointerTap);
    }

    public void ShowGoToStreetButton() => sendToStreetButtonAnimator.OrNone()?.Execute();

    public void HideGoToStreetButton() => sendToStreetButtonAnimator.OrNone()?.Revert();

    public void OpenGarageDoor() => garageDoorAnimator.OrNone()?.Execute();

    /// <summary>Lets a car drive in.</summary>
    /// <param name="taskId">The name of the car.</param>
    /// <returns>The car, or null if another one is still in the workshop or the phone can't call this one.</returns>
    public GameObject? StartPhoneSystemManagerTask(string taskId, CarService garage)
    {
        CarService = garage;
        OpenGarageDoor();
        if (!_isCarLeaving) _garageVehicleTask = garage.CarInGarage; // the last car may have left the workshop in another way
        bool isFree = _garageVehicleTask == null;
        if (isFree && _phoneSystemManager is { CurrentlyStartedTask: null } phone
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

    /// <summary>Lowers the platform, and then sends the car out.</summary>
    public void SendVehicleToStreet_onPointerTap()
    {
        if (CarService == null)
        {
            HideGoToStreetButton();
            return;
        }
        if (!RoomChange.HasSpaceToSave()) return; // this room could not be saved, so the child could not follow the car
        CarService.LowerPlatform();
        CancelCalls(nameof(SendVehicleToStreet));
        CallLater(nameof(SendVehicleToStreet), DEPARTURE_DELAY);
    }

    /// <summary>Sends the car into the street. The child goes along, and sees it arrive there.</summary>
    public void SendVehicleToStreet()
    {
        if ((CarService.OrNone()?.CarInGarage ?? _garageVehicleTask.OrNone()) is not { } car) return;
        _garageVehicleTask = car;
        _isCarLeaving = true;
        car.OnExecuteEnded += ForgetCar;
        car.OnTaskEnded += ForgetCar;
        _leaveCar = WhenGone(() =>
        {
            car.OnExecuteEnded -= ForgetCar;
            car.OnTaskEnded -= ForgetCar;
        });

        int game = _appManager?.GetGameIdFromIdentifier(Platform.Current.AppIdentifier) ?? 0;
        car.GoToEndPosition(game);
        if (_appManager?.IsActiveGame(game) == true) car.OverrideVehicleState(State.Start);
        CarService.OrNone()?.ResetService();
        HideGoToStreetButton();
    }

    /// <summary>The car has left the garage.</summary>
    private void ForgetCar(ShareableVehicleTaskBase car)
    {
        car.Transform.LocalY = CarService.Y_POSITION_ON_STREET;
        _leaveCar?.Invoke();
        _garageVehicleTask = null;
        _isCarLeaving = false;
    }

    /// <summary>Puts a car that is driving out beyond the gate, as if it had left already.</summary>
    private void PutLeavingCarOutside()
    {
        if (_isCarLeaving && _garageVehicleTask.OrNone() is { } car)
        {
            car.Transform.Position = new Vector3(car.garageXStartPosition, CarService.Y_POSITION_IN_GARAGE, 0);
            car.OverrideVehicleState(State.Cancel);
        }
        _isCarLeaving = false;
    }
}
