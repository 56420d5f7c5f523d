using static Framework.Extensions.Pets.PetAnimationStateInfo; // the names below

namespace Framework.Extensions.Pets;

/// <summary>
/// The names of a pet's poses and moves. Each is the name of a state of the pet's <see cref="Animator"/>, and also that of the trigger
/// which leads to this state.
/// </summary>
public abstract class PetAnimationStateInfo
{
    public const string ANIMATOR_IDLE_TRIGGER = "Idle";
    public const string ANIMATOR_SIT_TRIGGER = "Sit";
    public const string ANIMATOR_SLEEP_TRIGGER = "Sleep";
    public const string ANIMATOR_WALK_TRIGGER = "Walk";
    public const string ANIMATOR_RUN_TRIGGER = "Run";
    public const string ANIMATOR_JUMP_TRIGGER = "Jump";
    public const string ANIMATOR_DRAG_TRIGGER = "Drag";
}

/// <summary>Shows the poses and moves of a pet, one at a time.</summary>
[Saved]
public class PetAnimator : Behaviour
{
    private Animator? _animator;
    private string? _lastTrigger;

    public bool IsIdleAnimationPlaying => IsPlaying(ANIMATOR_IDLE_TRIGGER);

    public bool IsWalkingAnimationPlaying => IsPlaying(ANIMATOR_WALK_TRIGGER);

    public bool IsRunningAnimationPlaying => IsPlaying(ANIMATOR_RUN_TRIGGER);

    public bool IsSitAnimationPlaying => IsPlaying(ANIMATOR_SIT_TRIGGER);

    public bool IsSleepAnimationPlaying => IsPlaying(ANIMATOR_SLEEP_TRIGGER);

    public bool IsJumpAnimationPlaying => IsPlaying(ANIMATOR_JUMP_TRIGGER);

    public bool IsDragAnimationPlaying => IsPlaying(ANIMATOR_DRAG_TRIGGER);

    protected override void WhenCreated()
    {
        _animator = GetComponent<Animator>();
        if (_animator is null) Debug.LogError($"{GetType()} Requires an animator component on it!", this);
    }

    public void SetToIdle() => Trigger(ANIMATOR_IDLE_TRIGGER);

    public void StartSitAnimation() => Trigger(ANIMATOR_SIT_TRIGGER);

    public void StartSleepAnimation() => Trigger(ANIMATOR_SLEEP_TRIGGER);

    public void StartWalkAnimation() => Trigger(ANIMATOR_WALK_TRIGGER);

    public void StartRunAnimation() => Trigger(ANIMATOR_RUN_TRIGGER);

    public void StartDragAnimation() => Trigger(ANIMATOR_DRAG_TRIGGER);

    public void StartJumpAnimation() => Trigger(ANIMATOR_JUMP_TRIGGER);

    // Whatever the pet does, it then just stands.

    public void StopSitAnimation() => SetToIdle();

    public void StopSleepAnimation() => SetToIdle();

    public void StopWalkAnimation() => SetToIdle();

    public void StopRunAnimation() => SetToIdle();

    public void StopDragAnimation() => SetToIdle();

    /// <summary>Does nothing, since a jump ends by itself.</summary>
    public void StopJumpAnimation() { }

    private bool IsPlaying(string state) => _animator.OrNone()?.StateName == state;

    /// <summary>Leads to a pose. If this is called twice in one frame, only the last call counts.</summary>
    private void Trigger(string pose)
    {
        if (_animator == null) return;
        if (_lastTrigger is not null) _animator.ResetTrigger(_lastTrigger); // or the animator would follow it one frame later
        _lastTrigger = pose;
        _animator.SetTrigger(pose);
    }
}
