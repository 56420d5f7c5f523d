using static Framework.Extensions.Pets.PetAnimationStateInfo;

namespace Framework.Extensions.Pets;

/// <summary>The names of a pet's poses and moves, and of the triggers that lead to them.</summary>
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

/// <summary>Lets a pet take its poses, one at a time.</summary>
[Saved]
public class PetAnimator : Behaviour
{
    [NotSaved] private Animator? _animator;
    private string? _latest;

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

    public void StopSitAnimation() => SetToIdle();

    public void StopSleepAnimation() => SetToIdle();

    public void StopWalkAnimation() => SetToIdle();

    public void StopRunAnimation() => SetToIdle();

    public void StopDragAnimation() => SetToIdle();

    /// <summary>Nothing: a jump ends by itself.</summary>
    public void StopJumpAnimation() { }

    private bool IsPlaying(string state) => _animator.OrNone()?.StateName == state;

    // Of two in one frame only the later counts: the other would come in the next frame, and last.
    private void Trigger(string pose)
    {
        if (_animator == null) return;
        if (_latest is not null) _animator.ResetTrigger(_latest);
        _animator.SetTrigger(_latest = pose);
    }
}
