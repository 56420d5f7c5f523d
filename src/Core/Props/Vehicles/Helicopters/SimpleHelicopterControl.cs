namespace Framework.Custom;

/// <summary>Flies a small helicopter. It takes off, flies past the place again and again, and lands when it is asked to.</summary>
[Saved]
public sealed class SimpleHelicopterControl : Prop
{
    public Transform helicopter = null!;
    public AudioSource helicopterAudioSource = null!; // the engine
    public MoveAnimation takeOffAnimation = new();
    public MoveAnimation landAnimation = new();
    public MoveAnimation[] flyAnimations = []; // one is chosen at random for each flight
    public FrameworkEvent onEngineStart = new();
    public FrameworkEvent onEngineStop = new();
    public FrameworkEvent onTakeOff = new();
    public FrameworkEvent onLand = new();
    public FrameworkEvent onReset = new();

    private FlyghtStates _state;
    private bool _isLandingAsked; // the helicopter lands after its present movement
    private SortingGroup _sortingGroup = null!;
    private Routine? _volume;

    /// <summary>What the helicopter does.</summary>
    public enum FlyghtStates
    {
        NONE = 0, // stands on its pad
        TAKEOFF = 1,
        LAND = 2,
        FLYGHTS = 3, // flies past the place
    }

    protected override void Start()
    {
        _sortingGroup = helicopter.GetRequiredComponent<SortingGroup>();
        WhenLoaded(PutOnPad);
        BeforeSave(() =>
        {
            if (_state != FlyghtStates.NONE) PutOnPad(); // otherwise, its passengers would be saved out of sight
        });
    }

    public void TurnOnEngine()
    {
        helicopterAudioSource.Play();
        onEngineStart.Invoke();
    }

    /// <summary>Stops the engine. Content calls this when the helicopter has landed or was reset.</summary>
    public void TurnOffEngine()
    {
        onEngineStop.Invoke();
        helicopterAudioSource.Stop();
    }

    /// <summary>Takes off if the helicopter stands on its pad.</summary>
    public void TakeOff()
    {
        if (_state != FlyghtStates.NONE) return; // a flying helicopter would jump back to the pad
        _state = FlyghtStates.TAKEOFF;
        _isLandingAsked = false;
        TurnOnEngine();
        onTakeOff.Invoke();
        Move(takeOffAnimation);
    }

    /// <summary>Lands as soon as the present movement is over.</summary>
    public void Land()
    {
        if (_state == FlyghtStates.NONE) ComeDown(); // out of the sky; so content asks for a landing only after a take-off
        else _isLandingAsked = true;
    }

    /// <summary>Puts the helicopter on its pad at once.</summary>
    private void PutOnPad()
    {
        onReset.Invoke();
        StopRoutine(_volume);
        helicopter.KillTweens();
        helicopter.LocalPosition = takeOffAnimation.StartPosition.WithZ(0);
        helicopter.LocalScale = new Vector3(1, 1, 0);
        Sort(takeOffAnimation);
        _state = FlyghtStates.NONE;
    }

    private void FlyPast()
    {
        _state = FlyghtStates.FLYGHTS;
        Move(flyAnimations[Chance.Range(0, flyAnimations.Length)]);
    }

    private void ComeDown()
    {
        _state = FlyghtStates.LAND;
        Move(landAnimation);
    }

    private void Move(MoveAnimation movement)
    {
        helicopter.KillTweens();
        Sort(movement);
        helicopter.LocalPosition = movement.StartPosition.WithZ(0);
        helicopter.LocalScale = movement.StartScale.WithZ(0);
        helicopter.TweenLocalPosition(movement.EndPosition.WithZ(0), movement.MovementTime, movement.StartMoveDelay)
            .Eased(movement.TransformEase).WhenComplete(EndMovement);
        helicopter.TweenScale(movement.EndScale.WithZ(0), movement.ScaleTime).Eased(movement.ScaleEase);
        Restart(ref _volume, IE_ChangeVolume(movement));
    }

    /// <summary>Puts the helicopter before or behind the scenery, as a movement needs it.</summary>
    private void Sort(MoveAnimation movement)
    {
        _sortingGroup.SortingLayerId = movement.sortingLayer;
        _sortingGroup.SortingOrder = movement.sortingOrder;
    }

    private IEnumerator IE_ChangeVolume(MoveAnimation movement)
    {
        if (movement.soundCurve is not { } volume) yield break;
        yield return Wait.Seconds(movement.StartMoveDelay);
        yield return Progress.Over(movement.MovementTime, progress => helicopterAudioSource.Volume = volume.Evaluate(progress));
    }

    /// <summary>Decides what comes after a movement.</summary>
    private void EndMovement()
    {
        if (_state == FlyghtStates.LAND)
        {
            onLand.Invoke();
            _state = FlyghtStates.NONE;
        }
        else if (_isLandingAsked)
        {
            ComeDown();
        }
        else
        {
            FlyPast();
        }
    }
}
