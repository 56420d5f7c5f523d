using Framework.Actions;
using State = Framework.Core.ShareableVehicleTaskBase.State;

namespace Framework.Extensions;

// The cars that wait in the yard, each in the place of its own tag. One of them at a time is in view.
public partial class CarService
{
    private const float DARKEST_PAINT = 0.5f; // of full brightness
    private const float LOOKS_ASIDE_FOR = 1.2f; // seconds

    private bool _rowIsMoving;
    private bool _isCalledOnceItStands;
    private int _slotBefore; // in view, when the row began to move

    private int Slot => vehiclesScrollable.current;

    /// <summary>Puts every car that is not out in the street into its place, with something new to mend.</summary>
    public void LoadPreviewCars()
    {
        if (!_carIsSentOutOfGarage && previewCarsPropertiesList is not null) ResetService(); // it has been fetched into the street
        int? home = null;
        for (int slot = 0; slot < carsShareableTags.Length; slot++)
        {
            if (FindCarIn(slot) is not null || LoadPreviewCar(carsShareableTags[slot]) is not { } car) continue;
            PutInRow(car, slot);
            if (car.GetRequiredComponent<GarageVehicleTask>().HasPassengers) home = slot;
        }
        PlaceCarsInScrollable();
        if (home is { } returned) WelcomeHome(returned);
    }

    /// <summary>Calls the car in view. Another that is still there goes back into the yard.</summary>
    public void HandScanButton_onPointerTap()
    {
        _isCalledOnceItStands = _rowIsMoving;
        if (_rowIsMoving || carWasCalled || FindCarIn(Slot) is not { } car || !TryToMakeRoom()) return;

        carWasCalled = true;
        SetRowOpen(false);
        _carIssues = [.. PropertiesOf(Slot).issuesIndexesToActivate];
        SetProperties(PropertiesOf(Slot) with { isChosen = true });
        LowerPlatform();

        GarageVehicleTask task = car.GetRequiredComponent<GarageVehicleTask>();
        task.CloseDoors();
        task.LookLeft(); // that way it drives off
        task.StartMovingAnimation();
        ActionTransform driveOff = DriveOff;
        driveOff.SetTarget(car.Transform);
        driveOff.m_transform.OnExecuteEnd += DriveCarToExitAction_OnExecuteEnd;
        driveOff.Execute();
    }

    /// <summary>Chooses wheels for the car in view, or for the one that has come in from there.</summary>
    public void SetWheelByIndex(int spriteIndex)
    {
        int slot = CarInGarage is { } served ? SlotOf(served) : Slot;
        if ((_garageVehicleGameObject.OrNone() ?? FindCarIn(slot)) is { } car) SetWheels(car, spriteIndex);
        if (previewCarsPropertiesList is not null)
            SetProperties(PropertiesOf(slot) with { wheelDecorationSpriteIndex = spriteIndex });
    }

    /// <summary>Applies a colour to the car in that place.</summary>
    public void ColorPreviewCar(int index, Color color)
    {
        if (FindCarIn(index) is { } car) SetColorPreviewCarByKeyTag(color, car);
    }

    // Since it last stood. The row is a ring.
    private bool HasMovedBack => Slot - _slotBefore is -1 or > 1;

    private ActionTransform DriveOff => carPreviewGameObjects[Slot].GetRequiredComponent<ActionTransform>();

    private static CarProperties NewProperties(int slot, List<int> issues) =>
        new() { carIndex = slot, issuesIndexesToActivate = issues };

    // Children touch the car that they want, and not the scanner beside it.
    private void ComesInAtTap(GarageVehicleTask car)
    {
        foreach (Clickable part in WholeFurniture.FindPartsOf<Clickable>(car, evenShut: true))
            WhenTapped(part, () => { if (FindCarIn(Slot) == car.GameObject) HandScanButton_onPointerTap(); });
    }

    private GameObject? LoadPreviewCar(ShareableTag tag)
    {
        GameObject? loaded = _phoneSystemManager?.IsTaskOnDisk(tag.Name) == true
            ? _roomManager!.CurrentRoom!.RoomSaver.LoadShareableTask(tag.Name) : null;
        if (loaded?.GetComponent<GarageVehicleTask>() is null)
        {
            Debug.LogWarning($"Could not load car with tag {tag.Name}", this);
            if (loaded is not null) _roomManager!.CurrentRoom!.RoomSaver.DestroyButKeepFile(loaded);
            return null;
        }
        loaded.Name = loaded.Name.Replace("(Clone)", "").ToLowerInvariant();
        return carPreviewToLoadGameObject = loaded;
    }

    private void PutInRow(GameObject car, int slot)
    {
        GarageVehicleTask task = car.GetRequiredComponent<GarageVehicleTask>();
        SetVehicleToHideIssues(car);
        task.CloseDoors();
        task.OverrideVehicleState(State.Start);
        car.Transform.SetParent(carPreviewGameObjects[slot].Transform, keepWorld: false);
        car.Transform.LocalPosition = Vector3.Zero;
        task.LookLeft();
    }

    private void PlaceCarsInScrollable()
    {
        previewVehicles = [.. Enumerable.Range(0, carPreviewGameObjects.Count).Select(FindCarIn).OfType<GameObject>()];
        if (previewVehicles.Count == 0) return;

        _previewVehiclesIssuesGameObjects =
            [.. previewVehicles.SelectMany(car => FindGameObjectsByKeyTag(car, issueGameObjectKeyTag).Take(1))];
        if (previewCarsPropertiesList is null) InitializeRandomPreviewProperties();
        else UpdatePreviewProperties();
    }

    private GameObject? FindCarIn(int slot) =>
        carPreviewGameObjects.ElementAtOrDefault(slot)?.GetComponentBelow<GarageVehicleTask>(includeInactive: true)?.GameObject;

    private void InitializeRandomPreviewProperties()
    {
        previewCarsPropertiesList = new List<CarProperties>(numberOfCars);
        for (int slot = 0; slot < numberOfCars; slot++)
        {
            previewCarsPropertiesList.Add(NewProperties(slot, GenerateRandomIssuesList()));
            ColorPreviewCar(slot, DrawColor());
            SetAndDisplayProperties(previewCarsPropertiesList[slot], slot);
        }
        SetEnableAllActionSpriteTintOnCar(false);
    }

    private void UpdatePreviewProperties()
    {
        for (int slot = 0; slot < numberOfCars; slot++)
        {
            CarProperties kept = PropertiesOf(slot);
            SetProperties(kept.isChosen
                ? kept with { issuesIndexesToActivate = GenerateRandomIssuesList() }
                : NewProperties(slot, GenerateRandomIssuesList()));
            if (!kept.isChosen) ColorPreviewCar(slot, DrawColor());
            SetAndDisplayProperties(PropertiesOf(slot), slot);
        }
        SetEnableAllActionSpriteTintOnCar(false);
    }

    private void SetAndDisplayProperties(CarProperties properties, int carIndex)
    {
        if (FindCarIn(carIndex) is not { } car) return;
        SetIssues(car, properties.issuesIndexesToActivate);
        SetWheels(car, properties.wheelDecorationSpriteIndex);
    }

    private List<int> GenerateRandomIssuesList()
    {
        int count = Chance.Range(1, maxNumberOfIssues + 1);
        var issues = new SortedSet<int>();
        while (issues.Count < count) issues.Add(Chance.Range(0, maxNumberOfIssues));
        return [.. issues];
    }

    private static Color DrawColor() => Color.FromHsv(Chance.Range(0f, 1), 1, Chance.Range(DARKEST_PAINT, 1f));

    private CarProperties PropertiesOf(int slot) =>
        previewCarsPropertiesList is { } all && slot < all.Count ? all[slot] : NewProperties(slot, []);

    private void SetProperties(CarProperties properties)
    {
        while (previewCarsPropertiesList!.Count <= properties.carIndex)
            previewCarsPropertiesList.Add(NewProperties(previewCarsPropertiesList.Count, []));
        previewCarsPropertiesList[properties.carIndex] = properties;
    }

    private bool TryToMakeRoom()
    {
        if (CarInGarage is not { } served) return true;
        if (served.IsOnItsWay || carServiceSendToStreet is { IsAboutToSend: true }) return false;
        served.LetPeopleOut();
        _lift?.Kill();
        ResetService();
        PutInRow(served.GameObject, SlotOf(served));
        previewVehicles.Add(served.GameObject);
        SetEnableAllActionSpriteTintOnCar(false);
        return true;
    }

    private int SlotOf(GarageVehicleTask car) => Array.FindIndex(carsShareableTags, tag => tag.Name == car.TaskName);

    private void SetRowOpen(bool isOpen)
    {
        handScanButton.clickableCollider.IsEnabled = isOpen;
        foreach (Collider2D arrow in scrollableColliders) arrow.IsEnabled = isOpen;
    }

    private void DriveCarToExitAction_OnExecuteEnd()
    {
        _phoneSystemManager?.EndActiveTask();
        CallIn();
    }

    private void CallIn()
    {
        carWasCalled = false;
        DriveOff.m_transform.OnExecuteEnd -= DriveCarToExitAction_OnExecuteEnd;
        DriveOff.Halt(finish: false); // else a load would take it up again
        SendVehicleToBeServiced();
    }

    private void SendVehicleToBeServiced()
    {
        if (carServiceSendToStreet is null || CarInGarage is not null) return;
        GameObject? chosen = FindCarIn(Slot);
        foreach (GameObject other in previewVehicles)
        {
            if (other != null && other != chosen) EmptyOntoFloor(other);
        }
        LetIn(Slot);
    }

    // It has brought somebody back from the street, and the child sees them arrive.
    private void WelcomeHome(int slot)
    {
        LowerPlatform();
        LetIn(slot);
        if (CarInGarage is { } car)
            _roomManager!.GameCameraController.TweenCamera(car.garageXGoToPosition, sendEvents: true, LOOKS_ASIDE_FOR);
        else if (FindCarIn(slot) is { } stranded) EmptyOntoFloor(stranded);
    }

    // It is the same car that drives in at the gate, with whoever sits in it.
    private void LetIn(int slot)
    {
        GameObject? chosen = FindCarIn(slot);
        chosen?.Transform.SetParent(null);
        if (carServiceSendToStreet?.StartPhoneSystemManagerTask(carsShareableTags[slot].Name, this) is { } car)
        {
            previewVehicles.Remove(car);
            InitializePropertiesCurrentCar(car, slot);
            CallLater(nameof(SetSortingOrder), SORTED_AFTER);
            _phoneSystemManager?.FreePhone();
            ShowNext();
        }
        else
        {
            if (chosen is not null) PutInRow(chosen, slot);
            ResetService();
        }
    }

    private void InitializePropertiesCurrentCar(GameObject car, int slot)
    {
        CarProperties properties = PropertiesOf(slot);
        SetIssues(car, properties.issuesIndexesToActivate);
        SetWheels(car, properties.wheelDecorationSpriteIndex);
        Serve(car);
        SetRowOpen(true);
        _carIssues = [.. properties.issuesIndexesToActivate];
        car.Transform.LocalY = Y_POSITION_IN_GARAGE;
        SetSortingOrder();
    }

    // Nobody must wait in the yard, out of sight: they get out before the window.
    private static void EmptyOntoFloor(GameObject car)
    {
        Transform place = car.Transform.Parent!;
        bool wasInView = place.GameObject.IsActiveSelf;
        float x = place.LocalX;
        place.GameObject.IsActiveSelf = true; // or nobody would fall
        place.LocalX = 0;
        car.GetComponent<GarageVehicleTask>()?.DiscardSockets();
        place.LocalX = x;
        place.GameObject.IsActiveSelf = wasInView;
    }

    private void VehiclesScrollable_OnScrolling()
    {
        _rowIsMoving = true;
        if (Slot == _slotBefore) return;
        foreach (GameObject car in previewVehicles.Where(IsAlive)) // none drives backwards
        {
            if (HasMovedBack) car.GetComponent<GarageVehicleTask>()?.LookRight();
            else car.GetComponent<GarageVehicleTask>()?.LookLeft();
        }
    }

    private void VehiclesScrollable_OnScrolled()
    {
        _rowIsMoving = false;
        bool isOnItsWayBack = HasMovedBack;
        _slotBefore = Slot;
        if (!ShowNext(isOnItsWayBack) && _isCalledOnceItStands) HandScanButton_onPointerTap();
    }

    /// <summary>While the car in view is on the platform or in the street, the next one comes there by itself.</summary>
    /// <returns>Whether it does.</returns>
    private bool ShowNext(bool backwards = false)
    {
        if (FindCarIn(Slot) is not null || !previewVehicles.Exists(IsAlive)) return false;
        if (backwards) vehiclesScrollable.PreviousPage();
        else vehiclesScrollable.NextPage();
        return true;
    }
}
