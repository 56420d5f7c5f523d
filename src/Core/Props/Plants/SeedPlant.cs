using Framework.Actions;

namespace Framework.Extensions;

/// <summary>Soil in a pot or a bed: what is sown there grows picture by picture, and bears fruit. A tap clears it.</summary>
[Saved]
public partial class SeedPlant : Prop
{
    public Draggable? draggable; // the pot
    public float stateChangeInterval = 2; // seconds
    public float generateItemsInterval = 10; // seconds until a picked fruit is back
    public SpriteRenderer? plantSpriteRenderer;
    public ActionBaseAnimator animator = null!; // moves on by a picture each time
    public AudioClip? growSound;
    public bool destroyOnTap = true;
    public bool autoGrowFruits = true; // what was picked before the room was left is back at once
    public ParticleSystemEntity? destroyParticleEntity;
    public bool isGrowing;
    public bool grown;
    public bool hasBeenSetup;
    public bool hasStartedGrowing;
    public Sprite[] plantSpriteStates = []; // only the save format asks for it
    public GameObject[] plantGameObjectStates = []; // only the save format asks for it
    public GameObject? fruit; // the template
    public SeedBase.FruitSetup[] fruitPositions = [];
    public List<SeedBase.FruitSetup> queuedPositions = []; // of picked fruits that are still to grow again
    public FrameworkEvent StartGrowing = new();
    public FrameworkEvent StateChange = new();
    public FrameworkEvent StopGrowing = new();
    public FrameworkEvent Destroyed = new(); // it was cleared
    public FrameworkEvent FruitCreated = new();
    public FrameworkEvent FruitRemoved = new();

    protected bool hasStoppedGrowing; // only for a while: it goes on from where it is

    private AudioController? _growing;

    public event Action? OnStartGrowing;
    public event Action? OnStateChange;
    public event Action? OnStopGrowing;
    public event Action? OnDestroyed;
    public event Action? OnFruitCreated;
    public event Action? OnFruitRemoved;

    protected override void Start()
    {
        draggable = draggable.OrNone() ?? GetComponent<Draggable>();
        _growing = this.AllocateLoop(growSound);
        WhenGone(RemoveEvents);
        ListenToPot();
        ListenToTaps();
        if (hasBeenSetup && !hasStartedGrowing) ShowPlant(false);

        // What is hidden doesn't start, and so hears nothing by itself.
        foreach (Seed seed in GetComponentsBelow<Seed>(includeInactive: true)) seed.ListenTo(this);
        foreach (Draggable hanging in FruitParent.GetComponentsBelow<Draggable>(includeInactive: true)) ListenToFruit(hanging);
        ResumeGrowth();
    }

    /// <summary>Takes over what will grow here, picture by picture.</summary>
    public void SetupPlant(Sprite[] states, GameObject? fruitTemplate, SeedBase.FruitSetup[] places)
    {
        if (!IsEnabled) return;
        plantSpriteStates = states;
        if (animator is ActionSpriteAnimator pictures) pictures.sprites = states;
        else WarnOfAnimator();
        Setup(fruitTemplate, places);
    }

    /// <summary>The same for a plant each of whose states is an object.</summary>
    public void SetupPlant(GameObject[] states, GameObject? fruitTemplate, SeedBase.FruitSetup[] places)
    {
        if (!IsEnabled) return;
        plantGameObjectStates = states;
        if (animator is ActionGameObjectAnimator objects) objects.gameObjects = states;
        else WarnOfAnimator();
        ShowPlant(true);
        Setup(fruitTemplate, places);
    }

    public virtual void StartGrowth()
    {
        if (!IsEnabled || isGrowing || grown) return;
        ShowPlant(true);
        if (!hasStoppedGrowing) animator.Display(0, 1);
        hasStartedGrowing = true;
        isGrowing = true;
        hasStoppedGrowing = false;
        GoOnGrowing();
        OnStartGrowing?.Invoke();
        StartGrowing?.Invoke();
    }

    /// <summary>Only for a while: the next <see cref="StartGrowth"/> goes on from here.</summary>
    public void StopGrowth()
    {
        CancelInvokes();
        animator.OnAnimationEnd -= ActionSpriteAnimator_OnAnimationEnd;
        _growing?.Stop();
        hasStoppedGrowing = true;
        isGrowing = false;
    }

    public void ChangeState()
    {
        if (!IsActiveAndEnabled) return; // shut away, it waits
        animator.Execute();
        OnStateChange?.Invoke();
        StateChange?.Invoke();
    }

    /// <summary>Clears it, with all that still hangs on it.</summary>
    public virtual void ResetPlant()
    {
        CancelInvokes();
        animator.OnAnimationEnd -= ActionSpriteAnimator_OnAnimationEnd; // first: a step that is broken off ends, too
        foreach (Draggable hanging in FruitParent.GetComponentsBelow<Draggable>(includeInactive: true))
        {
            ForgetFruit(hanging);
            DestroyNow(hanging.GameObject);
        }
        animator.ResetAnimation(updateVisualState: animator.AnimationStatesCount > 0);
        queuedPositions.Clear();
        plantSpriteRenderer.OrNone()?.Sprite = null;
        ShowPlant(false); // or the animator would show its first picture after a load
        isGrowing = false;
        grown = false;
        hasBeenSetup = false;
        hasStartedGrowing = false;
        hasStoppedGrowing = false;
        plantSpriteStates = [];
        _growing?.Stop();
        OnDestroyed?.Invoke();
        Destroyed?.Invoke();
    }

    public virtual void CancelInvokes()
    {
        CancelCalls(nameof(ChangeState));
        CancelCalls(nameof(CreateFruitInvoke));
    }

    protected virtual void RemoveEvents()
    {
        CancelInvokes();
        animator.OrNone()?.OnAnimationEnd -= ActionSpriteAnimator_OnAnimationEnd;
    }

    protected virtual void ActionSpriteAnimator_OnAnimationEnd(object sender, int index, int length)
    {
        animator.OnAnimationEnd -= ActionSpriteAnimator_OnAnimationEnd;
        CancelCalls(nameof(ChangeState));
        grown = true;
        isGrowing = false;
        CreateFruits(fruitPositions);
        _growing?.Stop();
        OnStopGrowing?.Invoke();
        StopGrowing?.Invoke();
    }

    protected virtual void Draggable_OnPointerTap()
    {
        if (!hasBeenSetup) return; // nothing but soil
        destroyParticleEntity.OrNone()?.Play();
        ResetPlant();
    }

    private void ListenToPot()
    {
        WhenThrownAway(draggable, ResetPlant);
        if (draggable.OrNone()?.GetComponent<DraggableSocketHandler>() is not { } handler) return;

        handler.onReceivingBySocket += SocketHandler_OnReceiving;
        WhenGone(() => handler.onReceivingBySocket -= SocketHandler_OnReceiving);
        WhenTakenOut(handler, SocketHandler_OnRemoved);
    }

    private void ListenToTaps()
    {
        if (!destroyOnTap) return;
        if (draggable != null) WhenTapped(draggable, Draggable_OnPointerTap);
        else if (GetComponent<Clickable>() is { } bed) WhenTapped(bed, Draggable_OnPointerTap);
        else Debug.LogWarning($"{GetType().Name} Destroy on tap checked but no draggable!", this);
    }

    private void ResumeGrowth()
    {
        if (isGrowing && !grown) GoOnGrowing();
        if (!grown || !autoGrowFruits) return;
        SeedBase.FruitSetup[] picked = [.. queuedPositions];
        queuedPositions.Clear();
        CreateFruits(picked);
    }

    private void GoOnGrowing()
    {
        animator.OnAnimationEnd += ActionSpriteAnimator_OnAnimationEnd;
        CallRepeatedly(nameof(ChangeState), stateChangeInterval, stateChangeInterval);
        if (_growing is { IsPlaying: false }) _growing.Play();
    }

    private void Setup(GameObject? fruitTemplate, SeedBase.FruitSetup[] places)
    {
        fruit = fruitTemplate.OrNone() ?? fruit;
        fruitPositions = places;
        hasBeenSetup = true;
    }

    private void ShowPlant(bool isShown) => plantSpriteRenderer.OrNone()?.GameObject.IsActiveSelf = isShown;

    // In a bin nothing grows.
    private void SocketHandler_OnReceiving(Socket socket)
    {
        if (socket.HasTag(SocketTagValues.SANITARY_TRASHCAN)) IsEnabled = false;
    }

    private void SocketHandler_OnRemoved(Socket socket)
    {
        if (socket.HasTag(SocketTagValues.SANITARY_TRASHCAN)) IsEnabled = true;
    }

    private void WarnOfAnimator() => Debug.LogWarning($"{GetType().Name} wrong parameter type for current animator.", this);
}
