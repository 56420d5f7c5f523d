using Framework.Extensions;

namespace Framework.UI;

/// <summary>
/// The strip that slides up with photographs of the people of one kind who are not in view. A person dropped on it is
/// put away; a photograph pulled up out of it brings the person here, from whichever room they were in.
/// </summary>
public partial class MenuCharacter : MenuCharacterBase
{
    private const float CLOSING_WAITS = 0.1f; // of its duration, so that the room is down before the strip is

    private RectTransform _bgTransform = null!;
    private RectTransform _canvasTransform = null!;
    private Tween? _tweener;
    private StripCamera _camera = null!;
    private Zone? _zone;
    private bool _isAnimating;
    private int _wantedCategory; // to be open once the slide has ended
    private InputManager? _inputManager;
    private RoomManager _roomManager = null!;
    private MenuManager _menuManager = null!;

    /// <summary>Canvas units for one of the world; an upright window shows that too large for people to fit the strip.</summary>
    private float CanvasScale => MathF.Min(1 / _canvasTransform.LocalScale.X, _bgTransform.Size.Y / -maineCameraYSlideOffset);

    /// <summary>How far the camera sinks: never below what the strip covers, which is less in an upright window.</summary>
    private float CameraOffset => MathF.Max(maineCameraYSlideOffset, -_bgTransform.Size.Y * _canvasTransform.LocalScale.X);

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
        _bgTransform = (RectTransform)Transform.GetChild(0);
        _canvasTransform = Canvas.Above(Transform)!.Root.RectTransform;
        _camera = new StripCamera(_roomManager);
        _zone = GetComponent<Zone>();
        HideInstant(force: true);
    }

    // The window can be resized meanwhile.
    protected override void Update(float seconds)
    {
        if (isOpen) _camera.StaySunk(CameraOffset);
    }

    protected override void WhenDestroyed()
    {
        _inputManager?.pointerDown -= PointerDown;
        _roomManager?.OnRoomBeforeSave -= RoomManager_OnRoomBeforeSave;
        _roomManager?.OnRoomLoaded -= RoomManager_OnRoomLoaded;
        _menuManager?.menuMain?.OnMenuClose -= MenuMain_OnMenuClose;
        Fetching.Leaving -= EndPhotograph;
    }

    public override void Show()
    {
        base.Show();
        Show(NO_CATEGORY, force: false);
    }

    /// <summary>Opens on a category. If it is open, another category takes its place, and its own closes it.</summary>
    /// <param name="force">Asks nobody, and builds the open category anew instead of closing it.</param>
    public void Show(int index, bool force)
    {
        if (!IsEnabled || _roomManager.CurrentRoom is not { IsLoaded: true }) return;
        if (_isAnimating)
        {
            // A second tap on the category that was just closed is one too many.
            if (index != currentCategory || _wantedCategory != NO_CATEGORY) _wantedCategory = index;
            return;
        }
        _elementsWaitingToShow.Clear();
        if (!force && !shouldOpen.AllTrue()) return;
        if (isOpen && (!force || index != currentCategory))
        {
            Hide(index == currentCategory ? NO_CATEGORY : index, force: false);
            return;
        }

        currentCategory = _wantedCategory = index;
        StartLoadingProcess();
        Slide(to: _bgTransform.Size.Y, delay: 0).WhenComplete(() =>
        {
            _isAnimating = false;
            if (_wantedCategory != currentCategory) ShowWanted();
        });
        if (!isOpen) _camera.Sink(CameraOffset, showHideDuration);

        isOpen = _roomManager.GameCameraController.isMenuCharacterOpen = true;
        DispatchOpened();
        Debug.LogFramework($"Character menu open. Category {currentCategory}");
        _zone?.onDraggableDrop -= Zone_OnDraggableDrop;
        _zone?.onDraggableDrop += Zone_OnDraggableDrop;
    }

    /// <summary>Takes the whole panel away until <see cref="Show()"/>; to close it, use one of the others.</summary>
    public override void Hide()
    {
        base.Hide();
        Hide(force: false);
    }

    public void Hide(bool force) => Hide(NO_CATEGORY, force);

    /// <param name="reopenIndex">The category to open afterwards; below 0 for none.</param>
    /// <param name="force">Asks nobody, runs even when it is closed, and puts the camera back at once.</param>
    public void Hide(int reopenIndex, bool force)
    {
        if (!IsEnabled || !Initialized || (!force && (!isOpen || !shouldClose.AllTrue()))) return;
        _wantedCategory = reopenIndex;
        Slide(to: 0, delay: showHideDuration * CLOSING_WAITS).Eased(Ease.InOutQuad).WhenComplete(() =>
        {
            CloseMenuTween_CompleteHandler();
            ShowWanted();
        });

        StopAllRoutines();
        foreach (MenuCharacterElement picture in menuCharacterElements) picture.OrNone()?.Hide(animate: false, fade: true);

        if (!force) _camera.Rise(showHideDuration);
        else if (isOpen) _camera.RiseNow();
    }

    /// <summary>Closes it without a slide; it still counts as open until the next frame.</summary>
    public void HideInstant(bool force)
    {
        float usual = showHideDuration;
        showHideDuration = 0;
        try { Hide(force); }
        finally { showHideDuration = usual; }
    }

    private Tween Slide(float to, float delay)
    {
        _tweener?.Kill();
        _isAnimating = true;
        return _tweener = Transform.TweenLocalY(to, showHideDuration, delay);
    }

    private void ShowWanted()
    {
        if (_wantedCategory >= 0) Show(_wantedCategory, force: false);
    }

    private void CloseMenuTween_CompleteHandler()
    {
        DispatchCloseEvents();
        _isAnimating = false;
        DestroyElementsAndCharacters();
        elementsParent.GetComponentAbove<ScrollView>()?.Velocity = Vector2.Zero;
        ((RectTransform)elementsParent).AnchoredPosition = Vector2.Zero;
    }

    private void DispatchCloseEvents()
    {
        isOpen = _roomManager.GameCameraController.isMenuCharacterOpen = false;
        DispatchClosed();
        Debug.LogFramework($"Character menu closed. Category {currentCategory}");
        _zone?.onDraggableDrop -= Zone_OnDraggableDrop;
    }

    // Folding, the round menu would close the strip under a child who is busy with it.
    private void ResetMainMenuAutoCloseTimer() => _menuManager.menuMain.OrNone()?.ResetAutoClose();

    private void RoomManager_OnRoomBeforeSave(Room room) => HideInstant(force: true);

    private void RoomManager_OnRoomLoaded(Room room) => HandleClones();

    private void MenuMain_OnMenuClose() => Hide(force: false);

    // At its end it would put them back to where they have just been fetched from.
    private void EndPhotograph(CharacterController person) =>
        menuCharacterElements.Find(picture => picture != null && picture.character == person)?.PutCharacterBack();
}
