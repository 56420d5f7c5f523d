namespace Framework.Core.Managers;

/// <summary>
/// Connects fingers with things. When a finger comes down, this finds the thing that the finger means, and tells that thing what the finger
/// does until it is lifted. A finger on nothing slides the room.
/// </summary>
/// <remarks>
/// A "pointer" is a finger or the mouse, and an "input" is a thing that it can press. This file has all that other code asks of the
/// manager. In <c>InputManager.Fingers.cs</c>, the touches of each frame are handled. What is to be dropped in a frame is dropped at its
/// end, after all things have been updated.
/// </remarks>
[Manager(isUnique: true)]
public partial class InputManager : ManagerBase
{
    /// <summary>The layers in which things to press are looked for. Objects that collide only with their own kind are left out.</summary>
    public LayerMask raycastLayerMask = LayerMask.Default & ~LayerMask.Of(LayerTable.OBJECT_WITH_SELF);

    /// <summary>Whether a long press counts as a tap, too, if the finger stays in place. Small children tap like that.</summary>
    public bool fingersMayLinger;

    /// <summary>Asks whether a press at a place goes through a thing, to what lies behind. It does if any listener says yes.</summary>
    public Interogation<IInput, Vector2> shouldIgnoreIInput = new();

    private const float LONGEST_PAUSE = 3; // seconds between two touches of a child who is busy with something

    // What each finger presses, by the finger's id. For a finger on the background, this is null. A finger that isn't in here does nothing
    // until it is lifted.
    private readonly Dictionary<int, IInput?> _heldByFinger = [];
    private readonly List<int> _fingersToDrop = []; // the ids of fingers that will let go later in this frame
    private readonly List<int> _newFingers = []; // the ids of fingers that came down in this frame
    private bool _isOff;
    private float _lastTouchTime = float.NegativeInfinity;
    private Camera? _inputCamera;
    private RoomManager? _roomManager;

    public delegate void PointerHoldDelegate(Vector2 position, int pointerID, int pointerIndex);

    public delegate void InputHandledDelegate();

    /// <summary>A finger moves that slides the room.</summary>
    public event PointerHoldDelegate? pointerBackground;

    /// <summary>A finger has come down over the room. It is not known yet which thing it means.</summary>
    public event PointerHoldDelegate? pointerBeforeDown;

    /// <summary>A finger has pressed a thing or the background.</summary>
    public event PointerHoldDelegate? pointerDown;

    public event PointerHoldDelegate? pointerUp;

    /// <summary>All fingers of this frame were handled.</summary>
    public event InputHandledDelegate? inputHandled;

    public override int Order => ManagerOrder.INPUT_MANAGER;

    /// <summary>
    /// What each finger holds, by the finger's id. It is null for a finger on the background. This is no copy: it changes as fingers come
    /// and go.
    /// </summary>
    public Dictionary<int, IInput?> InputData => _heldByFinger;

    public int InputsCount => _heldByFinger.Count;

    /// <summary>Whether the child has just touched something, and will probably go on. Gifts and other surprises wait meanwhile.</summary>
    public bool IsChildBusy => Time.Now - _lastTouchTime < LONGEST_PAUSE;

    /// <summary>
    /// Whether something lies over the room, such as the phone, a book or a question for a grown-up. Only what covers the middle of the
    /// screen counts.
    /// </summary>
    public static bool IsRoomCovered => UserInterface.IsOver(Screen.Size / 2);

    public Camera? InputCamera => _inputCamera = _inputCamera.OrNone() ?? Camera.Main;

    public override void HandleAwake(ManagerRunner runner)
    {
        base.HandleAwake(runner);
        _inputCamera = Camera.Main;
        _roomManager = runner.GetManager<RoomManager>();

        // The manager stays when the game restarts. Input may have been off, or fingers on things, at the end of the last game. The list of
        // new fingers is cleared in each frame anyway.
        _isOff = false;
        _lastTouchTime = float.NegativeInfinity;
        _heldByFinger.Clear();
        _fingersToDrop.Clear();
    }

    public override void HandleUpdate(ManagerRunner runner)
    {
        base.HandleUpdate(runner);

        // The view is fitted to the window before the fingers are handled. If the window has grown, a finger could otherwise carry a thing
        // beyond the room's end.
        _roomManager?.GameCameraController.FollowScreenSize();
        if (Input.Touches.Length > 0) _lastTouchTime = Time.Now;
        PointerMultiInput();
        inputHandled?.Invoke();
    }

    public override void HandleLateUpdate(ManagerRunner runner)
    {
        base.HandleLateUpdate(runner);
        _newFingers.Clear();
        RunDrops();
    }

    /// <summary>Forgets the listeners of the game that ends, but for those of <see cref="inputHandled"/>.</summary>
    public override void HandleReloadGame()
    {
        pointerBackground = null;
        pointerBeforeDown = null;
        pointerDown = null;
        pointerUp = null;
    }

    /// <summary>Returns all things that fingers hold.</summary>
    public IInput[] GetInputs() => [.. _heldByFinger.Values.OfType<IInput>()];

    /// <summary>Switches all input for the room on or off.</summary>
    /// <param name="drop">Whether every finger lets go of what it holds.</param>
    public void ToggleInputs(bool active, bool drop = true)
    {
        _isOff = !active;
        if (drop) DropAllInputs();
    }

    /// <summary>Makes every finger let go, late in this frame.</summary>
    public void DropAllInputs() => _fingersToDrop.AddRange(_heldByFinger.Keys);

    /// <summary>
    /// Makes every finger let go at once. This is for a room that is about to be saved, because things in hand can't be saved.
    /// </summary>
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

    /// <summary>Makes a finger let go of what it holds, late in this frame.</summary>
    public void DropInput(int pointerID) => _fingersToDrop.Add(pointerID);

    /// <summary>Makes the finger that holds one thing let go of it, and press another one.</summary>
    /// <returns>False if no finger holds the old thing.</returns>
    public bool SwitchInput(IInput oldInput, IInput input, Vector3 worldPosition)
    {
        if (FindPointerOn(oldInput) is not { } pointerID)
        {
            Debug.Log($"{this} could not switch current input! Current inputs: <b>{InputsCount}</b>.");
            return false;
        }
        Discard(oldInput, pointerID);
        if (input.TakesOneFinger && FindPointerOn(input) is { } otherPointer) TakeAway(otherPointer);
        _heldByFinger[pointerID] = input;
        input.PointerDown(worldPosition.XY(), pointerID, pointerIndex: 0);
        return true;
    }

    /// <summary>Makes the finger that holds a thing let go of it, and slide the room from now on.</summary>
    internal void LetSlideRoom(IInput input)
    {
        if (FindPointerOn(input) is not { } pointerID) return;
        TakeAway(pointerID);
        _heldByFinger[pointerID] = null;
    }

    /// <summary>
    /// Makes a finger press a thing, even if the thing is not under the finger. So the child can take somebody out of a menu with one move.
    /// </summary>
    /// <param name="input">The thing; null for the background.</param>
    public void AddExplicitInput(IInput? input, Vector2 worldPosition, int pointerID, int pointerIndex)
    {
        ReleaseFormerFinger(pointerID);
        if (_heldByFinger.TryAdd(pointerID, input)) _newFingers.Add(pointerID);
        input?.PointerDown(worldPosition, pointerID, pointerIndex);
        pointerDown?.Invoke(worldPosition, pointerID, pointerIndex);
    }

    /// <summary>Finds the thing that a finger at this place means. Returns null if there is only the room.</summary>
    public IInput? GetObjectAtPosition(Vector2 worldPosition) => GetObjectBehind(null, worldPosition);

    /// <summary>Finds the thing that a finger at this place would mean if it held nothing.</summary>
    /// <param name="held">What the finger holds. It is left out of the search.</param>
    /// <param name="passes">Tells which other things to leave out.</param>
    internal IInput? GetObjectBehind(Draggable? held, Vector2 worldPosition, Predicate<Component>? passes = null)
    {
        IBlocker[] near = IBlockerExtensions.CircleCastForBlockers(worldPosition, Sight.HAIR_REACH, raycastLayerMask).Blockers;
        if (held is not null) near = Array.FindAll(near, found => !((Component)found).IsChildOf(held));
        if (passes is not null) near = Array.FindAll(near, found => !passes((Component)found));
        return Aim.FindMeant(near, worldPosition, shouldIgnoreIInput.AnyTrue);
    }

    /// <summary>Finds where in the world the finger is that holds a thing. Returns null if no finger does.</summary>
    internal Vector2? FindFingerOn(IInput input)
    {
        if (FindPointerOn(input) is not { } pointerID || Input.FindTouch(pointerID) is not { } touch) return null;
        return InputCamera?.ScreenToWorld(touch.Position);
    }

    /// <summary>Finds the id of the finger that holds a thing. Returns null if no finger does.</summary>
    private int? FindPointerOn(IInput input)
    {
        foreach ((int pointerID, IInput? target) in _heldByFinger)
        {
            if (ReferenceEquals(target, input)) return pointerID;
        }
        return null;
    }

    private void RunDrops()
    {
        // The list may grow meanwhile: a thing that is let go can make other fingers let go, too.
        while (_fingersToDrop.Count > 0)
        {
            int pointerID = _fingersToDrop[0];
            _fingersToDrop.RemoveAt(0);
            bool holdsThing = _heldByFinger.GetValueOrDefault(pointerID) is not null;
            if (holdsThing) TakeAway(pointerID);
        }
    }

    /// <summary>
    /// Lets go of what an earlier finger with the same id holds. If that was lifted while input was off, nobody has noticed.
    /// </summary>
    private void ReleaseFormerFinger(int pointerID)
    {
        // A menu hears of a press first, and may have given the new finger something to hold already.
        bool isHeldByNewFinger = _newFingers.Contains(pointerID);
        if (!isHeldByNewFinger) TakeAway(pointerID);
    }

    /// <summary>Takes whatever a finger holds away from it. The finger then does nothing until it is lifted.</summary>
    private void TakeAway(int pointerID)
    {
        _fingersToDrop.RemoveAll(queued => queued == pointerID);
        if (_heldByFinger.Remove(pointerID, out IInput? target)) Guarded.Call(() => Discard(target, pointerID), target as Object);
    }

    private static void Discard(IInput? target, int pointerID) =>
        target.OrNone()?.PointerUp(Vector2.Zero, pointerID, pointerIndex: 0, discarded: true);
}
