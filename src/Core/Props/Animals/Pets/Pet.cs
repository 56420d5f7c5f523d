namespace Framework.Extensions.Pets;

/// <summary>
/// A pet that is always in one of four states: it stands, sits, sleeps, or dangles from a finger or a hand. Every few seconds, it may do
/// something by itself.
/// </summary>
public abstract partial class Pet : PetBase
{
    // Every few seconds.
    private const float CHANCE_TO_ACT = 0.5f;
    private const float CHANCE_TO_SNORE = 0.5f;

    protected DraggableSocketHandler socketHandler = null!;

    private bool _restsByItself; // nobody has made the pet sit or sleep, so it also gets up by itself; ChangeState resets this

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
        BeforeSave(StopMouthAnimation); // after a load, a half open mouth would be taken for a closed one
        PrepareSounds();
        WakeForOffers();

        // The state isn't saved. So it is found out from where the pet is.
        ChangeState(FindFirstState());

        // Each pet has an interval of its own, which stays the same during the visit.
        int interval = Chance.Range(MIN_RANDOM_ANIMATIONS_INTERVAL, MAX_RANDOM_ANIMATIONS_INTERVAL);
        CallRepeatedly(nameof(ActByItself), interval, interval);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (WasStarted) petStateBehaviour?.Update(); // an animator that was switched off has forgotten its pose
    }

    protected override void WhenDisabled()
    {
        if (IsMoving) StopMovement();
    }

    /// <summary>The state of a pet that is held by a socket: it sleeps in a bed, sits on a seat, and dangles from a hand.</summary>
    /// <param name="tags">Knows which sockets are beds and seats. If it is null, the pet stands everywhere.</param>
    public static StateType StateIn(Socket socket, IPetSocketBehaviour? tags)
    {
        if (tags is null) return StateType.Standing;
        if (tags.IsSittingSocket(socket)) return StateType.Sitting;
        bool isHand = socket.HasTag(SocketTagValues.CHARACTER_HAND_LEFT) || socket.HasTag(SocketTagValues.CHARACTER_HAND_RIGHT);
        if (isHand) return StateType.Dragged;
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

    // Each of the next methods makes one of the pet's behaviours. They are called once, in this order: a pet that is carried turns by means
    // of its movement, so that must exist before.

    protected abstract IPetMovementBehaviour GetMovementBehaviour();

    protected abstract IPetAnimationBehaviour GetMovementAnimationBehaviour();

    protected abstract IPetStateBehaviour GetStateBehaviour();

    protected abstract IPetDirtBehaviour GetDirtBehaviour();

    protected abstract IPetBlinkBehaviour GetBlinkBehaviour();

    protected abstract IPetAnimationBehaviour GetMouthAnimationBehaviour();

    protected abstract IPetTricksBehaviour GetTricksBehaviour();

    protected abstract IPetSocketBehaviour GetSocketBehaviour();

    protected abstract IPetDraggableBehaviour GetDraggableBehaviour();

    /// <summary>Makes what only this species does.</summary>
    protected abstract void CreateSpecificBehaviours();

    // The next methods are the last step of ChangeState, which stops the pet before. A pet that rests by itself stands still already, so
    // PlayRandomAnimation calls them directly.

    protected virtual void SetToSittingState() => SetToAwakeState(StateType.Sitting);

    protected virtual void SetToStandingState() => SetToAwakeState(StateType.Standing);

    /// <summary>Makes the pet sleep. It drops what is in its mouth, and closes its eyes.</summary>
    protected virtual void SetToSleepingState()
    {
        currentState = StateType.Sleeping;
        mouthSocket.OrNone()?.TryToRemoveAll(drop: true);
        mouthAccessorySocket.OrNone()?.TryToRemoveAll(drop: true);
        DisableMouth(); // after the pet has dropped what it carried, since that opens the mouth for food
        mouthAccessorySocket.OrNone()?.IsEnabled = false;
        petBlinkBehaviour?.StopBlinking();
        CloseEyes();
        MoveDirt();
        petMouthAnimationBehaviour?.Stop();
        petStateBehaviour?.Update();
        RaiseStateChanged();
    }

    /// <summary>Makes the pet dangle.</summary>
    protected void SetToDraggedState()
    {
        if (currentState == StateType.Dragged) return; // or the animation would begin anew
        currentState = StateType.Dragged;
        petStateBehaviour?.Update();
        petBlinkBehaviour?.StartBlinking();
        RaiseStateChanged();
    }

    private StateType FindFirstState()
    {
        if (socketHandler.OrNone()?.CurrentSocket is { } socket) return StateIn(socket, petSocketBehaviour);

        // A pet that a finger only presses still stands.
        bool isCarried = socketHandler.OrNone()?.draggable is { IsInHand: true, WasDragged: true };
        return isCarried ? StateType.Dragged : StateType.Standing;
    }

    /// <summary>
    /// Lets a pet that is on its own feet do something, or get up again, in half of all calls. A sleeping pet snores in half of them.
    /// </summary>
    private void ActByItself()
    {
        if (!IsActiveAndEnabled) return;
        bool isFree = currentMovementMode == MovementMode.None && socketHandler is not { InSocket: true };
        bool acts = Chance.Value < CHANCE_TO_ACT;
        if (acts && isFree) RestOrGetUp();

        bool snores = Chance.Value < CHANCE_TO_SNORE;
        if (snores && currentState == StateType.Sleeping) PlaySleepSound();
    }

    private void RestOrGetUp()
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

    private void SetToAwakeState(StateType state)
    {
        currentState = state;
        mouthAccessorySocket.OrNone()?.IsEnabled = true;
        bool carriesSomething = mouthAccessorySocket.OrNone() is { Count: > 0 };
        if (!carriesSomething) EnableMouth();
        petBlinkBehaviour?.StartBlinking();
        MoveDirt();
        petStateBehaviour?.Update();
        RaiseStateChanged();
    }

    /// <summary>Moves the dirt on the pet to where it belongs in the present state.</summary>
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
        CancelCalls(nameof(ActByItself));
    }
}
