using State = Framework.Core.ShareableVehicleTaskBase.State;

namespace Framework.Extensions;

// What happens when the child comes in, when the game goes on after a pause, and before a save.
public partial class CarService
{
    private const float SORTING_DELAY = 0.1f; // seconds, after which a car that has just come in no longer sorts itself for the street

    /// <summary>Puts the car in the workshop onto the platform at once, wherever the platform is.</summary>
    public void SetCarYPosition()
    {
        if (CarInGarage is not { } car) return;
        _lift?.Kill();
        car.Transform.Y = CarHeight;
        SetSortingOrder();
    }

    /// <summary>Draws the car in the workshop behind whatever stands there.</summary>
    public void SetSortingOrder() => Sort(SORTING_ORDER_IN_GARAGE);

    /// <summary>Prepares the workshop when the child comes in.</summary>
    private void Open()
    {
        BringCars(); // first, because only cars that are here can be prepared
        foreach (GarageVehicleTask car in Scenes.FindComponents<GarageVehicleTask>(includeInactive: true))
        {
            LetPaintColour(car);
            LetTapsCallIn(car);
        }
        SetRowOpen(true);
        ShowNext();
        Park();
        carAnimator.Play(RESTING);
    }

    /// <summary>Puts a car into the workshop if one belongs there, and otherwise fills the row.</summary>
    private void BringCars()
    {
        bool startsWithCar = carWasCalled && previewCarsPropertiesList is null; // content has set carWasCalled for the first visit
        if (startsWithCar) StartWithCarOnPlatform();
        else if (carWasCalled) CallIn(); // the room was left while the car drove out of the row
        else if (CarInGarage is null)
        {
            if (FindCarThatCameBack() is { } returned) TakeIn(returned);
            else LoadPreviewCars();
        }
    }

    /// <summary>
    /// Puts one car onto the raised platform, so that the child finds the garage at work on the first visit. The next car is seen in the
    /// yard.
    /// </summary>
    private void StartWithCarOnPlatform()
    {
        carWasCalled = false;
        LoadPreviewCars();
        int slot = Slot + 1; // the row has not been moved yet, so this isn't beyond its end
        if (FindCarIn(slot)?.GetComponent<GarageVehicleTask>() is not { } car) return;
        SetProperties(PropertiesOf(slot) with { isChosen = true });
        previewVehicles.Remove(car.GameObject);
        car.Transform.SetParent(null);
        TakeIn(car);
        SetDirtySpritesAnimationDuration(duration: 0, car.GameObject);
        RaisePlatform();
        CallLater(nameof(SetSortingOrder), SORTING_DELAY);
    }

    private void ContinueAfterPause()
    {
        if (CarInGarage is null && !carWasCalled && FindCarThatCameBack() is { } returned) TakeIn(returned);
        Park();
    }

    /// <summary>Puts the car in the workshop to where it belongs, unless it is still driving in.</summary>
    private void Park()
    {
        SetCarYPosition();
        if (CarInGarage is { IsOnItsWay: false } car) car.Transform.LocalX = car.garageXGoToPosition;
        SetEnableAllActionSpriteTintOnCar(false); // as LetPaintColour colours the cars here
    }

    /// <summary>
    /// Ends the drive of the car that comes in, and lets people out of it. Only people in a car that is leaving are saved in it. All cars
    /// are saved as they have to be in the street, because the phone may call them there. <see cref="Park"/> undoes that.
    /// </summary>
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
        SetEnableAllActionSpriteTintOnCar(true); // nothing else lets them take paint in the street
    }

    /// <summary>
    /// Finds a car that was sent to the street but has never arrived there. This happens if the street could not be entered, or if the game
    /// ended on the way. The car then stands outside the gate.
    /// </summary>
    private GarageVehicleTask? FindCarThatCameBack() =>
        Scenes.FindComponents<GarageVehicleTask>().Find(car => car.Transform.Parent == null && !car.IsOnItsWay);

    /// <summary>Puts a car into the workshop that hasn't driven in at the gate.</summary>
    private void TakeIn(GarageVehicleTask car)
    {
        // Without this, the phone would send the car to the street once more.
        _phoneSystemManager?.EndJsonTask(car.TaskName, Platform.Current.AppIdentifier);
        car.OverrideVehicleState(State.Wait);
        Serve(car.GameObject);
        _carIssues = [.. Enumerable.Range(0, maxNumberOfIssues).Where(HasIssue)];
    }

    private void Sort(int order) => CarInGarage?.GetComponent<SortingGroup>()?.SortingOrder = order;
}
