using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// The desk of a helipad. Its lever sends the big helicopter off; that makes one flight after another round the place until it is
/// called back. Only on its pad can it be painted.
/// </summary>
[Saved]
public sealed partial class HelipadPanel : Prop
{
    private const float BEFORE_LANDING = 0.1f; // seconds
    private const float LEVER_SLEEPS_FOR = 2; // seconds

    // Where the big helicopter stands, seen from its parent.
    private static readonly Vector3 _restingPlace = new(2.23f, 3.52f, 0);
    private static readonly Vector3 _restingScale = new(1, 1, 0);

    public ActionSpriteAnimator helicopterFlyingProgressDisplay = null!; // to revert it calls the helicopter back
    public ActionSpriteSwap greenLight = null!;
    public ActionSpriteAnimator helipadAnimation = null!; // the lamps round the pad
    public ActionTransform flyAwayLever = null!;
    public ActionTransform leverLightMask = null!;
    public Collider2D startHelicopterLever = null!;
    public Collider2D changeToGolfLever = null!; // only of use while it flies; an action below it shows so
    public Collider2D bladesButton = null!; // a switch below it says whether the rotor turns
    public Collider2D[] customizationButtons = [];
    public GameObject smallHelicopter = null!;
    public Transform bigHelicopter = null!;
    public float waitBetweenAnimations; // real seconds from the start of a flight to that of the next
    public ActionTransform[] flyingAnimations = [];
    public int[] flyingAnimationSorting = []; // of each flight, as are the next two
    public Vector2[] flyingAnimationStartPositions = [];
    public Vector2[] flyingAnimationStartScale = [];
    public ActionTransform liftOffAnimation = null!;
    public ActionTransform landingAnimation = null!;
    public Vector2 liftOffStartPosition; // only the save format asks for it
    public Vector2 landingStartPosition;
    public int defaultBigHelicopterSorting; // found at the very first start
    public bool firstStart = true;
    public bool isOnGround = true;

    private Routine? _flying;
    private Routine? _landing;
    private SortingGroup bigHelicopterSorting = null!;
    private bool hasToLand;

    /// <summary>From the moment in which it lifts off.</summary>
    private bool IsAway => !isOnGround || helicopterFlyingProgressDisplay.GameObject.IsActiveSelf;

    protected override void Start()
    {
        bigHelicopterSorting = bigHelicopter.GetRequiredComponent<SortingGroup>();
        if (firstStart)
        {
            defaultBigHelicopterSorting = bigHelicopterSorting.SortingOrder;
            firstStart = false;
        }

        helicopterFlyingProgressDisplay.OnAnimationRevert += CallBack;
        WhenGone(() => helicopterFlyingProgressDisplay.OnAnimationRevert -= CallBack);
        WhenExecuted(liftOffAnimation.m_transform, FinishedLiftoff);
        WhenExecuted(landingAnimation.m_transform, FinishedLanding);
        foreach (ActionTransform flight in flyingAnimations) WhenExecuted(flight.m_transform, FlyingAnimationEnd);

        WhenLoaded(ResetHelicopter);
        BeforeSave(() => { if (IsAway) ResetHelicopter(); }); // or its passengers would be saved out of sight
    }

    public void EnableLiftOff()
    {
        greenLight.Execute();
        startHelicopterLever.IsEnabled = true;
    }

    public void DisableLiftOff()
    {
        greenLight.Revert();
        startHelicopterLever.IsEnabled = false;
    }

    /// <summary>It stands on its pad at once, with whoever sits in it.</summary>
    public void ResetHelicopter()
    {
        StopRoutine(_landing);
        StopFlights();
        Cancel(liftOffAnimation); // else a helicopter saved in the middle of it would lift off by itself
        Cancel(landingAnimation);
        SortAsAtRest();
        bigHelicopter.LocalPosition = _restingPlace;
        bigHelicopter.LocalScale = _restingScale;

        PutSecondLeverBack();
        TurnLampsOff();
        flyAwayLever.Revert();
        leverLightMask.Revert();
        HideProgress();
        startHelicopterLever.IsEnabled = true;
        smallHelicopter.IsActiveSelf = true;
        FinishedLanding();
    }

    private void CallBack(object sender, int index, int length) => hasToLand = true;

    private void SortAsAtRest()
    {
        bigHelicopterSorting.SortingLayerId = SortingLayers.INTERACTIVE;
        bigHelicopterSorting.SortingOrder = defaultBigHelicopterSorting;
    }

    private void PutSecondLeverBack()
    {
        changeToGolfLever.GetComponentBelow<ActionTransform>(includeInactive: true)?.Revert();
        changeToGolfLever.IsEnabled = false;
    }

    private void TurnLampsOff()
    {
        if (helipadAnimation.isOn) helipadAnimation.Revert();
    }

    // It begins anew with each trip: a run that was merely hidden would go on backwards, and call the helicopter at once.
    private void HideProgress()
    {
        helicopterFlyingProgressDisplay.ResetAnimation(updateVisualState: true);
        helicopterFlyingProgressDisplay.GameObject.IsActiveSelf = false;
    }

    private static void Cancel(ActionTransform movement)
    {
        movement.Revert();
        movement.Halt(finish: false);
    }
}
