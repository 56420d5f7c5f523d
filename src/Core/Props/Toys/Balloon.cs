namespace Framework.Extensions;

/// <summary>
/// A balloon. Held at somebody's mouth, it grows with each breath, and one breath too many bursts it. A machine can fill it with helium.
/// Then it rises when it is let go, and somebody who breathes the helium in gets a high voice. A tap bursts a full balloon. After a while,
/// a burst balloon comes back where it first was.
/// </summary>
/// <remarks>
/// Balloon.Filling.cs has what happens at mouths and on the machine, and Balloon.Rising.cs the flight.
/// </remarks>
[Saved]
public partial class Balloon : Prop
{
    private const float BREATH_GRAVITY_SCALE = 0.3f; // of a balloon that is full of breath, and so sinks slowly
    private const float DRAG = 0.5f;
    private const float BURST_SECONDS = 0.5f; // that the burst is seen

    public SpriteRenderer? mainSpriteRenderer; // the empty balloon; null if this balloon is never empty, but always full of helium
    public SpriteRenderer inflatedSpriteRenderer = null!; // the balloon while it grows or is full
    public SpriteRenderer? stringSpriteRenderer; // the string, which an empty balloon doesn't show
    public Sprite? defaultMainSprite; // the empty balloon
    public Sprite? onBlowerSprite; // the empty balloon on the machine
    public Sprite[] inflatedSprites = []; // the shapes, one of which it takes each time that it is blown up
    public Color[] inflatedSpriteRendererColors = []; // the colours, one of which it takes each time that it is blown up
    public List<CharacterHandPosition> characterHandPositions = [];
    public ParticleSystemEntity? particleSystemEntity; // plays when it bursts
    public AudioClip? characterBlowSound;
    public AudioClip? characterDeflateSound;
    public AudioClip? machineBlowSound;
    public AudioClip? popSound;
    public float blowingSpeed = 1; // how much it grows in a second, as a share of its full size
    public float characterBlowDelay = 0.3f; // seconds before each breath
    public int characterBlowsNeeded = 2; // breaths that fill an empty balloon
    public PhysicsMaterial2D? bounceMaterial; // while it is full of breath

    public bool inflatedWithHelium; // see Filling; content sets this for a balloon that is full from the beginning
    public int currentCharacterBlowsNeeded = 2; // breaths until it is full; 0 or less if it has no room for more
    public bool inflatedWithBreath; // see Filling
    public bool firstStart = true; // currentCharacterBlowsNeeded isn't set yet
    public bool shouldBeDestroyed; // it has burst, and is about to be taken away

    private Draggable _draggable = null!;
    private DraggableSocketHandler _socketHandler = null!;
    private Rigidbody2D _body = null!;
    private FlatLightReceiver? _light;
    private RoomManager? _rooms;
    private AudioController? _breathSound;
    private AudioController? _deflatingSound;
    private AudioController? _machineSound;
    private AudioController? _burstSound;
    private bool _isHeld; // by a finger

    /// <summary>What a balloon is full of. Nothing, if it is empty, half full or burst.</summary>
    private enum Gas { Nothing, Breath, Helium }

    /// <summary>Whether the balloon is full.</summary>
    public bool IsInflated => Filling != Gas.Nothing;

    /// <summary>
    /// What the balloon is full of. This is set when the last breath or the machine begins to fill it, and reset when somebody begins to
    /// breathe the helium in. The size of the balloon follows bit by bit.
    /// </summary>
    private Gas Filling
    {
        get => inflatedWithHelium ? Gas.Helium : inflatedWithBreath ? Gas.Breath : Gas.Nothing;
        set
        {
            inflatedWithHelium = value == Gas.Helium;
            inflatedWithBreath = value == Gas.Breath;
        }
    }

    private bool IsAlwaysFull => mainSpriteRenderer == null;

    private bool IsInSocket => GetComponentAbove<Socket>(includeInactive: true) is not null;

    protected override void Start()
    {
        if (firstStart)
        {
            currentCharacterBlowsNeeded = characterBlowsNeeded;
            firstStart = false;
        }
        _rooms = ManagerRunner.Find<RoomManager>();
        BeforeSave(ComeToRest);
        if (Require<Draggable>() is not { } draggable || Require<DraggableSocketHandler>() is not { } handler) return;

        _draggable = draggable;
        _socketHandler = handler;
        _body = _draggable.draggableRigidbody2D;
        _body.LinearDrag = DRAG;
        ListenToFingersAndSockets();
        if (!IsAlwaysFull) ListenToMouths();
        AllocateSounds();

        // A balloon that was saved as it burst may have come back already, before this component could listen to that. Then its pictures
        // are still hidden.
        bool isBackUnseen = !IsInflated && !inflatedSpriteRenderer.IsEnabled;
        if (IsInflated) GoOnFull();
        else if (isBackUnseen) ComeBack(_draggable);
    }

    /// <summary>Takes away a balloon that has burst or flown off. It comes back later where it first was.</summary>
    public void DestroyDraggable()
    {
        CancelCalls(nameof(DestroyDraggable));
        _draggable.DestroyMe(forever: false, scaleDown: true, deactivate: true);
        shouldBeDestroyed = false;
    }

    private T? Require<T>() where T : Component
    {
        T? part = GetComponent<T>();
        if (part is null) Debug.LogError($"Balloon requires a {typeof(T).Name} in order to work", this);
        return part;
    }

    private void AllocateSounds()
    {
        _breathSound = this.AllocateHere(characterBlowSound);
        _deflatingSound = this.AllocateHere(characterDeflateSound);
        _machineSound = this.AllocateHere(machineBlowSound);
        _burstSound = this.AllocateHere(popSound);
        _burstSound?.is3D = false;
    }

    private void ListenToFingersAndSockets()
    {
        WhenPressed(_draggable, TakeInFinger);
        WhenTapped(_draggable, BurstIfFull);
        WhenThrownAway(_draggable, StopFlying);
        WhenPutAway(_socketHandler, ComeIntoSocket);
        WhenTakenOut(_socketHandler, LeaveSocket);
        _draggable.onPointerUp += LetGo;
        _draggable.onRespawned += ComeBack;
        WhenGone(() =>
        {
            _draggable.onPointerUp -= LetGo;
            _draggable.onRespawned -= ComeBack;
        });
    }

    private void ComeToRest()
    {
        if (shouldBeDestroyed) DestroyDraggable();
        _deflating?.Kill(complete: true);
    }

    /// <summary>
    /// Goes on as a full balloon, at the start of a visit or when it has come back. One that was saved while it grew is full as well.
    /// </summary>
    private void GoOnFull()
    {
        _draggable.draggableCollider.IsEnabled = true;
        inflatedSpriteRenderer.Transform.LocalScale = Vector3.One;
        _draggable.CalculateColliders();
        if (Filling == Gas.Breath) _body.GravityScale = BREATH_GRAVITY_SCALE;
        else if (IsInSocket) _draggable.ignoreGravity = true;
        else Rise();
    }

    private void TakeInFinger()
    {
        _isHeld = true;
        StopFlying();
    }

    private void LetGo(UpInputData release)
    {
        _isHeld = false;
        if (!release.isTap && Filling == Gas.Helium && !_socketHandler.InSocket) Rise();
    }

    private void BurstIfFull()
    {
        if (IsInflated) Burst();
    }

    private void ComeBack(Draggable draggable)
    {
        ShowPictures(true);
        if (IsAlwaysFull)
        {
            Filling = Gas.Helium;
            GoOnFull();
        }
        else
        {
            Empty();
        }
    }

    private void ComeIntoSocket(Socket socket)
    {
        StopFlying(); // a balloon that is let go rises at once, even if a hand then takes it
        if (Filling != Gas.Helium || socket.GetComponentAbove<CharacterController>() is not { } person) return;
        foreach (CharacterHandPosition position in characterHandPositions)
        {
            bool isForThisAge = position.characterAge == person.characterData.OrNone()?.age;
            if (isForThisAge) StartRoutine(IE_FloatAboveHand(position.inHandLocalPosition, person));
        }
    }

    private void LeaveSocket(Socket socket)
    {
        if (Filling == Gas.Helium && !_isHeld) Rise();
    }

    /// <summary>
    /// Puts the balloon above the hand that holds its string, and lets it lean as an arm at rest does. Both arms lean equally far, to
    /// either side.
    /// </summary>
    private IEnumerator IE_FloatAboveHand(Vector2 position, CharacterController person)
    {
        yield return Wait.EndOfFrame; // the socket places the balloon later in this frame
        Transform.LocalPosition = position.WithZ(0);
        Limbs.Module[]? limbs = person.GetComponentBelow<Limbs>()?.limbs;
        if (limbs?.Length > Reaching.LEFT_ARM) Transform.Angle = MathF.Abs(limbs[Reaching.LEFT_ARM].defaultRotation);
    }

    private void Burst()
    {
        Filling = Gas.Nothing;
        shouldBeDestroyed = true;
        _burstSound.OrNone()?.Play();
        particleSystemEntity.OrNone()?.Play();
        ManagerRunner.Find<InputManager>()?.DropInput(_draggable);
        _body.IsSimulated = false;
        _draggable.supportCollider.SharedMaterial = null;
        StopFlying();
        ShowPictures(false);
        CallLater(nameof(DestroyDraggable), BURST_SECONDS);
    }

    /// <summary>
    /// Hides or shows all pictures by their renderers. Whether their objects are active stays as it is, so that the right ones are seen
    /// again later.
    /// </summary>
    private void ShowPictures(bool areShown)
    {
        foreach (SpriteRenderer picture in GetComponentsBelow<SpriteRenderer>(includeInactive: true)) picture.IsEnabled = areShown;
    }

    /// <summary>Where a balloon full of helium floats when somebody of one age holds its string.</summary>
    [Saved]
    public class CharacterHandPosition
    {
        public CharacterAge characterAge;
        public Vector2 inHandLocalPosition; // units from the hand
    }
}
