namespace Framework.Core.Managers;

/// <summary>Binds each finger to the thing in front under it, and passes on what that finger does until it leaves.</summary>
[Manager(isUnique: true)]
public partial class InputManager : ManagerBase
{
    /// <summary>Where things to press and zones are looked for. What meets only its own kind is never picked.</summary>
    public LayerMask raycastLayerMask = LayerMask.Default & ~LayerMask.Of(LayerTable.OBJECT_WITH_SELF);

    /// <summary>A finger that stays where it came down taps, however long: small ones do. One that slides the room does not.</summary>
    public bool fingersMayLinger;

    /// <summary>Any yes lets a press at that place pass through the target.</summary>
    public Interogation<IInput, Vector2> shouldIgnoreIInput = new();

    private const float PAUSE_FOR_THOUGHT = 3; // seconds; less lies between two steps of one deed

    private readonly Dictionary<int, IInput?> _inputData = []; // a finger on the background is bound to nothing
    private readonly List<int> _removeList = [];
    private readonly List<int> _justBound = []; // the fingers that were bound in this frame
    private bool _disabledInputs;
    private float _lastTouched = float.NegativeInfinity;
    private Camera? _inputCamera;
    private RoomManager? _roomManager;

    public delegate void PointerHoldDelegate(Vector2 position, int pointerID, int pointerIndex);

    public delegate void InputHandledDelegate();

    /// <summary>A finger has moved, and nothing took its hold.</summary>
    public event PointerHoldDelegate? pointerBackground;

    public event PointerHoldDelegate? pointerBeforeDown;
    public event PointerHoldDelegate? pointerDown;
    public event PointerHoldDelegate? pointerUp;

    /// <summary>This frame's fingers have been dealt with.</summary>
    public event InputHandledDelegate? inputHandled;

    public override int Order => ManagerOrder.INPUT_MANAGER;

    /// <summary>What each finger holds, by its id: the live map.</summary>
    public Dictionary<int, IInput?> InputData => _inputData;

    public int InputsCount => _inputData.Count;

    /// <summary>The child is in the middle of something: what only wants to be seen waits.</summary>
    public bool IsChildBusy => Time.Now - _lastTouched < PAUSE_FOR_THOUGHT;

    /// <summary>Something lies over the room, as the phone, a book or a question to a grown-up does.</summary>
    public static bool IsRoomCovered => UserInterface.IsOver(Screen.Size / 2);

    public Camera? InputCamera => _inputCamera = _inputCamera.OrNone() ?? Camera.Main;

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        _inputCamera = Camera.Main;
        _roomManager = runner.GetManager<RoomManager>();

        // This one asset outlives a reload, and the old scene may have switched input off until its last frame.
        _disabledInputs = false;
        _lastTouched = float.NegativeInfinity;
        _inputData.Clear();
        _removeList.Clear();
    }

    public override void HandleUpdate(ManagerRunner runner)
    {
        base.HandleUpdate(runner);

        // First, or a finger in a window that has just grown would carry its thing beyond the room's end.
        _roomManager?.GameCameraController.FollowScreenSize();
        if (Input.Touches.Length > 0) _lastTouched = Time.Now;
        PointerMultiInput();
        inputHandled?.Invoke();
    }

    public override void HandleLateUpdate(ManagerRunner runner)
    {
        base.HandleLateUpdate(runner);
        _justBound.Clear();
        RunDrops();
    }

    public override void HandleReloadGame() => pointerBackground = pointerBeforeDown = pointerDown = pointerUp = null;

    /// <summary>All that fingers hold.</summary>
    public IInput[] GetInputs() => [.. _inputData.Values.OfType<IInput>()];

    public void ToggleInputs(bool active, bool drop = true)
    {
        _disabledInputs = !active;
        if (drop) DropAllInputs();
    }

    /// <summary>Makes every finger let go, late in this frame.</summary>
    public void DropAllInputs() => _removeList.AddRange(_inputData.Keys);

    /// <summary>Makes every finger let go before the call returns: a room is never saved with something in hand.</summary>
    public void DropAllInputsNow()
    {
        DropAllInputs();
        RunDrops();
    }

    /// <summary>Makes the first finger that holds it let go, late in this frame.</summary>
    public void DropInput(IInput input)
    {
        if (FindPointerOn(input) is { } pointerID) DropInput(pointerID);
    }

    public void DropInput(int pointerID) => _removeList.Add(pointerID);

    /// <summary>Puts another thing into the finger that holds the old one, at once; false if none does.</summary>
    public bool SwitchInput(IInput oldInput, IInput input, Vector3 worldPosition)
    {
        if (FindPointerOn(oldInput) is not { } pointerID)
        {
            Debug.Log($"{this} could not switch current input! Current inputs: <b>{InputsCount}</b>.");
            return false;
        }
        Discard(oldInput, pointerID);
        if (input.TakesOneFinger && FindPointerOn(input) is { } holder) TakeAway(holder); // it was pulled by both of its twins
        _inputData[pointerID] = input;
        input.PointerDown(worldPosition.XY(), pointerID, 0);
        return true;
    }

    /// <summary>The finger that holds it goes on on the background, and slides the room.</summary>
    internal void PassToRoom(IInput input)
    {
        if (FindPointerOn(input) is not { } pointerID) return;
        TakeAway(pointerID);
        _inputData[pointerID] = null;
    }

    /// <summary>Presses a thing with a finger that came down somewhere else, such as on a menu.</summary>
    public void AddExplicitInput(IInput? input, Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        LetGoOfLast(pointerID);
        if (_inputData.TryAdd(pointerID, input)) _justBound.Add(pointerID);
        input?.PointerDown(worldPosition, pointerID, pointerIndex);
        pointerDown?.Invoke(worldPosition, pointerID, pointerIndex);
    }

    /// <summary>What a press at that place means; nothing if it is the room.</summary>
    public IInput? GetObjectAtPosition(Vector2 worldPosition) => GetObjectBehind(null, worldPosition);

    /// <summary>What it would mean if no finger held that thing there.</summary>
    /// <param name="passes">Whom or what the finger points past.</param>
    internal IInput? GetObjectBehind(Draggable? held, Vector2 worldPosition, Predicate<Component>? passes = null)
    {
        IBlocker[] near = IBlockerExtensions.CircleCastForBlockers(worldPosition, Sight.HAIR, raycastLayerMask).Blockers;
        if (held is not null) near = Array.FindAll(near, found => !((Component)found).IsChildOf(held));
        if (passes is not null) near = Array.FindAll(near, found => !passes((Component)found));
        return Aim.FindMeant(near, worldPosition, shouldIgnoreIInput.AnyTrue);
    }

    /// <summary>The point of the world under the finger that holds it.</summary>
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

    // A target that is let go may queue further drops.
    private void RunDrops()
    {
        while (_removeList.Count > 0)
        {
            int pointerID = _removeList[0];
            _removeList.RemoveAt(0);
            if (_inputData.GetValueOrDefault(pointerID) is not null) TakeAway(pointerID);
        }
    }

    // An id is still bound if its last finger was lifted while input was off. A menu, which hears of a press before we do, may have
    // bound it rightly.
    private void LetGoOfLast(int pointerID)
    {
        if (!_justBound.Contains(pointerID)) TakeAway(pointerID);
    }

    private void TakeAway(int pointerID)
    {
        _removeList.RemoveAll(queued => queued == pointerID);
        if (_inputData.Remove(pointerID, out IInput? target)) Guarded.Call(() => Discard(target, pointerID), target as Object);
    }

    private static void Discard(IInput? target, int pointerID) =>
        target.OrNone()?.PointerUp(Vector2.Zero, pointerID, 0, discarded: true);
}
