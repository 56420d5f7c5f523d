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

    private FlyghtStates _next; // what the helicopter is to do after its present movement
    private FlyghtStates _current; // what the present or the last movement is for
    private SortingGroup _sortingGroup = null!;
    private bool _isMoving;
    private Routine? _volume;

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
        WhenLoaded(ResetHelicopter);
        BeforeSave(() =>
        {
            if (_isMoving) ResetHelicopter(); // otherwise, its passengers would be saved out of sight
        });
    }

    public void TurnOnEngine()
    {
        helicopterAudioSource.Play();
        onEngineStart.Invoke();
    }

    public void TurnOffEngine()
    {
        onEngineStop.Invoke();
        helicopterAudioSource.Stop();
    }

    /// <summary>Takes off if the helicopter stands on its pad.</summary>
    public void TakeOff()
    {
        if (_next != FlyghtStates.NONE) return; // a flying helicopter would jump back to the pad
        _next = FlyghtStates.TAKEOFF;
        TurnOnEngine();
        StartNextMovement();
    }

    /// <summary>Lands as soon as the present movement is over.</summary>
    public void Land()
    {
        _next = FlyghtStates.LAND;
        if (!_isMoving) StartNextMovement();
    }

    /// <summary>Puts the helicopter on its pad at once.</summary>
    private void ResetHelicopter()
    {
        onReset.Invoke();
        StopRoutine(_volume);
        helicopter.KillTweens();
        helicopter.LocalPosition = takeOffAnimation.StartPosition.WithZ(0);
        helicopter.LocalScale = new Vector3(1, 1, 0);
        Sort(takeOffAnimation);
        _isMoving = false;
        _next = FlyghtStates.NONE;
    }

    private void StartNextMovement()
    {
        switch (_next)
        {
            case FlyghtStates.TAKEOFF:
                onTakeOff.Invoke();
                Move(takeOffAnimation);
                break;
            case FlyghtStates.FLYGHTS:
                Move(flyAnimations[Chance.Range(0, flyAnimations.Length)]);
                break;
            case FlyghtStates.LAND:
                Move(landAnimation);
                break;
        }
    }

    private void Move(MoveAnimation movement)
    {
        _isMoving = true;
        _current = _next;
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
        yield return Wait.Seconds(movement.StartMoveDelay);
        if (movement.soundCurve is { } volume)
            yield return Progress.Over(movement.MovementTime, progress => helicopterAudioSource.Volume = volume.Evaluate(progress));
    }

    private void EndMovement()
    {
        _isMoving = false;

        // If the child has asked for a landing during this movement, that comes next. Otherwise, this one decides what follows.
        if (_next == _current)
        {
            if (_current == FlyghtStates.TAKEOFF)
            {
                _next = FlyghtStates.FLYGHTS;
            }
            else if (_current == FlyghtStates.LAND)
            {
                onLand.Invoke();
                _next = FlyghtStates.NONE;
            }
        }
        StartNextMovement();
    }
}
