using Framework.Actions;
using State = Framework.Core.ShareableVehicleTaskBase.State;

namespace Framework.Extensions;

// The row of cars that wait in the yard. Each car has a spot of its own there, called a slot. The row can be moved, so that another car is
// seen through the window.
public partial class CarService
{
    private const float LEAST_PAINT_BRIGHTNESS = 0.5f; // share of full brightness
    private const float CAMERA_SECONDS = 1.2f; // for the way to a car that comes home

    private bool _isRowMoving;
    private bool _isCarCalledWhenRowStops; // the child has called a car while the row was still moving
    private int _lastSlot; // the slot that was seen before the row began to move

    /// <summary>The slot that is seen through the window.</summary>
    private int Slot => vehiclesScrollable.current;

    /// <summary>Whether the row has moved to the slot before the last one. The last slot is followed by the first.</summary>
    private bool HasMovedBack => Slot - _lastSlot is -1 or > 1;

    /// <summary>Lets the car that is seen drive out of the row.</summary>
    private ActionTransform DriveOff => carPreviewGameObjects[Slot].GetRequiredComponent<ActionTransform>();

    /// <summary>Puts all cars that aren't in the street into their slots, each with something to repair.</summary>
    public void LoadPreviewCars()
    {
        bool isFirstVisit = previewCarsPropertiesList is null;
        if (!_carIsSentOutOfGarage && !isFirstVisit) ResetService(); // the car in it was called into the street meanwhile

        int? slotOfCarWithPassengers = null;
        for (int slot = 0; slot < carsShareableTags.Length; slot++)
        {
            if (FindCarIn(slot) is not null || LoadPreviewCar(carsShareableTags[slot]) is not { } car) continue;
            PutInRow(car, slot);
            if (car.GetRequiredComponent<GarageVehicleTask>().HasPassengers) slotOfCarWithPassengers = slot;
        }
        PlaceCarsInScrollable();
        if (slotOfCarWithPassengers is { } returned) WelcomeHome(returned);
    }

    /// <summary>Calls the car that is seen into the workshop. If another car is still there, it goes back into the row.</summary>
    public void HandScanButton_onPointerTap()
    {
        _isCarCalledWhenRowStops = _isRowMoving;
        if (_isRowMoving || carWasCalled || FindCarIn(Slot) is not { } car) return;
        if (!TryToClearWorkshop()) return;

        carWasCalled = true;
        SetRowOpen(false);
        _carIssues = [.. PropertiesOf(Slot).issuesIndexesToActivate];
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

    /// <summary>Gives other wheels to the car in the workshop, or to the one that is seen in the row if the workshop is empty.</summary>
    public void SetWheelByIndex(int spriteIndex)
    {
        int slot = CarInGarage is { } served ? SlotOf(served) : Slot;
        if ((_garageVehicleGameObject.OrNone() ?? FindCarIn(slot)) is { } car) SetWheels(car, spriteIndex);
        if (previewCarsPropertiesList is not null)
            SetProperties(PropertiesOf(slot) with { wheelDecorationSpriteIndex = spriteIndex });
    }

    /// <summary>Gives another colour to the car in a slot.</summary>
    public void ColorPreviewCar(int index, Color color)
    {
        if (FindCarIn(index) is { } car) SetColorPreviewCarByKeyTag(color, car);
    }

    private static CarProperties NewProperties(int slot, List<int> issues) =>
        new() { carIndex = slot, issuesIndexesToActivate = issues };

    /// <summary>
    /// Lets a tap on a car that is seen in the row call it in. Many children tap the car instead of the scanner beside it.
    /// </summary>
    private void LetTapsCallIn(GarageVehicleTask car)
    {
        foreach (Clickable part in WholeFurniture.FindPartsOf<Clickable>(car, evenShut: true))
        {
            WhenTapped(part, () =>
            {
                if (FindCarIn(Slot) == car.GameObject) HandScanButton_onPointerTap();
            });
        }
    }

    /// <summary>Loads a car from its file. Returns null if there is none, as for a car that is in the street.</summary>
    private GameObject? LoadPreviewCar(ShareableTag tag)
    {
        GameObject? loaded = null;
        if (_phoneSystemManager?.IsTaskOnDisk(tag.Name) == true)
            loaded = _roomManager!.CurrentRoom!.RoomSaver.LoadShareableTask(tag.Name);
        if (loaded?.GetComponent<GarageVehicleTask>() is null)
        {
            Debug.LogWarning($"Could not load car with tag {tag.Name}", this);
            if (loaded is not null) _roomManager!.CurrentRoom!.RoomSaver.DestroyButKeepFile(loaded);
            return null;
        }
        loaded.Name = loaded.Name.Replace("(Clone)", "").ToLowerInvariant();
        carPreviewToLoadGameObject = loaded;
        return loaded;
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

    /// <summary>Lists the cars in the row, and decides what each looks like and what is wrong with it.</summary>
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
            ColorPreviewCar(slot, DrawRandomColor());
            SetAndDisplayProperties(previewCarsPropertiesList[slot], slot);
        }
        SetEnableAllActionSpriteTintOnCar(false);
    }

    /// <summary>Gives each car new issues, and those for which the child has chosen nothing a new look.</summary>
    private void UpdatePreviewProperties()
    {
        for (int slot = 0; slot < numberOfCars; slot++)
        {
            CarProperties kept = PropertiesOf(slot);
            List<int> issues = GenerateRandomIssuesList();
            if (kept.isChosen)
            {
                SetProperties(kept with { issuesIndexesToActivate = issues });
            }
            else
            {
                SetProperties(NewProperties(slot, issues));
                ColorPreviewCar(slot, DrawRandomColor());
            }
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

    private static Color DrawRandomColor() => Color.FromHsv(Chance.Range(0f, 1), 1, Chance.Range(LEAST_PAINT_BRIGHTNESS, 1f));

    private CarProperties PropertiesOf(int slot) =>
        previewCarsPropertiesList is { } all && slot < all.Count ? all[slot] : NewProperties(slot, []);

    private void SetProperties(CarProperties properties)
    {
        while (previewCarsPropertiesList!.Count <= properties.carIndex)
            previewCarsPropertiesList.Add(NewProperties(previewCarsPropertiesList.Count, []));
        previewCarsPropertiesList[properties.carIndex] = properties;
    }

    /// <summary>Puts the car in the workshop back into the row. Returns false if that car is driving just now.</summary>
    private bool TryToClearWorkshop()
    {
        if (CarInGarage is not { } served) return true;
        if (served.IsOnItsWay || _gate is { IsAboutToSend: true }) return false;
        served.LetPeopleOut();
        _lift?.Kill();
        ResetService();
        PutInRow(served.GameObject, SlotOf(served));
        previewVehicles.Add(served.GameObject);
        SetEnableAllActionSpriteTintOnCar(false);
        return true;
    }

    private int SlotOf(GarageVehicleTask car) => Array.FindIndex(carsShareableTags, tag => tag.Name == car.TaskName);

    /// <summary>Sets whether fingers can move the row and call a car.</summary>
    private void SetRowOpen(bool isOpen)
    {
        handScanButton.clickableCollider.IsEnabled = isOpen;
        foreach (Collider2D arrow in scrollableColliders) arrow.IsEnabled = isOpen;
    }

    private void CallInAfterDriveOff()
    {
        _phoneSystemManager?.EndActiveTask();
        CallIn();
    }

    /// <summary>Lets the car that has driven out of the row come into the workshop.</summary>
    private void CallIn()
    {
        carWasCalled = false;
        DriveOff.m_transform.OnExecuteEnd -= CallInAfterDriveOff;
        DriveOff.Halt(finish: false); // otherwise, the movement would go on after a load
        SendVehicleToBeServiced();
    }

    private void SendVehicleToBeServiced()
    {
        if (_gate is null || CarInGarage is not null) return;
        GameObject? chosen = FindCarIn(Slot);
        foreach (GameObject other in previewVehicles)
        {
            if (other != null && other != chosen) EmptyOntoFloor(other);
        }
        LetIn(Slot);
    }

    /// <summary>Lets a car drive in that has brought people home from the street, and turns the camera to it.</summary>
    private void WelcomeHome(int slot)
    {
        LowerPlatform();
        LetIn(slot);
        if (CarInGarage is { } car)
            _roomManager!.GameCameraController.TweenCamera(car.garageXGoToPosition, sendEvents: true, CAMERA_SECONDS);
        else if (FindCarIn(slot) is { } refused) EmptyOntoFloor(refused);
    }

    /// <summary>
    /// Lets a car from the row drive in at the gate, with everybody who sits in it. If that fails, the car stays in the row.
    /// </summary>
    private void LetIn(int slot)
    {
        GameObject? chosen = FindCarIn(slot);
        chosen?.Transform.SetParent(null);
        if (_gate?.StartPhoneSystemManagerTask(carsShareableTags[slot].Name, this) is { } car)
        {
            previewVehicles.Remove(car);
            InitializePropertiesCurrentCar(car, slot);
            CallLater(nameof(SetSortingOrder), SORTING_DELAY);
            _phoneSystemManager?.FreePhone();
            ShowNext();
        }
        else
        {
            if (chosen is not null) PutInRow(chosen, slot);
            ResetService();
        }
    }

    /// <summary>Makes a car that drives in at the gate the one in the workshop.</summary>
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

    /// <summary>The row moves. All cars in it turn to where they go, so that none drives backwards.</summary>
    private void VehiclesScrollable_OnScrolling()
    {
        _isRowMoving = true;
        if (Slot == _lastSlot) return;
        foreach (GameObject car in previewVehicles.Where(IsAlive))
        {
            if (HasMovedBack) car.GetComponent<GarageVehicleTask>()?.LookRight();
            else car.GetComponent<GarageVehicleTask>()?.LookLeft();
        }
    }

    private void VehiclesScrollable_OnScrolled()
    {
        _isRowMoving = false;
        bool hasMovedBack = HasMovedBack;
        _lastSlot = Slot;
        bool movesOn = ShowNext(hasMovedBack);
        if (!movesOn && _isCarCalledWhenRowStops) HandScanButton_onPointerTap();
    }

    /// <summary>Moves the row on if the slot that is seen is empty, because its car is in the workshop or in the street.</summary>
    /// <returns>Whether the row moves.</returns>
    private bool ShowNext(bool backwards = false)
    {
        if (FindCarIn(Slot) is not null || !previewVehicles.Exists(IsAlive)) return false;
        if (backwards) vehiclesScrollable.PreviousPage();
        else vehiclesScrollable.NextPage();
        return true;
    }
}
