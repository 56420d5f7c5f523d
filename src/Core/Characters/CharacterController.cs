using System.Runtime.InteropServices;
using Framework.Custom;

namespace Framework.Extensions;

/// <summary>A person that the child carries about, who sits on a chair, sleeps in a bed and holds what fits a hand.</summary>
[Saved]
public sealed partial class CharacterController : CharacterBase, IShareableCategoryProvider
{
    private const float HANDS_FREE_AFTER = 0.5f; // seconds after a baby was taken off an arm
    private const float FURTHER_OUT = 0.15f; // units

    private static readonly List<CharacterController> _present = [];

    public SpriteRenderer? underwearTorso;
    public SpriteRenderer? underwearPelvis;
    public SpriteRenderer? underwearLegRight;
    public SpriteRenderer? underwearLegLeft;
    public Sprite? underwearLegStanding;
    public Sprite? underwearLegSitting;
    public Sprite? underwearTorsoSprite;
    public Sprite? underwearPelvisSprite;
    public bool showInMenu = true;

    private Limbs? _limbs;
    private CharacterFace? _face;
    private RoomManager? _roomManager;
    private InputManager? _inputManager;
    private DraggableSocketHandler? _socketHandler;
    private Draggable? _draggable;
    private EmotionsMenu? _emotionsMenu;
    private CharacterSnoringModule? _snoringModule;
    private CharacterFartingModule? _fartingModule;

    public event Action<CharacterController>? OnRemovedByDragFromMenu;
    public event Action<CharacterController>? OnAddedByDragToMenu;
    public event Action<CharacterController>? OnInitialized;

    /// <summary>All who can be seen just now, wherever they are.</summary>
    public static ReadOnlySpan<CharacterController> Present => CollectionsMarshal.AsSpan(_present);

    public bool isSleeping => state == CharacterState.Sleeping;

    /// <summary>The picture by which one sees who it is.</summary>
    internal SpriteRenderer? Eyes => _face.OrNone()?.visualData.eyes.OrNone();

    /// <summary>The same with the mouth.</summary>
    internal Bounds? Face =>
        Eyes is not { Bounds: var eyes } ? null
        : _face!.visualData.mouthOuter.OrNone() is { } mouth ? eyes.Including(mouth.Bounds)
        : eyes;

    public bool IsInSocket => _socketHandler != null && _socketHandler.InSocket;

    // That one is loud enough.
    private bool IsInSnoringBed => _socketHandler?.CurrentSocket.OrNone()?.GetComponent<CharactersSnoring>() is not null;

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _limbs = FindOwn<Limbs>();
        _face = FindOwn<CharacterFace>();
        socketData.handRight?.onReceivingHandlerBase += Grip.Close;
        socketData.handLeft?.onReceivingHandlerBase += Grip.Close;
        socketData.gloveRight?.onReceivedHandlerBase += PutOnBoth;
        socketData.gloveLeft?.onReceivedHandlerBase += PutOnBoth;
        _socketHandler = GetComponent<DraggableSocketHandler>();
        if (_socketHandler is null)
        {
            Debug.LogError("SocketHandler not found on CharacterController!", this);
            return;
        }
        if (!Furniture.IsForLying(_socketHandler.CurrentSocket)) ShowBody(true);

        _socketHandler.onReceivedBySocket += ReceivedIntoSocket;
        _socketHandler.onRemovedFromSocket += RemovedFromSocket;
        _socketHandler.overrideSnappingOffset += OverrideSnappingOffsetForSleeping;
        _draggable = GetComponent<Draggable>();
        _draggable?.onPointerDown += PointerDown;
        _draggable?.onPointerMoved += PointerMoved;
        _draggable?.shouldTryToDoPlacement += StaysWithoutASeat;
        FindUnderwear();
    }

    protected override void WhenEnabled()
    {
        _present.Add(this);
        PutOnUnderwear();
    }

    protected override void WhenDisabled() => _present.Remove(this);

    protected override void Start()
    {
        base.Start();
        if (ManagerRunner.FindManagerRunner(GameObject.Scene) is { } runner)
        {
            _roomManager = runner.GetManager<RoomManager>();
            _inputManager = runner.GetManager<InputManager>();
            _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
            if (runner.GetManager<MenuManager>()?.menuManagerData.OrNone()?.SetupCharacterContextMenu(this) is { } menu)
                _emotionsMenu = new EmotionsMenu(menu, Transform, _face?.emotions?.Length ?? 0);
        }
        socketData.handRight?.shouldReceiveSocketHandler += ShouldHandReceive;
        socketData.handLeft?.shouldReceiveSocketHandler += ShouldHandReceive;

        if (!IsInSocket) ChangeBodyState(CharacterState.Standing);
        else ShowState(); // who was left asleep snores on
        SetHandsToDefault();
        Socket_OutfitChange(null, null);
        PutOnUnderwear();
        if (_limbs != null && _limbs.Transform != Transform) _limbs.Transform.LocalPosition = default;
        OnInitialized?.Invoke(this);
    }

    protected override void Update(float seconds)
    {
        if (_inputManager != null && _limbs != null) Reaching.AimArms(this, _limbs, _inputManager);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        _emotionsMenu?.Release();
        socketData.handRight?.onReceivingHandlerBase -= Grip.Close;
        socketData.handLeft?.onReceivingHandlerBase -= Grip.Close;
        socketData.gloveRight?.onReceivedHandlerBase -= PutOnBoth;
        socketData.gloveLeft?.onReceivedHandlerBase -= PutOnBoth;
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        _socketHandler?.onReceivedBySocket -= ReceivedIntoSocket;
        _socketHandler?.onRemovedFromSocket -= RemovedFromSocket;
        _socketHandler?.overrideSnappingOffset -= OverrideSnappingOffsetForSleeping;
        _draggable?.onPointerDown -= PointerDown;
        _draggable?.onPointerMoved -= PointerMoved;
        _draggable?.shouldTryToDoPlacement -= StaysWithoutASeat;
        socketData.handRight?.shouldReceiveSocketHandler -= ShouldHandReceive;
        socketData.handLeft?.shouldReceiveSocketHandler -= ShouldHandReceive;
        StopSharingTaps();
        StopNoises();
    }

    public override void ChangeBodyState(CharacterState newState)
    {
        base.ChangeBodyState(newState);
        StopNoises();
        if (IsInSocket || !(state.IsSeated() || state.IsLying())) ShowState();
    }

    public int GetShareableCategory() => characterData.OrNone()?.GetMenuCategory() ?? Shareable.NO_CATEGORY;

    public void AddedToMenu() => OnAddedByDragToMenu?.Invoke(this);

    public void RemovedFromMenu()
    {
        UnfreezeLimbs();
        SetLimbsToDefault();
        SetMenuActive(true);
        EnableMouthSocket(forced: false);
        OnRemovedByDragFromMenu?.Invoke(this);
    }

    public void SetMenuActive(bool active) => _emotionsMenu?.SetActive(active);

    public void EnableEmotionsMenu() => SetMenuActive(true);

    public void DisableEmotionsMenu() => SetMenuActive(false);

    private void ReceivedIntoSocket(Socket socket)
    {
        if (Furniture.StateIn(socket) is { } taken)
        {
            if (taken.IsLying()) LetGoOfEverything();
            ChangeBodyState(taken);
            if (_draggable is { IsDropped: true }) ToysOnSeats.MakeRoom(_socketHandler!, socket);
        }
        else if (IsBabyOnArm(socket))
        {
            _draggable?.resetScaleAndRotationDuration = 0;
            FreezeLimbs();
        }
        _emotionsMenu?.CloseForced(silent: isSleeping);
    }

    private void RemovedFromSocket(Socket socket)
    {
        ChangeBodyState(CharacterState.Standing);
        if (!IsBabyOnArm(socket)) return;
        UnfreezeLimbs();
        CallLater(nameof(EnableHandSockets), HANDS_FREE_AFTER);
    }

    // A bed's snap point is its pillow.
    private Vector2 OverrideSnappingOffsetForSleeping(SocketBase socket, Vector2 offset) =>
        Furniture.IsForLying(socket as Socket) && Head is { } head
            ? offset with { Y = offset.Y - head.Transform.LocalY }
            : PlaceOnArm(socket, PlaceOnBench(socket as Socket, offset));

    // On a short arm it sits further out, or its head would hide an eye of whoever carries it.
    private static Vector2 PlaceOnArm(SocketBase arm, Vector2 offset)
    {
        if (arm.GetComponentAbove<CharacterBase>() is not { age: not CharacterAge.Adult } carrier) return offset;
        return offset with { X = offset.X + FURTHER_OUT * MathF.Sign(arm.Transform.X - carrier.Transform.X) };
    }

    // On one for several, each has a place to themselves, and hides nobody.
    private Vector2 PlaceOnBench(Socket? bench, Vector2 offset)
    {
        if (bench is not { maxAcceptedItems: > 1, DefaultCollider: { } area } || Furniture.StateIn(bench) is null) return offset;
        IEnumerable<SocketHandlerBase> others = bench.Elements.Where(other => other != null && other != _socketHandler);
        float x = BesideOthers.FindFreest(Transform.X, area.Bounds, bench.maxAcceptedItems, others);
        return offset with { X = x - bench.Transform.X };
    }

    private void PointerDown(DownInputData inputData) => _emotionsMenu?.Close();

    private void PointerMoved(DragInputData inputData)
    {
        _emotionsMenu?.Close();
        _emotionsMenu?.ReparentEmotionsMenu();
    }

    private bool StaysWithoutASeat(Vector2 finger, int pointerIndex, bool discarded) =>
        discarded || !_draggable!.WasDragged || _inputManager == null || !Seating.Seat(_draggable, finger, _inputManager);

    private void RoomManager_OnRoomBeforeSave(Room room) => _emotionsMenu?.ReparentEmotionsMenu();

    private bool IsBabyOnArm(Socket socket) =>
        age == CharacterAge.Baby && socket.GetComponentAbove<CharacterController>(includeInactive: true) != null;

    private void ShowState()
    {
        ShowBody(!state.IsLying());
        _emotionsMenu?.CanOpen = !state.IsLying();
        if (!state.IsLying())
        {
            socketData.outfit.OrNone()?.ListWhatItWasBuiltWith(); // asleep so far, they would be undressed for a frame
            PoseUnderwear();
        }
        _face.OrNone()?.ChangeEyes(); // a sleeper shuts them, and who laughs laughs on
        StartNoises();
    }

    [WhenGameEnds]
    private static void Reset() => _present.Clear();

    private void ShowBody(bool isShown)
    {
        if (Torso?.Transform.Parent is { } body && body != Transform) body.GameObject.IsActiveSelf = isShown;
    }

    private void StartNoises()
    {
        if (isSleeping && _snoringModule is null && !IsInSnoringBed)
        {
            _snoringModule = new CharacterSnoringModule();
            _snoringModule.Setup(this);
            _snoringModule.StartPlaying();
        }
        if (state == CharacterState.SittingOnToilet && _fartingModule is null)
        {
            _fartingModule = new CharacterFartingModule();
            _fartingModule.Setup(this);
            _fartingModule.StartPlaying();
        }
    }

    private void StopNoises()
    {
        _snoringModule?.Release();
        _fartingModule?.Release();
        _snoringModule = null;
        _fartingModule = null;
    }
}
