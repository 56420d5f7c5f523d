namespace Framework.Core.Managers;

/// <summary>Finds the thing under each finger that comes down, and tells it what the finger does until that is lifted.</summary>
[Manager(isUnique: true)]
public partial class InputManager : ManagerBase
{
    /// <summary>The layers in which things to press are looked for. Objects that collide only with their own kind are left out.</summary>
    public LayerMask raycastLayerMask = LayerMask.Default & ~LayerMask.Of(LayerTable.OBJECT_WITH_SELF);

    /// <summary>Whether a long press is a tap, too, if the finger stays in place. Small children tap like that.</summary>
    public bool fingersMayLinger;

    /// <summary>Asked about a thing and a place: if any listener says yes, a press there goes through the thing.</summary>
    public Interogation<IInput, Vector2> shouldIgnoreIInput = new();

    private const float LONGEST_PAUSE = 3; // seconds between two touches of a child who is busy with something

    private readonly Dictionary<int, IInput?> _inputData = []; // what each finger holds, by its id; null for a finger on the background
    private readonly List<int> _removeList = []; // the ids of fingers that are to let go later in this frame
    private readonly List<int> _boundInThisFrame = []; // the ids of fingers that came down in this frame
    private bool _disabledInputs;
    private float _lastTouched = float.NegativeInfinity; // when any finger last touched the screen
    private Camera? _inputCamera;
    private RoomManager? _roomManager;

    public delegate void PointerHoldDelegate(Vector2 position, int pointerID, int pointerIndex);

    public delegate void InputHandledDelegate();

    /// <summary>Raised when a finger moves that no thing keeps, so that it slides the room.</summary>
    public event PointerHoldDelegate? pointerBackground;

    public event PointerHoldDelegate? pointerBeforeDown;
    public event PointerHoldDelegate? pointerDown;
    public event PointerHoldDelegate? pointerUp;

    /// <summary>Raised in each frame after all fingers were handled.</summary>
    public event InputHandledDelegate? inputHandled;

    public override int Order => ManagerOrder.INPUT_MANAGER;

    /// <summary>What each finger holds, by its id; null for a finger on the background. Changes as fingers come and go.</summary>
    public Dictionary<int, IInput?> InputData => _inputData;

    public int InputsCount => _inputData.Count;

    /// <summary>Whether the child is in the middle of something. Gifts and other surprises wait meanwhile.</summary>
    public bool IsChildBusy => Time.Now - _lastTouched < LONGEST_PAUSE;

    /// <summary>Whether something lies over the room, such as the phone, a book or a question to a grown-up.</summary>
    public static bool IsRoomCovered => UserInterface.IsOver(Screen.Size / 2);

    public Camera? InputCamera => _inputCamera = _inputCamera.OrNone() ?? Camera.Main;

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        _inputCamera = Camera.Main;
        _roomManager = runner.GetManager<RoomManager>();

        // The manager outlives a restart of the game, and the old scene may have switched input off.
        _disabledInputs = false;
        _lastTouched = float.NegativeInfinity;
        _inputData.Clear();
        _removeList.Clear();
    }

    public override void HandleUpdate(ManagerRunner runner)
    {
        base.HandleUpdate(runner);

        // The view comes first: after the window has grown, a finger could otherwise carry a thing beyond the room's end.
        _roomManager?.GameCameraController.FollowScreenSize();
        if (Input.Touches.Length > 0) _lastTouched = Time.Now;
        PointerMultiInput();
        inputHandled?.Invoke();
    }

    public override void HandleLateUpdate(ManagerRunner runner)
    {
        base.HandleLateUpdate(runner);
        _boundInThisFrame.Clear();
        RunDrops();
    }

    public override void HandleReloadGame()
    {
        pointerBackground = null;
        pointerBeforeDown = null;
        pointerDown = null;
        pointerUp = null;
    }

    /// <summary>All things that fingers hold.</summary>
    public IInput[] GetInputs() => [.. _inputData.Values.OfType<IInput>()];

    public void ToggleInputs(bool active, bool drop = true)
    {
        _disabledInputs = !active;
        if (drop) DropAllInputs();
    }

    /// <summary>Makes every finger let go, late in this frame.</summary>
    public void DropAllInputs() => _removeList.AddRange(_inputData.Keys);

    /// <summary>Makes every finger let go at once, for a room must not be saved with something in hand.</summary>
    public void DropAllInputsNow()
    {
        DropAllInputs();
        RunDrops();
    }

    /// <summary>Makes the finger that holds a thing let go, late in this frame.</summary>
    public void DropInput(IInput input)
    {
        if (FindPointerOn(input) is { } pointerID) DropInput(pointerID);
    }

    public void DropInput(int pointerID) => _removeList.Add(pointerID);

    /// <summary>Gives the finger that holds a thing another one to hold. Returns false if no finger holds the old thing.</summary>
    public bool SwitchInput(IInput oldInput, IInput input, Vector3 worldPosition)
    {
        if (FindPointerOn(oldInput) is not { } pointerID)
        {
            Debug.Log($"{this} could not switch current input! Current inputs: <b>{InputsCount}</b>.");
            return false;
        }
        Discard(oldInput, pointerID);
        if (input.TakesOneFinger && FindPointerOn(input) is { } holder) TakeAway(holder); // another finger may hold the new thing already
        _inputData[pointerID] = input;
        input.PointerDown(worldPosition.XY(), pointerID, 0);
        return true;
    }

    /// <summary>Lets the finger that holds a thing slide the room from now on.</summary>
    internal void LetSlideRoom(IInput input)
    {
        if (FindPointerOn(input) is not { } pointerID) return;
        TakeAway(pointerID);
        _inputData[pointerID] = null;
    }

    /// <summary>Presses a thing with a finger that came down somewhere else, such as on a menu.</summary>
    public void AddExplicitInput(IInput? input, Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        ReleaseFormerFinger(pointerID);
        if (_inputData.TryAdd(pointerID, input)) _boundInThisFrame.Add(pointerID);
        input?.PointerDown(worldPosition, pointerID, pointerIndex);
        pointerDown?.Invoke(worldPosition, pointerID, pointerIndex);
    }

    /// <summary>Finds the thing that a finger at this place means. None if there is only the room.</summary>
    public IInput? GetObjectAtPosition(Vector2 worldPosition) => GetObjectBehind(null, worldPosition);

    /// <summary>Finds the thing that a finger at this place would mean if it held nothing there.</summary>
    /// <param name="held">What the finger holds.</param>
    /// <param name="passes">Tells which other things to leave out.</param>
    internal IInput? GetObjectBehind(Draggable? held, Vector2 worldPosition, Predicate<Component>? passes = null)
    {
        IBlocker[] near = IBlockerExtensions.CircleCastForBlockers(worldPosition, Sight.HAIR_REACH, raycastLayerMask).Blockers;
        if (held is not null) near = Array.FindAll(near, found => !((Component)found).IsChildOf(held));
        if (passes is not null) near = Array.FindAll(near, found => !passes((Component)found));
        return Aim.FindMeant(near, worldPosition, shouldIgnoreIInput.AnyTrue);
    }

    /// <summary>Finds the place in the world where a finger holds a thing. None if no finger does.</summary>
    internal Vector2? FindFingerOn(IInput input) =>
        FindPointerOn(input) is { } pointerID && Input.FindTouch(pointerID) is { } touch
            ? InputCamera?.ScreenToWorld(touch.Position)
            : null;

    private int? FindPointerOn(IInput input)
    {
        foreach ((int pointerID, IInput? target) in _inputData)
        {
            if (ReferenceEquals(target, input)) return pointerID;
        }
        return null;
    }

    // Works through a list that may grow meanwhile: a thing that is let go can make other fingers let go, too.
    private void RunDrops()
    {
        while (_removeList.Count > 0)
        {
            int pointerID = _removeList[0];
            _removeList.RemoveAt(0);
            if (_inputData.GetValueOrDefault(pointerID) is not null) TakeAway(pointerID);
        }
    }

    // If a finger was lifted while input was off, its id is still bound to a thing when another finger gets the same id. But an id that was
    // bound in this very frame belongs to the new finger: a menu may have bound it, as menus hear of a press first.
    private void ReleaseFormerFinger(int pointerID)
    {
        if (!_boundInThisFrame.Contains(pointerID)) TakeAway(pointerID);
    }

    private void TakeAway(int pointerID)
    {
        _removeList.RemoveAll(queued => queued == pointerID);
        if (_inputData.Remove(pointerID, out IInput? target)) Guarded.Call(() => Discard(target, pointerID), target as Object);
    }

    private static void Discard(IInput? target, int pointerID) =>
        target.OrNone()?.PointerUp(Vector2.Zero, pointerID, 0, discarded: true);
}
