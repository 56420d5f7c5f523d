using System.Runtime.InteropServices;

namespace Framework.Extensions;

/// <summary>
/// A person of the game. The child carries them about, dresses them, hands them things, seats them on chairs and lays them into beds.
/// </summary>
[Saved]
public sealed partial class CharacterController : CharacterBase, IShareableCategoryProvider
{
    private static readonly List<CharacterController> _present = [];

    // The renderers of the underwear, and the pictures that they show. The legs have one picture for each pose.
    public SpriteRenderer? underwearTorso;
    public SpriteRenderer? underwearPelvis;
    public SpriteRenderer? underwearLegRight;
    public SpriteRenderer? underwearLegLeft;
    public Sprite? underwearLegStanding;
    public Sprite? underwearLegSitting;
    public Sprite? underwearTorsoSprite;
    public Sprite? underwearPelvisSprite;

    public bool showInMenu = true; // whether the strip of people offers this person

    private Limbs? _limbs;
    private CharacterFace? _face;
    private RoomManager? _roomManager;
    private InputManager? _inputManager;
    private DraggableSocketHandler? _socketHandler; // puts this person into sockets, such as seats
    private Draggable? _draggable;
    private EmotionsMenu? _emotionsMenu;

    /// <summary>The child has pulled this person out of the strip of people.</summary>
    public event Action<CharacterController>? OnRemovedByDragFromMenu;

    /// <summary>The child has put this person into the strip of people.</summary>
    public event Action<CharacterController>? OnAddedByDragToMenu;

    /// <summary>This person has started: their pose, hands, clothes and menu are ready.</summary>
    public event Action<CharacterController>? OnInitialized;

    /// <summary>All people who are active now, in any scene.</summary>
    public static ReadOnlySpan<CharacterController> Present => CollectionsMarshal.AsSpan(_present);

    public bool isSleeping => state == CharacterState.Sleeping;

    public bool IsInSocket => _socketHandler != null && _socketHandler.InSocket;

    internal SpriteRenderer? Eyes => _face.OrNone()?.visualData.eyes.OrNone();

    /// <summary>The area of the eyes and the mouth. Other things keep clear of it, so that one sees who this is.</summary>
    internal Bounds? Face
    {
        get
        {
            if (Eyes is not { } eyes) return null;
            SpriteRenderer? mouth = _face!.visualData.mouthOuter.OrNone();
            return mouth is null ? eyes.Bounds : eyes.Bounds.Including(mouth.Bounds);
        }
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _limbs = FindOwn<Limbs>();
        _face = FindOwn<CharacterFace>();
        ListenToHands();
        _socketHandler = GetComponent<DraggableSocketHandler>();
        if (_socketHandler is null)
        {
            Debug.LogError("SocketHandler not found on CharacterController!", this);
            return;
        }
        bool isUnderBlanket = Furniture.IsForLying(_socketHandler.CurrentSocket);
        if (!isUnderBlanket) ShowBody(true); // a blanket may have hidden it before a save
        _draggable = GetComponent<Draggable>();
        ListenToCarrying();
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
        if (ManagerRunner.FindManagerRunner(GameObject.Scene) is { } runner) FindManagers(runner);
        socketData.handRight?.shouldReceiveSocketHandler += ShouldHandReceive;
        socketData.handLeft?.shouldReceiveSocketHandler += ShouldHandReceive;

        if (IsInSocket) ShowState(); // somebody who was saved asleep sleeps on
        else ChangeBodyState(CharacterState.Standing);
        SetHandsToDefault();
        UpdateForClothes();
        PutBodyInPlace();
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
        StopListeningToHands();
        StopListeningToCarrying();
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        socketData.handRight?.shouldReceiveSocketHandler -= ShouldHandReceive;
        socketData.handLeft?.shouldReceiveSocketHandler -= ShouldHandReceive;
        StopSharingTaps();
        StopNoises();
    }

    public override void ChangeBodyState(CharacterState newState)
    {
        base.ChangeBodyState(newState);
        StopNoises();
        bool isWhereStateBelongs = IsInSocket || newState == CharacterState.Standing; // nobody snores or is under a blanket in mid-air
        if (isWhereStateBelongs) ShowState();
    }

    public int GetShareableCategory() => characterData.OrNone()?.GetMenuCategory() ?? Shareable.NO_CATEGORY;

    /// <summary>Tells others that the child has put this person into the strip of people.</summary>
    public void AddedToMenu() => OnAddedByDragToMenu?.Invoke(this);

    /// <summary>Makes this person lively again after the child has pulled them out of the strip of people.</summary>
    public void RemovedFromMenu()
    {
        UnfreezeLimbs();
        SetLimbsToDefault();
        SetMenuActive(true);
        EnableMouthSocket(forced: false);
        OnRemovedByDragFromMenu?.Invoke(this);
    }

    /// <summary>Sets whether a tap on this person opens the menu of their moods and clothes.</summary>
    public void SetMenuActive(bool active) => _emotionsMenu?.SetActive(active);

    public void EnableEmotionsMenu() => SetMenuActive(true);

    public void DisableEmotionsMenu() => SetMenuActive(false);

    private void ListenToHands()
    {
        socketData.handRight?.onReceivingHandlerBase += Grip.PlaceInHand;
        socketData.handLeft?.onReceivingHandlerBase += Grip.PlaceInHand;

        // The other pairs, which are shoes, come through SocketReceived. That isn't called for gloves.
        socketData.gloveRight?.onReceivedHandlerBase += PutOnOther;
        socketData.gloveLeft?.onReceivedHandlerBase += PutOnOther;
    }

    private void StopListeningToHands()
    {
        socketData.handRight?.onReceivingHandlerBase -= Grip.PlaceInHand;
        socketData.handLeft?.onReceivingHandlerBase -= Grip.PlaceInHand;
        socketData.gloveRight?.onReceivedHandlerBase -= PutOnOther;
        socketData.gloveLeft?.onReceivedHandlerBase -= PutOnOther;
    }

    private void ListenToCarrying()
    {
        _socketHandler?.onReceivedBySocket += ReceivedIntoSocket;
        _socketHandler?.onRemovedFromSocket += RemovedFromSocket;
        _socketHandler?.overrideSnappingOffset += FitIntoSocket;
        _draggable?.onPointerDown += PointerDown;
        _draggable?.onPointerMoved += PointerMoved;
        _draggable?.shouldTryToDoPlacement += SeatOrLetLand;
    }

    private void StopListeningToCarrying()
    {
        _socketHandler?.onReceivedBySocket -= ReceivedIntoSocket;
        _socketHandler?.onRemovedFromSocket -= RemovedFromSocket;
        _socketHandler?.overrideSnappingOffset -= FitIntoSocket;
        _draggable?.onPointerDown -= PointerDown;
        _draggable?.onPointerMoved -= PointerMoved;
        _draggable?.shouldTryToDoPlacement -= SeatOrLetLand;
    }

    private void FindManagers(ManagerRunner runner)
    {
        _roomManager = runner.GetManager<RoomManager>();
        _inputManager = runner.GetManager<InputManager>();
        _roomManager?.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        if (runner.GetManager<MenuManager>()?.menuManagerData.OrNone()?.SetupCharacterContextMenu(this) is { } menu)
            _emotionsMenu = new EmotionsMenu(menu, Transform, moodCount: _face?.emotions?.Length ?? 0);
    }

    /// <summary>Puts the body where it belongs on this object. It may have been saved while it was moved, such as by floating.</summary>
    private void PutBodyInPlace()
    {
        bool isBodyAnObjectOfItsOwn = _limbs != null && _limbs.Transform != Transform;
        if (isBodyAnObjectOfItsOwn) _limbs!.Transform.LocalPosition = default;
    }

    private void PointerDown(DownInputData inputData) => _emotionsMenu?.Close();

    private void PointerMoved(DragInputData inputData)
    {
        _emotionsMenu?.Close();
        _emotionsMenu?.ReparentEmotionsMenu(); // an open menu is a part of the room, and wouldn't come along
    }

    /// <summary>Makes an open menu a part of this person again, so that it is saved with them, and not with the room.</summary>
    private void RoomManager_OnRoomBeforeSave(Room room) => _emotionsMenu?.ReparentEmotionsMenu();

    /// <summary>Makes the body, the face, the menu and the noises suit the present state.</summary>
    private void ShowState()
    {
        bool isLying = state.IsLying();
        ShowBody(!isLying);
        _emotionsMenu?.AllowOpening(!isLying);
        if (!isLying)
        {
            // The body of somebody who has slept since the room was loaded was hidden until now. So its outfit socket hasn't started, and
            // doesn't know the clothes that it holds. Without them, the underwear would be shown for a moment.
            socketData.outfit.OrNone()?.TakeBuiltInItems();
            PoseUnderwear();
        }
        _face.OrNone()?.ChangeEyes();
        StartNoises();
    }

    /// <summary>Shows or hides all below the head.</summary>
    private void ShowBody(bool isShown)
    {
        if (Torso?.Transform.Parent is { } body && body != Transform) body.GameObject.IsActiveSelf = isShown;
    }

    [WhenGameEnds]
    private static void Reset() => _present.Clear();
}
