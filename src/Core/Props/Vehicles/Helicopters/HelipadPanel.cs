using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// The desk of a helipad. Its lever sends the big helicopter off. The helicopter then flies past the place again and again, until the child
/// calls it back. It can be painted only while it stands on its pad.
/// </summary>
[Saved]
public sealed partial class HelipadPanel : Prop
{
    /// <summary>Where the big helicopter stands on its pad, in units from its parent.</summary>
    public static readonly Vector2 RestingPosition = new(2.23f, 3.52f);

    private static readonly Vector3 _restingScale = new(1, 1, 0);

    // A display that runs during the trip. Content calls the helicopter back by reverting it.
    public ActionSpriteAnimator helicopterFlyingProgressDisplay = null!;
    public ActionSpriteSwap greenLight = null!; // is on while the lever can send the helicopter off
    public ActionSpriteAnimator helipadAnimation = null!; // the lamps round the pad
    public ActionTransform flyAwayLever = null!; // moves the lever
    public ActionTransform leverLightMask = null!; // moves the light on the lever
    public Collider2D startHelicopterLever = null!; // takes the touches of the lever
    public Collider2D changeToGolfLever = null!; // a second lever, which only calls the helicopter back, and works only during the flights
    public Collider2D bladesButton = null!; // starts and stops the rotor; a switch below it is on while the rotor turns
    public Collider2D[] customizationButtons = []; // for painting the helicopter
    public GameObject smallHelicopter = null!; // the model on the desk
    public Transform bigHelicopter = null!;
    public float waitBetweenAnimations; // seconds from the start of one flight to the start of the next, also while the game is paused

    // The flights, of which one is chosen at random each time. The next three lists have an entry for each of them.
    public ActionTransform[] flyingAnimations = [];
    public int[] flyingAnimationSorting = []; // sorting orders
    public Vector2[] flyingAnimationStartPositions = [];
    public Vector2[] flyingAnimationStartScale = [];

    public ActionTransform liftOffAnimation = null!;
    public ActionTransform landingAnimation = null!;
    public Vector2 liftOffStartPosition; // not used: kept for the save format
    public Vector2 landingStartPosition;
    public int defaultBigHelicopterSorting; // the helicopter's sorting order on its pad, as content has set it
    public bool firstStart = true; // whether the sorting order has not been read yet

    // The state of the trip. During the lift-off, isOnGround is still true, but the display of the trip is shown already.
    public bool isOnGround = true;
    private bool _landsNext; // no further flight begins: the helicopter was called back, or is landing already

    private Routine? _flying;
    private Routine? _landing;
    private SortingGroup _helicopterSorting = null!;

    /// <summary>Whether the helicopter has left its pad. This is so from the beginning of the lift-off.</summary>
    private bool IsAway => !isOnGround || helicopterFlyingProgressDisplay.GameObject.IsActiveSelf;

    protected override void Start()
    {
        _helicopterSorting = bigHelicopter.GetRequiredComponent<SortingGroup>();
        if (firstStart)
        {
            defaultBigHelicopterSorting = _helicopterSorting.SortingOrder;
            firstStart = false;
        }

        helicopterFlyingProgressDisplay.OnAnimationRevert += CallBack;
        WhenGone(() => helicopterFlyingProgressDisplay.OnAnimationRevert -= CallBack);
        WhenExecuted(liftOffAnimation.m_transform, FinishedLiftoff);
        WhenExecuted(landingAnimation.m_transform, FinishedLanding);
        foreach (ActionTransform flight in flyingAnimations) WhenExecuted(flight.m_transform, FlyingAnimationEnd);

        WhenLoaded(ResetHelicopter);
        BeforeSave(() =>
        {
            if (IsAway) ResetHelicopter(); // otherwise, its passengers would be saved out of sight
        });
    }

    /// <summary>Lets the lever send the helicopter off.</summary>
    public void EnableLiftOff()
    {
        greenLight.Execute();
        startHelicopterLever.IsEnabled = true;
    }

    /// <summary>Keeps the lever from sending the helicopter off.</summary>
    public void DisableLiftOff()
    {
        greenLight.Revert();
        startHelicopterLever.IsEnabled = false;
    }

    /// <summary>Puts the helicopter on its pad at once, with everybody who sits in it.</summary>
    public void ResetHelicopter()
    {
        StopRoutine(_landing);
        StopFlights();
        Cancel(liftOffAnimation); // a helicopter that was saved during its lift-off would otherwise lift off by itself
        Cancel(landingAnimation);
        SortAsOnPad();
        bigHelicopter.LocalPosition = RestingPosition.WithZ(0);
        bigHelicopter.LocalScale = _restingScale;

        SwitchOffSecondLever();
        SwitchOffPadLamps();
        flyAwayLever.Revert();
        leverLightMask.Revert();
        HideProgress();
        startHelicopterLever.IsEnabled = true;
        smallHelicopter.IsActiveSelf = true;
        FinishedLanding(); // the helicopter is as after a landing
    }

    private void CallBack(object sender, int index, int length) => _landsNext = true;

    private void SortAsOnPad()
    {
        _helicopterSorting.SortingLayerId = SortingLayers.INTERACTIVE;
        _helicopterSorting.SortingOrder = defaultBigHelicopterSorting;
    }

    private void SwitchOffSecondLever()
    {
        changeToGolfLever.GetComponentBelow<ActionTransform>(includeInactive: true)?.Revert();
        changeToGolfLever.IsEnabled = false;
    }

    private void SwitchOffPadLamps()
    {
        if (helipadAnimation.isOn) helipadAnimation.Revert();
    }

    /// <summary>
    /// Hides the display of the trip, and sets it back to its beginning. If it were only hidden, it would go on running backwards at the
    /// next trip, and call the helicopter back at once.
    /// </summary>
    private void HideProgress()
    {
        helicopterFlyingProgressDisplay.ResetAnimation(updateVisualState: true);
        helicopterFlyingProgressDisplay.GameObject.IsActiveSelf = false;
    }

    /// <summary>
    /// Stops a movement, so that it neither goes on after a load nor counts as executed. This doesn't put the helicopter back.
    /// </summary>
    private static void Cancel(ActionTransform movement)
    {
        movement.Revert();
        movement.Halt(finish: false);
    }
}
