using Framework.Actions;

namespace Framework.Extensions;

// What the machines of the workshop do to the car in it.
public partial class CarService
{
    // The names of the buttons that start certain machines.
    public const string POLISHER = "polishButton";
    public const string BLOWER = "blowerButton";

    // The names of the machines' animations.
    private const string RESTING = "stop";
    private const string SCANNING = "Scan";
    private const string POLISHING = "Polish";
    private const string MIXING = "Mix";

    private const int PAINT_ISSUE = 1; // the only issue that machines repair: bad paint
    private const float LIFT_SECONDS = 1;
    private const float MACHINE_SECONDS = 6; // for which a machine works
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

    /// <summary>Moves the platform up or down.</summary>
    public void LeverClickable_onPointerTap()
    {
        if (_gate is { IsAboutToSend: true }) return; // a lifted car would drive off through the air
        if (_platformIsUp) LowerPlatform();
        else RaisePlatform();
    }

    /// <summary>Shows on the screen what is still wrong with the car.</summary>
    public void ScanCar()
    {
        carAnimator.Play(SCANNING);
        if (CarInGarage is null) return;
        ActualizeIssuesList();
        PopulateSpritesInAnimation();
    }

    /// <summary>Starts a machine. The buttons of all machines are off until it is done.</summary>
    public void CarService_onPointerTap(Clickable button)
    {
        SetDirtySpritesAnimationDuration(WASHING_SECONDS, _garageVehicleGameObject);
        if (button.Name != BLOWER) FixSpecificIssue(PAINT_ISSUE);
        if (button.Name == POLISHER && CarInGarage is not null) carWipeShineEntity.OrNone()?.Play();
        carAnimator.Play(button.Name == POLISHER ? POLISHING : MIXING);

        foreach (Clickable other in maincontrolButtons) other.IsEnabled = false;
        CallLater(nameof(EnableAllMaincontrolClickables), MACHINE_SECONDS);
    }

    /// <summary>Ends the work of a machine: the buttons are on again.</summary>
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
        ActualizeIssuesList();
    }

    /// <summary>Drops the issues that the car no longer shows, because they were repaired.</summary>
    private void ActualizeIssuesList() =>
        _carIssues.RemoveAll(issue => FindIssue(_issuesGameObjectOnCar, issue) is not { IsActiveInHierarchy: true });

    /// <summary>
    /// Shows the pictures of all issues on the screen. If there are none, the car is done, and comes down from the platform.
    /// </summary>
    private void PopulateSpritesInAnimation()
    {
        if (_carIssues.Count > 0)
        {
            ShowOnScreen([.. _carIssues.Order().Select(issue => spriteIssues[issue])]);
            return;
        }

        ShowOnScreen(doneCarSprite is null ? [] : [doneCarSprite]);
        leverClickable.IsEnabled = false;
        if (_platformIsUp) LowerPlatform();
    }

    private void ShowOnScreen(Sprite[] pictures)
    {
        screenIssuesAnimation.sprites = [.. pictures];
        if (pictures.Length > 0) screenIssuesAnimation.Display(newIndex: 0, newDirection: 1);
    }

    private void MovePlatform()
    {
        ActionTransform lever = leverClickable.GetRequiredComponent<ActionTransform>();
        if (lever.isOn != _platformIsUp) lever.ExecuteRevert();

        // The car moves to a fixed height, not by a distance. Otherwise, a change on the way would leave it in the floor or in the air.
        _lift?.Kill();
        _lift = CarInGarage?.Transform.TweenY(CarHeight, LIFT_SECONDS).Eased(Ease.Linear);
    }
}
