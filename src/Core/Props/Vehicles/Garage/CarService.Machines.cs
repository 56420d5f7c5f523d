using Framework.Actions;

namespace Framework.Extensions;

// What is done to the car that has come in.
public partial class CarService
{
    // The buttons are known by their names.
    public const string POLISHER = "polishButton";
    public const string BLOWER = "blowerButton";

    private const int PAINT = 1; // the issue that machines mend
    private const float LIFTS_IN = 1; // seconds
    private const float WORKS_FOR = 6; // seconds
    private const float WASHES_IN = 3; // seconds

    private Tween? _lift;

    /// <summary>Lifts the car, if one is there.</summary>
    public void RaisePlatform()
    {
        _platformIsUp = true;
        MovePlatform();
    }

    public void LowerPlatform()
    {
        _platformIsUp = false;
        MovePlatform();
    }

    public void LeverClickable_onPointerTap()
    {
        if (carServiceSendToStreet is { IsAboutToSend: true }) return; // the car would fly out
        if (_platformIsUp) LowerPlatform();
        else RaisePlatform();
    }

    /// <summary>Shows on the screen what is still wrong with the car.</summary>
    public void ScanCar()
    {
        carAnimator.Play("Scan");
        if (CarInGarage is null) return;
        ActualizeIssuesList();
        PopulateSpritesInAnimation();
    }

    /// <summary>Lets a machine work. The others wait until it is done.</summary>
    public void CarService_onPointerTap(Clickable button)
    {
        SetDirtySpritesAnimationDuration(WASHES_IN, _garageVehicleGameObject);
        if (button.Name != BLOWER) FixSpecificIssue(PAINT);
        if (button.Name == POLISHER && CarInGarage is not null) carWipeShineEntity.OrNone()?.Play();
        carAnimator.Play(button.Name == POLISHER ? "Polish" : "Mix");

        foreach (Clickable each in maincontrolButtons) each.IsEnabled = false;
        CallLater(nameof(EnableAllMaincontrolClickables), WORKS_FOR);
    }

    public void EnableAllMaincontrolClickables()
    {
        SetDirtySpritesAnimationDuration(0, _garageVehicleGameObject);
        foreach (Clickable button in maincontrolButtons) button.IsEnabled = true;
    }

    public void FixSpecificIssue(int index)
    {
        if (CarInGarage is null) return;
        FindIssue(_issuesGameObjectOnCar, index)?.IsActiveSelf = false;
        ActualizeIssuesList();
    }

    private void ActualizeIssuesList() =>
        _carIssues.RemoveAll(issue => FindIssue(_issuesGameObjectOnCar, issue) is not { IsActiveInHierarchy: true });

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
        if (pictures.Length > 0) screenIssuesAnimation.Display(0, 1);
    }

    // To the height itself: a second touch on the way would leave the car in the floor or in the air.
    private void MovePlatform()
    {
        ActionTransform lever = leverClickable.GetRequiredComponent<ActionTransform>();
        if (lever.isOn != _platformIsUp) lever.ExecuteRevert();
        _lift?.Kill();
        _lift = CarInGarage?.Transform.TweenY(CarHeight, LIFTS_IN).Eased(Ease.Linear);
    }
}
