using Framework.Actions;

namespace Framework.Extensions;

// What the workshop does when a machine is used: it moves the robot or the polisher, and repairs the car. All else that a machine does,
// such as washing and painting, is wired by content.
public partial class CarService
{
    // The names of the buttons of two machines. Any other button belongs to a mixer, whose paint the robot sprays onto the car.
    public const string POLISHER = "polishButton";
    public const string BLOWER = "blowerButton";

    // The names of the machines' animations.
    public const string RESTING = "stop";
    public const string SCANNING = "Scan";
    public const string POLISHING = "Polish";
    public const string MIXING = "Mix";

    public const float LIFT_SECONDS = 1;
    public const float MACHINE_SECONDS = 6; // for which a machine works

    private const int BAD_PAINT = 1; // the number of the only issue that machines repair
    private const float WASHING_SECONDS = 3; // until a spot of dirt is gone

    private Tween? _lift;

    /// <summary>Raises the platform, with the car if one is on it.</summary>
    public void RaisePlatform()
    {
        _platformIsUp = true;
        MovePlatform();
    }

    /// <summary>Lowers the platform, with the car if one is on it.</summary>
    public void LowerPlatform()
    {
        _platformIsUp = false;
        MovePlatform();
    }

    /// <summary>Moves the platform up if it is down, and down if it is up.</summary>
    public void LeverClickable_onPointerTap()
    {
        if (_gate is { IsAboutToSend: true }) return; // a lifted car would drive off through the air
        if (_platformIsUp) LowerPlatform();
        else RaisePlatform();
    }

    /// <summary>Shows on the screen what is still wrong with the car, or that the car is done.</summary>
    public void ScanCar()
    {
        carAnimator.Play(SCANNING);
        if (CarInGarage is null) return;
        DropRepairedIssues();
        if (_carIssues.Count > 0)
        {
            ShowOnScreen([.. _carIssues.Order().Select(issue => spriteIssues[issue])]);
            return;
        }

        // The car is done, and comes down from the platform. ResetService enables the lever again, once the car has left.
        ShowOnScreen(doneCarSprite is null ? [] : [doneCarSprite]);
        leverClickable.IsEnabled = false;
        if (_platformIsUp) LowerPlatform();
    }

    /// <summary>Starts a machine. The buttons of all machines are off until it is done.</summary>
    public void CarService_onPointerTap(Clickable button)
    {
        bool isPolisher = button.Name == POLISHER;
        bool isMixer = !isPolisher && button.Name != BLOWER;
        SetDirtySpritesAnimationDuration(WASHING_SECONDS, _garageVehicleGameObject); // until EnableAllMaincontrolClickables
        if (isPolisher || isMixer) FixSpecificIssue(BAD_PAINT);
        if (isPolisher && CarInGarage is not null) carWipeShineEntity.OrNone()?.Play();
        carAnimator.Play(isPolisher ? POLISHING : MIXING); // the robot also moves while the blower works

        foreach (Clickable other in maincontrolButtons) other.IsEnabled = false;
        CallLater(nameof(EnableAllMaincontrolClickables), MACHINE_SECONDS);
    }

    /// <summary>Ends the work of a machine: the buttons are on again, and dirt no longer fades slowly but goes at once.</summary>
    public void EnableAllMaincontrolClickables()
    {
        SetDirtySpritesAnimationDuration(duration: 0, _garageVehicleGameObject);
        foreach (Clickable button in maincontrolButtons) button.IsEnabled = true;
    }

    /// <summary>Repairs something on the car in the workshop.</summary>
    /// <param name="index">The number of the issue.</param>
    public void FixSpecificIssue(int index)
    {
        if (CarInGarage is null) return;
        FindIssue(_issuesGameObjectOnCar, index)?.IsActiveSelf = false;
        DropRepairedIssues();
    }

    /// <summary>Returns whether the car in the workshop shows an issue. It doesn't any more once the issue is repaired.</summary>
    private bool HasIssue(int issue) => FindIssue(_issuesGameObjectOnCar, issue) is { IsActiveInHierarchy: true };

    /// <summary>Forgets the issues that the car no longer shows. Content hides an issue when it is repaired by hand.</summary>
    private void DropRepairedIssues() => _carIssues.RemoveAll(issue => !HasIssue(issue));

    /// <summary>Shows these pictures on the screen, one after another.</summary>
    private void ShowOnScreen(Sprite[] pictures)
    {
        screenIssuesAnimation.sprites = [.. pictures];
        if (pictures.Length > 0) screenIssuesAnimation.Display(newIndex: 0, newDirection: 1);
    }

    /// <summary>Moves the lever, which moves the platform, and the car on it.</summary>
    private void MovePlatform()
    {
        ActionTransform lever = leverClickable.GetRequiredComponent<ActionTransform>();
        if (lever.isOn != _platformIsUp) lever.ExecuteRevert();

        // The car moves to a fixed height, not by a distance. Otherwise, a change on the way would leave it in the floor or in the air.
        _lift?.Kill();
        _lift = CarInGarage?.Transform.TweenY(CarHeight, LIFT_SECONDS).Eased(Ease.Linear);
    }
}
