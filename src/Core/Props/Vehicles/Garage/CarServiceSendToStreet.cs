using Framework.Actions;
using State = Framework.Core.ShareableVehicleTaskBase.State;

namespace Framework.Extensions;

/// <summary>
/// The gate of a garage. It lets cars into the <see cref="Extensions.CarService">workshop</see>, and sends them out into the street.
/// </summary>
/// <remarks>
/// As soon as a car sets off for the street, the workshop forgets it and is ready for the next one. The gate keeps the car until it is
/// outside. So the gate's own car only counts while <see cref="_isCarLeaving"/>. Otherwise, the workshop knows which car is there.
/// </remarks>
[Saved]
public class CarServiceSendToStreet : Prop
{
    private const float DEPARTURE_DELAY = 1; // seconds in which the platform comes down with the car

    [Saved] private GarageVehicleTask? _garageVehicleTask; // the car that came in last, also while it drives out
    public ActionBaseAnimator? garageDoorAnimator;
    public ActionTransform? sendToStreetButtonAnimator; // shows the button while a car is in the workshop
    public Clickable? sendVehicleToStreetClickable; // the button that sends the car out
    public CarService? CarService; // the workshop

    private AppManager? _appManager;
    private PhoneSystemManager? _phoneSystemManager;
    private bool _isCarLeaving; // whether _garageVehicleTask drives out of the garage just now
    private Action? _stopWatchingCar;

    /// <summary>Whether the button was pressed, and the car waits for the platform to come down.</summary>
    public bool IsAboutToSend => IsCallPending(nameof(SendVehicleToStreet));

    protected override void WhenCreated()
    {
        ManagerRunner? runner = ManagerRunner.FindManagerRunner();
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

    /// <summary>Calls a car, and lets it drive in.</summary>
    /// <param name="taskId">The name of the car's task.</param>
    /// <returns>The car, or null if another one is still in the workshop or the phone can't call this one.</returns>
    public GameObject? StartPhoneSystemManagerTask(string taskId, CarService garage)
    {
        CarService = garage;
        OpenGarageDoor();
        if (!_isCarLeaving) _garageVehicleTask = garage.CarInGarage; // the car that came in last may be back in the row
        bool isOccupied = _garageVehicleTask != null;
        if (isOccupied || Call(taskId) is not { } car)
        {
            Debug.LogWarning($"Could not start task with id {taskId}", this);
            return null;
        }
        _garageVehicleTask = car;
        car.Transform.SetParent(null);
        car.Transform.Position = new Vector3(car.Transform.X, CarService.Y_POSITION_IN_GARAGE, 0);
        car.LookLeft();
        return car.GameObject;
    }

    /// <summary>Lowers the platform, and then sends the car out.</summary>
    public void SendVehicleToStreet_onPointerTap()
    {
        if (CarService == null)
        {
            HideGoToStreetButton();
            return;
        }
        if (!RoomChange.CheckSpaceToSave()) return; // this room could not be saved, so the child could not follow the car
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
        WatchLeaving(car);
        SendToStreetOfThisGame(car);
        CarService.OrNone()?.ResetService();
        HideGoToStreetButton();
    }

    private void WatchLeaving(GarageVehicleTask car)
    {
        car.OnExecuteEnded += FinishLeaving;
        car.OnTaskEnded += FinishLeaving;
        _stopWatchingCar = WhenGone(() =>
        {
            car.OnExecuteEnded -= FinishLeaving;
            car.OnTaskEnded -= FinishLeaving;
        });
    }

    private void SendToStreetOfThisGame(GarageVehicleTask car)
    {
        const int NO_GAME = 0;
        int thisGame = _appManager?.GetGameIdFromIdentifier(Platform.Current.AppIdentifier) ?? NO_GAME;
        car.GoToEndPosition(thisGame);

        // In the street, a car in this state drives in. That is what the child sees next.
        if (_appManager?.IsActiveGame(thisGame) == true) car.OverrideVehicleState(State.Start);
    }

    /// <summary>Calls a car with the phone. Returns null if the phone is busy, or if the car can't be loaded.</summary>
    private GarageVehicleTask? Call(string taskId)
    {
        bool isPhoneFree = _phoneSystemManager is { CurrentlyStartedTask: null };
        return isPhoneFree ? _phoneSystemManager!.StartTask(taskId, Platform.Current.AppIdentifier) as GarageVehicleTask : null;
    }

    /// <summary>Lets go of the car when it is outside, and puts it at the height of the road.</summary>
    private void FinishLeaving(ShareableVehicleTaskBase car)
    {
        car.Transform.LocalY = CarService.Y_POSITION_ON_STREET;
        _stopWatchingCar?.Invoke();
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
