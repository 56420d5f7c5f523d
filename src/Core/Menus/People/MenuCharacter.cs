using Framework.Extensions;

namespace Framework.UI;

/// <summary>
/// The people strip, which slides up from the lower edge of the screen. It shows photographs of all people of one kind who are out of view,
/// in this room or in others. A child pulls a photograph up to bring the person here, and drops a person onto the strip to put them away.
/// </summary>
public partial class MenuCharacter : MenuCharacterBase
{
    private const float CLOSING_DELAY_SHARE = 0.1f; // of the slide: the strip starts to close a little after the camera starts to rise

    private RectTransform _panel = null!;
    private RectTransform _canvasTransform = null!;
    private StripCamera _camera = null!;
    private Zone? _zone; // where people are dropped
    private InputManager? _inputManager;
    private RoomManager _roomManager = null!;
    private MenuManager _menuManager = null!;

    private Tween? _slide; // null unless the strip is opening or closing
    private int _nextCategory; // what the strip shows after the slide; NO_CATEGORY if it then stays as it is

    /// <summary>
    /// The canvas's units for one unit of the room. With this scale, photographs are as large as the people. In an upright window they are
    /// smaller, to fit into the strip.
    /// </summary>
    private float CanvasScale => MathF.Min(1 / _canvasTransform.LocalScale.X, _panel.Size.Y / UsualCameraDrop);

    /// <summary>
    /// How far the camera goes down, in units, so that the strip hides nothing of the room. In an upright window the strip covers less, and
    /// the camera must not go below it.
    /// </summary>
    private float CameraDrop => MathF.Min(UsualCameraDrop, _panel.Size.Y * _canvasTransform.LocalScale.X);

    /// <summary>How far the camera goes down in a window that isn't upright, in units.</summary>
    private float UsualCameraDrop => -maineCameraYSlideOffset;

    public void Init(MenuManager menuManager)
    {
        if (Initialized) return;
        Initialized = true;
        ManagerRunner runner = ManagerRunner.FindManagerRunner(GameObject.Scene)!;
        _inputManager = runner.GetManager<InputManager>();
        _roomManager = runner.GetManager<RoomManager>()!;
        _menuManager = menuManager;

        _inputManager?.pointerDown += PointerDown;
        _roomManager.OnRoomBeforeSave += RoomManager_OnRoomBeforeSave;
        _roomManager.OnRoomLoaded += RoomManager_OnRoomLoaded;
        _menuManager.menuMain?.OnMenuClose += MenuMain_OnMenuClose;
        Fetching.Leaving += EndPhotograph;

        CharacterHolder = (Scenes.FindObject(COMPONENTS_HOLDER_NAME) ?? CreateComponentsHolder()).Transform;
        CharacterHolder.GameObject.IsActiveSelf = false;
        _panel = (RectTransform)Transform.GetChild(0);
        _canvasTransform = Canvas.Containing(Transform)!.Root.RectTransform;
        _camera = new StripCamera(_roomManager);
        _zone = GetComponent<Zone>();
        HideInstant(force: true);
    }

    protected override void Update(float seconds)
    {
        if (isOpen) _camera.StayLowered(CameraDrop); // the drop changes with the size of the window
    }

    protected override void WhenDestroyed()
    {
        _inputManager?.pointerDown -= PointerDown;
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        _menuManager?.menuMain?.OnMenuClose -= MenuMain_OnMenuClose;
        Fetching.Leaving -= EndPhotograph;
    }

    /// <summary>Switches the strip on, and opens it without any people. If it is open, it closes.</summary>
    public override void Show()
    {
        base.Show();
        Show(NO_CATEGORY, force: false);
    }

    /// <summary>
    /// Opens the strip with one category of people. If the strip is open, it closes first, and then opens again with that category. If it
    /// shows that category already, it only closes.
    /// </summary>
    /// <param name="index">The category.</param>
    /// <param name="force">
    /// Doesn't ask <see cref="MenuCharacterBase.shouldOpen"/>. A strip that shows that category already stays open, and is filled anew.
    /// </param>
    public void Show(int index, bool force)
    {
        if (!IsEnabled || _roomManager.CurrentRoom is not { IsLoaded: true }) return;
        if (_slide != null)
        {
            ShowAfterSlide(index);
            return;
        }

        Arriving.Clear();
        if (!force && !shouldOpen.AllTrue()) return;
        if (!isOpen) OpenWith(index);
        else if (index != currentCategory) Hide(reopenIndex: index, force: false);
        else if (force) OpenWith(index);
        else Hide(force: false);
    }

    private void ShowAfterSlide(int category)
    {
        // Unless another category was chosen meanwhile, a tap on the one that shows changes nothing: it neither closes a strip that is
        // opening, nor opens one that is closing.
        bool repeatsLastTap = _nextCategory == NO_CATEGORY && category == currentCategory;
        if (!repeatsLastTap) _nextCategory = category;
    }

    private void OpenWith(int category)
    {
        currentCategory = category;
        _nextCategory = NO_CATEGORY;
        Fill();
        SlideTo(_panel.Size.Y, showHideDuration, delay: 0).WhenComplete(FinishOpening);
        if (!isOpen) _camera.Lower(CameraDrop, showHideDuration);

        SetOpen(true);
        DispatchOpened();
        Debug.LogFramework($"Character menu open. Category {currentCategory}");
        _zone?.onDraggableDrop -= Zone_OnDraggableDrop; // in case the strip was open already
        _zone?.onDraggableDrop += Zone_OnDraggableDrop;
    }

    private void FinishOpening()
    {
        _slide = null;
        if (_nextCategory != currentCategory) ShowNext(); // to show the same category once more would close the strip
    }

    /// <summary>Closes the strip and switches it off until <see cref="Show()"/>. The other methods only close it.</summary>
    public override void Hide()
    {
        base.Hide();
        Hide(force: false); // the slide goes on while the strip is switched off, and empties the strip at its end
    }

    /// <inheritdoc cref="Hide(int, bool)"/>
    public void Hide(bool force) => Hide(NO_CATEGORY, force);

    /// <summary>Closes the strip.</summary>
    /// <param name="reopenIndex">
    /// The category with which the strip opens again afterwards, or <see cref="MenuCharacterBase.NO_CATEGORY"/>.
    /// </param>
    /// <param name="force">
    /// Doesn't ask <see cref="MenuCharacterBase.shouldClose"/>, puts away what a closed strip still shows, and moves the camera back at
    /// once.
    /// </param>
    public void Hide(int reopenIndex, bool force) => Close(reopenIndex, force, showHideDuration);

    /// <summary>
    /// Closes the strip without a slide. <see cref="MenuCharacterBase.isOpen"/> becomes false in the next frame.
    /// </summary>
    /// <param name="force">See <see cref="Hide(int, bool)"/>.</param>
    public void HideInstant(bool force) => Close(NO_CATEGORY, force, seconds: 0);

    private void Close(int reopenIndex, bool force, float seconds)
    {
        if (!IsEnabled || !Initialized) return;
        if (!force && (!isOpen || !shouldClose.AllTrue())) return;

        _nextCategory = reopenIndex;
        SlideTo(0, seconds, delay: seconds * CLOSING_DELAY_SHARE).Eased(Ease.InOutQuad).WhenComplete(FinishClosing);

        StopAllRoutines(); // so that no more photographs appear
        foreach (MenuCharacterElement picture in menuCharacterElements) picture.OrNone()?.Hide(animate: false, fade: true);

        if (!force) _camera.Rise(seconds);
        else if (isOpen) _camera.RiseNow(); // if the strip was closed, the camera is where it belongs
    }

    private Tween SlideTo(float y, float seconds, float delay)
    {
        _slide?.Kill();
        _slide = Transform.TweenLocalY(y, seconds, delay);
        return _slide;
    }

    private void FinishClosing()
    {
        SetOpen(false);
        DispatchClosed();
        Debug.LogFramework($"Character menu closed. Category {currentCategory}");
        _zone?.onDraggableDrop -= Zone_OnDraggableDrop;

        _slide = null; // not earlier: if a listener of OnClosed shows a category, the strip must be empty first
        UnloadCharacters();

        // The next category begins at the left end of the row.
        elementsParent.GetComponentAbove<ScrollView>()?.Velocity = Vector2.Zero;
        ((RectTransform)elementsParent).AnchoredPosition = Vector2.Zero;
        ShowNext();
    }

    private void ShowNext()
    {
        if (_nextCategory >= 0) Show(_nextCategory, force: false);
    }

    private void SetOpen(bool isOpen)
    {
        this.isOpen = isOpen;
        _roomManager.GameCameraController.isMenuCharacterOpen = isOpen;
    }

    /// <summary>Keeps the round menu open while a child is busy with the strip, because the strip closes with it.</summary>
    private void ResetMainMenuAutoCloseTimer() => _menuManager.menuMain.OrNone()?.ResetAutoClose();

    private void RoomManager_OnRoomBeforeSave(Room room) => HideInstant(force: true);

    private void RoomManager_OnRoomLoaded(Room room) => HandleClones();

    private void MenuMain_OnMenuClose() => Hide(force: false);

    // A person who is fetched out of the strip may be posing for their photograph. If it ended later, it would put them back.
    private void EndPhotograph(CharacterController person) =>
        menuCharacterElements.Find(picture => picture != null && picture.character == person)?.PutCharacterBack();
}
