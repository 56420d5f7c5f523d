namespace Framework.Extensions;

/// <summary>
/// A balloon. At a mouth it grows breath by breath, until one is too many; from a helium machine it flies up, and whoever breathes
/// that in gets a high voice. A tap pops it.
/// </summary>
[Saved]
public partial class Balloon : Prop
{
    private const float startingInflateScale = 0.4f;
    private const float linearDrag = 0.5f;
    private const float heliumGravityScale = 0;
    private const float breathGravityScale = 0.3f;
    private const float BURST_SECONDS = 0.5f; // in which the pop is seen

    public SpriteRenderer? mainSpriteRenderer; // empty; a balloon without it comes filled with helium, and is not blown up
    public SpriteRenderer inflatedSpriteRenderer = null!;
    public SpriteRenderer? stringSpriteRenderer;
    public Sprite? defaultMainSprite;
    public Sprite? onBlowerSprite;
    public Sprite[] inflatedSprites = []; // it takes one each time that it is blown up
    public Color[] inflatedSpriteRendererColors = []; // and one of these
    public List<CharacterHandPosition> characterHandPositions = [];
    public ParticleSystemEntity? particleSystemEntity; // the pop
    public AudioClip? characterBlowSound;
    public AudioClip? characterDeflateSound;
    public AudioClip? machineBlowSound;
    public AudioClip? popSound;
    public float blowingSpeed = 1; // of its full size a second
    public float characterBlowDelay = 0.3f; // seconds before each breath
    public int characterBlowsNeeded = 2;
    public PhysicsMaterial2D? bounceMaterial; // while it is full of breath
    public bool inflatedWithHelium;
    public int currentCharacterBlowsNeeded = 2;
    public bool inflatedWithBreath;
    public bool firstStart = true;
    public bool shouldBeDestroyed; // it has popped

    private Draggable _draggable = null!;
    private DraggableSocketHandler _socketHandler = null!;
    private Rigidbody2D _body = null!;
    private FlatLightReceiver? _light;
    private RoomManager? _rooms;
    private AudioController? characterBlowAudioController;
    private AudioController? characterDeflateAudioController;
    private AudioController? machineBlowAudioController;
    private AudioController? popAudioController;
    private bool inPointer;

    public bool IsInflated => inflatedWithBreath || inflatedWithHelium;

    private bool IsInSocket => GetComponentAbove<Socket>(includeInactive: true) is not null;

    protected override void Start()
    {
        if (firstStart)
        {
            currentCharacterBlowsNeeded = characterBlowsNeeded;
            firstStart = false;
        }
        _rooms = ManagerRunner.Find<RoomManager>();
        BeforeSave(() =>
        {
            if (shouldBeDestroyed) DestroyDraggable();
            characterDeflateTweener?.Kill(complete: true);
        });
        if (Require<Draggable>() is not { } draggable || Require<DraggableSocketHandler>() is not { } handler) return;

        _draggable = draggable;
        _socketHandler = handler;
        _body = _draggable.draggableRigidbody2D;
        _body.LinearDrag = linearDrag;
        ListenToFingersAndSockets();
        characterBlowAudioController = this.AllocateHere(characterBlowSound);
        characterDeflateAudioController = this.AllocateHere(characterDeflateSound);
        machineBlowAudioController = this.AllocateHere(machineBlowSound);
        popAudioController = this.AllocateHere(popSound);
        popAudioController?.is3D = false;

        if (IsInflated) TakeUpAgain();
        else if (!inflatedSpriteRenderer.IsEnabled) Draggable_OnRespawned(_draggable); // left as it burst, it was back before it listened
        if (mainSpriteRenderer == null || (_light = Require<FlatLightReceiver>()) is null) return;
        _socketHandler.onOverSocketEnter += SocketHandler_OnOverSocketEnter;
        _socketHandler.onOverSocketExit += SocketHandler_OnOverSocketExit;
        WhenGone(() =>
        {
            _socketHandler.onOverSocketEnter -= SocketHandler_OnOverSocketEnter;
            _socketHandler.onOverSocketExit -= SocketHandler_OnOverSocketExit;
        });
    }

    /// <summary>It is gone, and comes back later where it belongs.</summary>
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

    private void ListenToFingersAndSockets()
    {
        WhenPressed(_draggable, Draggable_OnPointerDown);
        WhenTapped(_draggable, Draggable_OnPointerTap);
        WhenThrownAway(_draggable, Draggable_OnDestroyed);
        WhenPutAway(_socketHandler, SocketHandler_OnReceivedBySocket);
        WhenTakenOut(_socketHandler, SocketHandler_OnRemovedFromSocket);
        _draggable.onPointerUp += Draggable_OnPointerUp;
        _draggable.onRespawned += Draggable_OnRespawned;
        WhenGone(() =>
        {
            _draggable.onPointerUp -= Draggable_OnPointerUp;
            _draggable.onRespawned -= Draggable_OnRespawned;
        });
    }

    // Saved half blown up, it is full.
    private void TakeUpAgain()
    {
        _draggable.draggableCollider.IsEnabled = true;
        inflatedSpriteRenderer.Transform.LocalScale = Vector3.One;
        _draggable.CalculateColliders();
        if (!inflatedWithHelium) _body.GravityScale = breathGravityScale;
        else if (IsInSocket) _draggable.ignoreGravity = true;
        else Rise();
    }

    private void Draggable_OnPointerDown()
    {
        inPointer = true;
        StopFlying();
    }

    private void Draggable_OnPointerUp(UpInputData release)
    {
        inPointer = false;
        if (!release.isTap && inflatedWithHelium && !_socketHandler.InSocket) Rise();
    }

    private void Draggable_OnPointerTap()
    {
        if (IsInflated) Pop();
    }

    private void Draggable_OnDestroyed() => StopFlying(); // a bin has it

    private void Draggable_OnRespawned(Draggable draggable)
    {
        ShowPictures(true);
        if (mainSpriteRenderer != null)
        {
            Empty();
            return;
        }
        inflatedWithHelium = true;
        TakeUpAgain();
    }

    private void SocketHandler_OnReceivedBySocket(Socket socket)
    {
        StopFlying(); // it sets off before somebody reaches for it
        if (!inflatedWithHelium || socket.GetComponentAbove<CharacterController>() is not { } person) return;
        foreach (CharacterHandPosition place in characterHandPositions)
        {
            if (place.characterAge == person.characterData.OrNone()?.age) StartRoutine(IE_HangInHand(place.inHandLocalPosition, person));
        }
    }

    private void SocketHandler_OnRemovedFromSocket(Socket socket)
    {
        if (inflatedWithHelium && !inPointer) Rise();
    }

    private IEnumerator IE_HangInHand(Vector2 position, CharacterController person)
    {
        yield return Wait.EndOfFrame;
        Transform.LocalPosition = position.WithZ(0);
        if (person.GetComponentBelow<Limbs>() is { limbs: [_, _, var arm, ..] }) Transform.Angle = MathF.Abs(arm.defaultRotation);
    }

    private void Pop()
    {
        inflatedWithHelium = false;
        inflatedWithBreath = false;
        shouldBeDestroyed = true;
        popAudioController.OrNone()?.Play();
        particleSystemEntity.OrNone()?.Play();
        ManagerRunner.Find<InputManager>()?.DropInput(_draggable);
        _body.IsSimulated = false;
        _draggable.supportCollider.SharedMaterial = null;
        StopFlying();
        ShowPictures(false);
        CallLater(nameof(DestroyDraggable), BURST_SECONDS);
    }

    // By their own switch, which nothing else uses: so its shine and its shadow come back as they were.
    private void ShowPictures(bool areShown)
    {
        foreach (SpriteRenderer picture in GetComponentsBelow<SpriteRenderer>(includeInactive: true)) picture.IsEnabled = areShown;
    }

    /// <summary>Where it hangs in the hand of somebody of that age.</summary>
    [Saved]
    public class CharacterHandPosition
    {
        public CharacterAge characterAge;
        public Vector2 inHandLocalPosition; // from the hand
    }
}
