using State = Framework.Core.ShareableVehicleTaskBase.State;

namespace Framework.Extensions;

// The row of cars that wait in the yard. Each car has a spot of its own there, called a slot. The row can be moved, so that another car is
// seen through the window.
public partial class CarService
{
    private bool _isRowMoving;
    private bool _isCarCalledWhenRowStops; // the child has called a car while the row was still moving (HandScanButton_onPointerTap)
    private int _lastSlot; // the slot that was seen before the row began to move

    /// <summary>The slot that is seen through the window.</summary>
    private int Slot => vehiclesScrollable.current;

    /// <summary>Whether the row has moved to the slot before the last one.</summary>
    private bool HasMovedBack
    {
        get
        {
            // The row moves by one slot at a time. It is a circle of at least three, so the last slot comes before the first one.
            int step = Slot - _lastSlot;
            bool isFromFirstToLast = step > 1;
            return step == -1 || isFromFirstToLast;
        }
    }

    /// <summary>
    /// Puts all cars that aren't in the street into their slots, each with something to repair. A car that has brought people home from the
    /// street then drives in.
    /// </summary>
    public void LoadPreviewCars()
    {
        bool isFirstVisit = previewCarsPropertiesList is null;
        bool wasOccupied = !_carIsSentOutOfGarage && !isFirstVisit;
        if (wasOccupied) ResetService(); // the phone has called that car into the street while the child was away

        int? slotOfCarWithPassengers = null;
        for (int slot = 0; slot < carsShareableTags.Length; slot++)
        {
            bool isThere = FindCarIn(slot) is not null;
            if (isThere || LoadPreviewCar(carsShareableTags[slot]) is not { } car) continue;
            PutInRow(car, slot);
            if (car.GetRequiredComponent<GarageVehicleTask>().HasPassengers) slotOfCarWithPassengers = slot;
        }
        ListCarsInRow();
        if (previewVehicles.Count > 0) ChooseLooks();
        if (slotOfCarWithPassengers is { } returned) WelcomeHome(returned);
    }

    /// <summary>Loads a car from its file.</summary>
    /// <returns>Null if there is no such file, because the car is in the street.</returns>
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
        loaded.Name = loaded.Name.Replace("(Clone)", "").ToLowerInvariant(); // also names the file in which the car is saved
        carPreviewToLoadGameObject = loaded; // nothing reads this, but it is saved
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

    private void ListCarsInRow()
    {
        previewVehicles = [.. Enumerable.Range(0, carPreviewGameObjects.Count).Select(FindCarIn).OfType<GameObject>()];
        if (previewVehicles.Count == 0) return;

        // Nothing reads this list, but it is saved.
        _previewVehiclesIssuesGameObjects =
            [.. previewVehicles.SelectMany(car => FindGameObjectsByKeyTag(car, issueGameObjectKeyTag).Take(1))];
    }

    /// <summary>Finds the car that waits in a slot. Returns null if it is in the workshop or in the street.</summary>
    private GameObject? FindCarIn(int slot) =>
        carPreviewGameObjects.ElementAtOrDefault(slot)?.GetComponentBelow<GarageVehicleTask>(includeInactive: true)?.GameObject;

    /// <summary>Returns the slot that belongs to a car, wherever the car is.</summary>
    private int SlotOf(GarageVehicleTask car) => Array.FindIndex(carsShareableTags, tag => tag.Name == car.TaskName);

    /// <summary>Sets whether fingers can move the row and call a car.</summary>
    private void SetRowOpen(bool isOpen)
    {
        handScanButton.clickableCollider.IsEnabled = isOpen;
        foreach (Collider2D arrow in scrollableColliders) arrow.IsEnabled = isOpen;
    }

    private void WatchRow()
    {
        _lastSlot = Slot;
        vehiclesScrollable.OnScrolled += EndRowMove;
        vehiclesScrollable.OnScrolling += TurnCarsAsRowMoves;
        WhenGone(() =>
        {
            vehiclesScrollable.OnScrolled -= EndRowMove;
            vehiclesScrollable.OnScrolling -= TurnCarsAsRowMoves;
        });
    }

    /// <summary>Turns all cars in the moving row to where they go, so that none drives backwards.</summary>
    private void TurnCarsAsRowMoves()
    {
        _isRowMoving = true;
        if (Slot == _lastSlot) return;
        foreach (GameObject car in previewVehicles.Where(IsAlive))
        {
            if (HasMovedBack) car.GetComponent<GarageVehicleTask>()?.LookRight();
            else car.GetComponent<GarageVehicleTask>()?.LookLeft();
        }
    }

    private void EndRowMove()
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
