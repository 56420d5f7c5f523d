using Framework.Actions;

namespace Framework.Extensions;

/// <summary>
/// Soil in a pot or a bed, with the plant in it. What is sown there grows picture by picture, and then bears fruit again and again. A tap
/// clears the soil for another seed.
/// </summary>
[Saved]
public partial class SeedPlant : Prop
{
    public Draggable? draggable; // the pot, if the soil can be carried about
    public float stateChangeInterval = 2; // seconds from one picture to the next
    public float generateItemsInterval = 10; // seconds until a fruit has grown in place of one that was picked
    public SpriteRenderer? plantSpriteRenderer;
    public ActionBaseAnimator animator = null!; // shows the next picture each time that it is executed
    public AudioClip? growSound;
    public bool destroyOnTap = true;
    public bool autoGrowFruits = true; // when the child comes back, all picked fruits have grown again
    public ParticleSystemEntity? destroyParticleEntity; // leaves and earth that fly about when a tap clears the soil

    // How far the plant is.
    public bool isGrowing;
    public bool grown; // the plant bears fruit
    public bool hasBeenSetup; // something was sown; this stays false while a cleared planter lets its former plant grow again
    public bool hasStartedGrowing; // stays true once the plant is grown

    // How the plant looks in each state. Saves must contain this, but nothing reads it: the animator shows a list of its own.
    public Sprite[] plantSpriteStates = [];
    public GameObject[] plantGameObjectStates = [];

    public GameObject? fruit; // the template of the fruits
    public SeedBase.FruitSetup[] fruitPositions = [];
    public List<SeedBase.FruitSetup> queuedPositions = []; // of picked fruits that haven't grown again yet

    // What content wires to the plant. The C# events below tell the same to components.
    public FrameworkEvent StartGrowing = new();
    public FrameworkEvent StateChange = new();
    public FrameworkEvent StopGrowing = new(); // the plant is grown; an interruption by StopGrowth doesn't raise this
    public FrameworkEvent Destroyed = new(); // the soil was cleared
    public FrameworkEvent FruitCreated = new();
    public FrameworkEvent FruitRemoved = new(); // a fruit was picked

    protected bool hasStoppedGrowing; // this isn't saved, so after a load an interrupted plant starts from the first picture

    private AudioController? _growingSound;

    public event Action? OnStartGrowing;
    public event Action? OnStateChange;
    public event Action? OnStopGrowing;
    public event Action? OnDestroyed;
    public event Action? OnFruitCreated;
    public event Action? OnFruitRemoved;

    protected override void Start()
    {
        draggable = draggable.OrNone() ?? GetComponent<Draggable>();
        _growingSound = this.AllocateLoop(growSound);
        animator.OnAnimationEnd += ActionSpriteAnimator_OnAnimationEnd;
        WhenGone(RemoveEvents);
        ListenToPot();
        ListenToTaps();
        if (hasBeenSetup && !hasStartedGrowing) ShowPlant(false);

        // After a load, seeds that are hidden in the soil don't listen by themselves, and nobody listens to the fruits.
        foreach (Seed seed in GetComponentsBelow<Seed>(includeInactive: true)) seed.ListenTo(this);
        foreach (Draggable hanging in FruitParent.GetComponentsBelow<Draggable>(includeInactive: true)) ListenToFruit(hanging);
        ResumeGrowth();
    }

    /// <summary>Sows a plant. It grows after a call of <see cref="StartGrowth"/>.</summary>
    /// <param name="states">Pictures of the plant, from the sprout to the grown plant.</param>
    /// <param name="fruitTemplate">If it is null, the plant bears the same fruits as the one before.</param>
    /// <param name="fruitSetups">How each fruit hangs.</param>
    public void SetupPlant(Sprite[] states, GameObject? fruitTemplate, SeedBase.FruitSetup[] fruitSetups)
    {
        if (!IsEnabled) return;
        plantSpriteStates = states;
        if (animator is ActionSpriteAnimator pictures) pictures.sprites = states;
        else WarnOfAnimator();
        Sow(fruitTemplate, fruitSetups);
    }

    /// <summary>
    /// Sows a plant that has an object for each state, in place of a picture. The first one is seen at once. Nothing in the game calls
    /// this.
    /// </summary>
    public void SetupPlant(GameObject[] states, GameObject? fruitTemplate, SeedBase.FruitSetup[] fruitSetups)
    {
        if (!IsEnabled) return;
        plantGameObjectStates = states;
        if (animator is ActionGameObjectAnimator objects) objects.gameObjects = states;
        else WarnOfAnimator();
        ShowPlant(true);
        Sow(fruitTemplate, fruitSetups);
    }

    /// <summary>Lets the plant grow, from the sprout or from where it was interrupted.</summary>
    public virtual void StartGrowth()
    {
        if (!IsEnabled || isGrowing || grown) return;
        ShowPlant(true);
        if (!hasStoppedGrowing) animator.Display(newIndex: 0, newDirection: 1);
        hasStartedGrowing = true;
        isGrowing = true;
        hasStoppedGrowing = false;
        GoOnGrowing();
        EventPair.Raise(OnStartGrowing, StartGrowing);
    }

    /// <summary>
    /// Interrupts the growth until the next call of <see cref="StartGrowth"/>, which goes on from the present picture. A grown plant also
    /// stops growing new fruits in place of the picked ones. Nothing in the game calls this.
    /// </summary>
    public void StopGrowth()
    {
        CancelInvokes();
        _growingSound?.Stop();
        hasStoppedGrowing = true;
        isGrowing = false;
    }

    /// <summary>Lets the plant grow by one picture. Water also calls this, so that a watered plant grows faster.</summary>
    public void ChangeState()
    {
        if (!IsActiveAndEnabled) return; // a plant that is put away, as in a bag, waits
        animator.Execute();
        EventPair.Raise(OnStateChange, StateChange);
    }

    /// <summary>Clears the soil. The plant goes, with all fruits that still hang on it.</summary>
    public virtual void ResetPlant()
    {
        CancelInvokes();
        isGrowing = false; // before HidePlant, which ends the animation: a plant that still grew would then bear fruit
        DestroyFruits();
        HidePlant();
        grown = false;
        hasBeenSetup = false;
        hasStartedGrowing = false;
        hasStoppedGrowing = false;
        plantSpriteStates = [];
        _growingSound?.Stop();
        EventPair.Raise(OnDestroyed, Destroyed);
    }

    /// <summary>Stops the growth of the plant and of its next fruits.</summary>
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

    /// <summary>Ends the growth, because the last picture is shown. The plant bears its first fruits.</summary>
    protected virtual void ActionSpriteAnimator_OnAnimationEnd(object sender, int index, int length)
    {
        if (!isGrowing) return;
        CancelCalls(nameof(ChangeState));
        grown = true;
        isGrowing = false;
        CreateFruits(fruitPositions);
        _growingSound?.Stop();
        EventPair.Raise(OnStopGrowing, StopGrowing);
    }

    /// <summary>Clears the soil at a tap, if something was sown.</summary>
    protected virtual void Draggable_OnPointerTap()
    {
        if (!hasBeenSetup) return;
        destroyParticleEntity.OrNone()?.Play();
        ResetPlant();
    }

    private void ListenToPot()
    {
        WhenThrownAway(draggable, ResetPlant);
        if (draggable.OrNone()?.GetComponent<DraggableSocketHandler>() is not { } pot) return;

        // While the pot is in a bin, nothing can be sown.
        void EnterSocket(Socket socket) => SwitchIfBin(socket, isOn: false);
        pot.onReceivingBySocket += EnterSocket;
        WhenGone(() => pot.onReceivingBySocket -= EnterSocket);
        WhenTakenOut(pot, socket => SwitchIfBin(socket, isOn: true));
    }

    private void SwitchIfBin(Socket socket, bool isOn)
    {
        if (socket.HasTag(SocketTagValues.SANITARY_TRASHCAN)) IsEnabled = isOn;
    }

    private void ListenToTaps()
    {
        if (!destroyOnTap) return;
        if (draggable != null) WhenTapped(draggable, Draggable_OnPointerTap);
        else if (GetComponent<Clickable>() is { } bed) WhenTapped(bed, Draggable_OnPointerTap);
        else Debug.LogWarning($"{GetType().Name} Destroy on tap checked but no draggable!", this);
    }

    /// <summary>Goes on after a load, with what the plant did when the room was saved.</summary>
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
        CallRepeatedly(nameof(ChangeState), stateChangeInterval, stateChangeInterval);
        if (_growingSound is { IsPlaying: false }) _growingSound.Play();
    }

    private void Sow(GameObject? fruitTemplate, SeedBase.FruitSetup[] fruitSetups)
    {
        fruit = fruitTemplate.OrNone() ?? fruit;
        fruitPositions = fruitSetups;
        hasBeenSetup = true;
    }

    /// <summary>Goes back to the first picture, and hides it.</summary>
    private void HidePlant()
    {
        animator.ResetAnimation(updateVisualState: animator.AnimationStatesCount > 0);
        plantSpriteRenderer.OrNone()?.Sprite = null;
        ShowPlant(false); // otherwise, after a load, the animator would give the renderer its first picture again
    }

    private void ShowPlant(bool isShown) => plantSpriteRenderer.OrNone()?.GameObject.IsActiveSelf = isShown;

    private void WarnOfAnimator() => Debug.LogWarning($"{GetType().Name} wrong parameter type for current animator.", this);
}
