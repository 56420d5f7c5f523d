using Framework.Actions;

namespace Framework.Extensions;

// The way of a car through the workshop. It comes in and leaves by a gate (CarServiceSendToStreet), which treats each car as a task of the
// toy phone:
// 1. The child calls the car that is seen in the row (HandScanButton_onPointerTap). It drives out of the row.
// 2. Once it is out of sight, it is called in (CallIn), and drives in at the gate (LetIn).
// 3. It is served until the child sends it into the street (CarServiceSendToStreet), or calls another car (TryToClearWorkshop).
public partial class CarService
{
    private const float CAMERA_SECONDS = 1.2f; // for the way to a car that comes home

    /// <summary>The movement by which the car that is seen drives out of the row.</summary>
    private ActionTransform DriveOff => carPreviewGameObjects[Slot].GetRequiredComponent<ActionTransform>();

    /// <summary>Calls the car that is seen into the workshop. If another car is still there, it goes back into the row.</summary>
    public void HandScanButton_onPointerTap()
    {
        _isCarCalledWhenRowStops = _isRowMoving;
        if (_isRowMoving) return; // EndRowMove calls this method again
        if (carWasCalled) return;
        if (FindCarIn(Slot) is not { } car || !TryToClearWorkshop()) return;

        carWasCalled = true;
        SetRowOpen(false);
        SetProperties(PropertiesOf(Slot) with { isChosen = true });
        LowerPlatform();

        GarageVehicleTask task = car.GetRequiredComponent<GarageVehicleTask>();
        task.CloseDoors();
        task.LookLeft(); // the way to the gate
        task.StartMovingAnimation();
        ActionTransform driveOff = DriveOff;
        driveOff.SetTarget(car.Transform);
        driveOff.m_transform.OnExecuteEnd += CallInAfterDriveOff;
        driveOff.Execute();
    }

    /// <summary>
    /// Lets a tap on a car that is seen in the row call it in. Many children tap the car instead of the scanner beside it.
    /// </summary>
    private void LetTapsCallIn(GarageVehicleTask car)
    {
        foreach (Clickable part in WholeFurniture.FindPartsOf<Clickable>(car, includeInactive: true))
        {
            WhenTapped(part, () =>
            {
                if (FindCarIn(Slot) == car.GameObject) HandScanButton_onPointerTap();
            });
        }
    }

    /// <summary>Puts the car in the workshop back into the row.</summary>
    /// <returns>False if that car is driving just now, and so can't be put back. True if there is none.</returns>
    private bool TryToClearWorkshop()
    {
        if (CarInGarage is not { } served) return true;
        if (served.IsOnItsWay || _gate is { IsAboutToSend: true }) return false;
        served.LetPeopleOut();
        _lift?.Kill();
        ResetService(); // forgets the car, which is in no slot until the next line
        PutInRow(served.GameObject, SlotOf(served));
        previewVehicles.Add(served.GameObject);
        SetEnableAllActionSpriteTintOnCar(false);
        return true;
    }

    private void CallInAfterDriveOff()
    {
        _phoneSystemManager?.EndActiveTask(); // otherwise, the phone couldn't start the task of this car
        CallIn();
    }

    /// <summary>
    /// Lets the car that has driven out of the row come into the workshop. People in all other cars get out. If the room was left while the
    /// car drove out, this is called at the next visit.
    /// </summary>
    private void CallIn()
    {
        carWasCalled = false;
        DriveOff.m_transform.OnExecuteEnd -= CallInAfterDriveOff;
        DriveOff.Halt(finish: false); // otherwise, the movement would go on after a load
        if (_gate is null || CarInGarage is not null) return;

        GameObject? called = FindCarIn(Slot);
        foreach (GameObject other in previewVehicles)
        {
            if (other != null && other != called) EmptyOntoFloor(other);
        }
        LetIn(Slot);
    }

    /// <summary>Lets a car drive in that has brought people home from the street, and turns the camera to it.</summary>
    private void WelcomeHome(int slot)
    {
        LowerPlatform();
        LetIn(slot);
        if (CarInGarage is { } car) // it has come in
            _roomManager!.GameCameraController.TweenCamera(car.garageXGoToPosition, sendEvents: true, CAMERA_SECONDS);
        else if (FindCarIn(slot) is { } refused)
            EmptyOntoFloor(refused);
    }

    /// <summary>
    /// Lets a car from the row drive in at the gate, with everybody who sits in it. If that fails, the car stays in the row.
    /// </summary>
    private void LetIn(int slot)
    {
        GameObject? called = FindCarIn(slot);
        called?.Transform.SetParent(null); // the gate calls the car by its name, and doesn't find it in a slot that is switched off
        if (_gate?.StartPhoneSystemManagerTask(carsShareableTags[slot].Name, this) is { } car)
        {
            previewVehicles.Remove(car);
            ServeFromRow(car, slot);
            CallLater(nameof(SetSortingOrder), SORTING_DELAY); // once more, because the car sorts itself for the street as it sets off
            _phoneSystemManager?.FreePhone();
            ShowNext();
        }
        else
        {
            if (called is not null) PutInRow(called, slot);
            ResetService();
        }
    }

    /// <summary>Makes a car that drives in at the gate the one in the workshop.</summary>
    private void ServeFromRow(GameObject car, int slot)
    {
        CarProperties properties = PropertiesOf(slot);
        Show(properties, car);
        Serve(car);
        SetRowOpen(true);
        _carIssues = [.. properties.issuesIndexesToActivate];
        car.Transform.LocalY = Y_POSITION_IN_GARAGE;
        SetSortingOrder();
    }

    /// <summary>Makes a car the one in the workshop.</summary>
    private void Serve(GameObject car)
    {
        _garageVehicleGameObject = car;
        _issuesGameObjectOnCar = FindGameObjectsByKeyTag(car, issueGameObjectKeyTag).FirstOrDefault();
        _carIsSentOutOfGarage = false;
        pumpSockets = FindSocketsByTag(car, pumpSocketTag);
        SetActionSpriteTintEnabled(true, car);
        SetVehicleToShowIssues(car);
        _gate?.ShowGoToStreetButton();
    }

    /// <summary>
    /// Lets everybody get out of a car in the row. They come down in the workshop, before the window, where the child sees them.
    /// </summary>
    private static void EmptyOntoFloor(GameObject car)
    {
        // For a moment, the car is put before the window and switched on. People in a car that is switched off would not fall.
        Transform slot = car.Transform.Parent!;
        bool wasOn = slot.GameObject.IsActiveSelf;
        float x = slot.LocalX;
        slot.GameObject.IsActiveSelf = true;
        slot.LocalX = 0;
        car.GetComponent<GarageVehicleTask>()?.DiscardSockets();
        slot.LocalX = x;
        slot.GameObject.IsActiveSelf = wasOn;
    }
}
