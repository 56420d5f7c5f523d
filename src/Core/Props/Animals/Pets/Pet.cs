namespace Framework.Extensions.Pets;

/// <summary>A pet that stands, sits, sleeps or dangles, and now and then does something by itself.</summary>
public abstract partial class Pet : PetBase
{
    private const float HALF_THE_TIME = 0.5f;

    protected DraggableSocketHandler socketHandler = null!;

    private bool _restsByItself; // nobody has sent it to sit or sleep, so it gets up by itself too

    private bool IsMoving => petMovementBehaviour is { IsMoving: true };

    protected override void WhenCreated()
    {
        base.WhenCreated();
        socketHandler = GetComponent<DraggableSocketHandler>()!;
        petMovementBehaviour = GetMovementBehaviour();
        petMovementAnimationBehaviour = GetMovementAnimationBehaviour();
        petStateBehaviour = GetStateBehaviour();
        petDirtBehaviour = GetDirtBehaviour();
        petBlinkBehaviour = GetBlinkBehaviour();
        petMouthAnimationBehaviour = GetMouthAnimationBehaviour();
        petTrickBehaviour = GetTricksBehaviour();
        petSocketBehaviour = GetSocketBehaviour();
        petDraggableBehaviour = GetDraggableBehaviour();
        CreateSpecificBehaviours();
        currentMovementMode = MovementMode.None;
        WhenGone(StopEverything);
    }

    protected override void Start()
    {
        BeforeSave(StopMouthAnimation); // a load would take a mouth that is half open for one that is shut
        PrepareSounds();
        NoticeGifts();

        // Its parts come back as they were saved, while it starts afresh.
        ChangeState(FirstState());
        int seconds = Chance.Range(MIN_RANDOM_ANIMATIONS_INTERVAL, MAX_RANDOM_ANIMATIONS_INTERVAL);
        CallRepeatedly(nameof(InvokeRepeating_DecideIfShouldPlayRandomAnimation), seconds, seconds);
    }

    // An animator that was switched off begins anew.
    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (WasStarted) petStateBehaviour?.Update();
    }

    protected override void WhenDisabled()
    {
        if (IsMoving) StopMovement();
    }

    public static StateType StateIn(Socket socket, IPetSocketBehaviour? tags)
    {
        if (tags is null) return StateType.Standing;
        if (tags.IsSittingSocket(socket)) return StateType.Sitting;
        if (socket.HasTag(SocketTagValues.CHARACTER_HAND_LEFT) || socket.HasTag(SocketTagValues.CHARACTER_HAND_RIGHT))
            return StateType.Dragged;
        return tags.IsSleepingSocket(socket) ? StateType.Sleeping : StateType.Standing;
    }

    public override void ChangeState(StateType state)
    {
        _restsByItself = false;
        if (IsMoving)
        {
            StopMovement();
            StopMovementAnimation();
        }
        StopAllSounds();
        switch (state)
        {
            case StateType.Standing: SetToStandingState(); break;
            case StateType.Sitting: SetToSittingState(); break;
            case StateType.Sleeping: SetToSleepingState(); break;
            case StateType.Dragged: SetToDraggedState(); break;
            default: Debug.LogWarning($"{GetType()} state {state} not defined in {Name}!"); break;
        }
    }

    public override void StartMovement()
    {
        petMovementBehaviour?.Move();
        currentMovementMode = MovementMode.Walking;
        RaiseStartedMoving(MovementMode.Walking);
    }

    public override void StopMovement()
    {
        petMovementBehaviour?.Stop();
        currentMovementMode = MovementMode.None;
        StopAllSounds();
        RaiseStoppedMoving();
    }

    public override void StartMovementAnimation() => petMovementAnimationBehaviour?.Start();

    public override void StopMovementAnimation() => petMovementAnimationBehaviour?.Stop();

    public override void CalculateColliders() => socketHandler.draggable.CalculateColliders(draggable: true, support: true);

    public IPetMovementBehaviour? GetPetMovementBehaviour() => petMovementBehaviour;

    protected abstract IPetMovementBehaviour GetMovementBehaviour();

    protected abstract IPetAnimationBehaviour GetMovementAnimationBehaviour();

    protected abstract IPetStateBehaviour GetStateBehaviour();

    protected abstract IPetDirtBehaviour GetDirtBehaviour();

    protected abstract IPetBlinkBehaviour GetBlinkBehaviour();

    protected abstract IPetAnimationBehaviour GetMouthAnimationBehaviour();

    protected abstract IPetTricksBehaviour GetTricksBehaviour();

    protected abstract IPetSocketBehaviour GetSocketBehaviour();

    protected abstract IPetDraggableBehaviour GetDraggableBehaviour();

    protected abstract void CreateSpecificBehaviours();

    protected virtual void SetToSittingState() => SetToAwakeState(StateType.Sitting);

    protected virtual void SetToStandingState() => SetToAwakeState(StateType.Standing);

    /// <summary>It drops what it has in its mouth, and closes its eyes.</summary>
    protected virtual void SetToSleepingState()
    {
        currentState = StateType.Sleeping;
        mouthSocket.OrNone()?.TryToRemoveAll(drop: true);
        mouthAccessorySocket.OrNone()?.TryToRemoveAll(drop: true);
        DisableMouth(); // only now: whoever hears that it has dropped its bone may think that it can eat
        mouthAccessorySocket.OrNone()?.IsEnabled = false;
        petBlinkBehaviour?.StopBlinking();
        CloseEyes();
        MoveDirt();
        petMouthAnimationBehaviour?.Stop();
        petStateBehaviour?.Update();
        RaiseStateChanged();
    }

    protected void SetToDraggedState()
    {
        if (currentState == StateType.Dragged) return;
        currentState = StateType.Dragged;
        petStateBehaviour?.Update();
        petBlinkBehaviour?.StartBlinking();
        RaiseStateChanged();
    }

    private StateType FirstState()
    {
        if (socketHandler.OrNone()?.CurrentSocket is { } socket) return StateIn(socket, petSocketBehaviour);
        return socketHandler.OrNone()?.draggable is { IsInHand: true, WasDragged: true } ? StateType.Dragged : StateType.Standing;
    }

    private void InvokeRepeating_DecideIfShouldPlayRandomAnimation()
    {
        if (!IsActiveAndEnabled) return;
        bool isFree = currentMovementMode == MovementMode.None && socketHandler is not { InSocket: true };
        if (Chance.Value < HALF_THE_TIME && isFree)
        {
            if (currentState == StateType.Standing)
            {
                PlayRandomAnimation();
                _restsByItself = currentState != StateType.Standing;
            }
            else if (_restsByItself)
            {
                ChangeState(StateType.Standing);
            }
        }
        if (Chance.Value < HALF_THE_TIME && currentState == StateType.Sleeping) PlaySleepSound();
    }

    private void SetToAwakeState(StateType state)
    {
        currentState = state;
        if (mouthAccessorySocket != null) mouthAccessorySocket.IsEnabled = true;
        if (mouthAccessorySocket == null || mouthAccessorySocket.Count == 0) EnableMouth();
        petBlinkBehaviour?.StartBlinking();
        MoveDirt();
        petStateBehaviour?.Update();
        RaiseStateChanged();
    }

    private void MoveDirt()
    {
        if (petDirtBehaviour is not { DirtGameObjectsAreActive: true }) return;
        petDirtBehaviour.ActivateDirtGameObjects();
        petDirtBehaviour.UpdateDirtGameObjectsPositions();
    }

    private void StopEverything()
    {
        petBlinkBehaviour?.StopBlinking();
        if (petMovementBehaviour is not null) StopMovement();
        if (petMovementAnimationBehaviour is not null) StopMovementAnimation();
        StopMouthAnimation();
        StopTapSound();
        StopTrick();
        CancelCalls(nameof(InvokeRepeating_DecideIfShouldPlayRandomAnimation));
    }
}
