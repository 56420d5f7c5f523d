namespace Framework.Custom;

/// <summary>
/// A map that shows the games of the family. One marker stands on the game that is being played. Another one moves to the game that the
/// child taps; a tap on that marker chooses the game.
/// </summary>
public abstract class StreetsMap : Behaviour
{
    private static readonly Vector2 _aboveScreen = new(0, 600); // pixels from the middle of the map

    public List<Button> gameButtons = []; // each names its game by an AppStatusController
    public StreetPopUpHandler streetPopupHandler = null!; // opens windows about games that cannot be opened yet
    public Transform appControllerParent = null!; // the street's doors to the games are below it
    public RectTransform destinationMarker = null!;
    public RectTransform originMarker = null!;
    public Clickable? openClickable; // in the street: opens the map
    public Button? quitButton; // on the map: closes it
    public Image originImage = null!; // the game's icon on its marker
    public Image destinationImage = null!; // the game's icon on its marker
    public AudioClip? openMapSound;
    public AudioClip? selectLocationSound;

    protected Button? currentlyOpenedGameButton; // the game that is being played; only for subclasses
    protected AppNavigationController? appNavigationController; // the street's door to the game that was tapped last
    protected ManagerRunner? managerRunner;
    protected PhoneSystemManager? phoneSystemManager;

    private readonly Outing _outing; // lasts while the map is open

    protected StreetsMap() => _outing = new(this, DisableMap);

    private Button DestinationMarkerButton => destinationMarker.GetComponentBelow<Button>(includeInactive: true)!;

    protected override void Start()
    {
        managerRunner = ManagerRunner.FindManagerRunner();
        managerRunner?.FillManager(ref phoneSystemManager);
        openClickable?.onPointerTap += OpenClickable_onPointerTap;
        quitButton?.Clicked.AddListener(DisableMap);
        SetupMapClickables();
    }

    protected override void WhenDestroyed()
    {
        openClickable?.onPointerTap -= OpenClickable_onPointerTap;
        _outing.End();
    }

    /// <summary>Puts the first marker onto the game that is being played, and lets a tap choose one of the others.</summary>
    public virtual void SetupMapClickables()
    {
        foreach (Button button in gameButtons)
        {
            AppStatusController app = button.GetRequiredComponent<AppStatusController>();
            bool isBeingPlayed = app.BundleId == Platform.Current.AppIdentifier;
            if (isBeingPlayed) MarkAsOrigin(button, app);
            else button.Clicked.AddListener(() => HandleGametButtonClicked(app));
        }
    }

    public virtual void OpenClickable_onPointerTap(UpInputData tap) => EnableMap();

    /// <summary>Closes the map, because the child has tapped the marker on a game. Subclasses then lead the child to that game.</summary>
    public virtual void DestinationMarker_OnClick(string bundleId)
    {
        Play(selectLocationSound);
        DisableMap();
        DestinationMarkerButton.Clicked.RemoveAllListeners();
    }

    public void EnableMap()
    {
        _outing.Begin();
        Play(openMapSound);
        GetRequiredComponent<Canvas>().IsEnabled = true;
        destinationMarker.AnchoredPosition = _aboveScreen;
    }

    public void DisableMap()
    {
        streetPopupHandler.DestroyEveryPopUp();
        GetRequiredComponent<Canvas>().IsEnabled = false;
        _outing.End();
    }

    public void SetOriginIcon(Sprite? icon) => originImage.Sprite = icon;

    public void SetDestinationIcon(Sprite? icon) => destinationImage.Sprite = icon;

    /// <summary>Answers a tap on a game: moves a marker there or, if the game cannot be opened, opens a window about it.</summary>
    public void HandleGametButtonClicked(AppStatusController app)
    {
        PopulateAppNavigationController(app);
        if (TryShowingGoToStorePopUp() || TryShowingComingSoonPopUp()) return;
        Play(selectLocationSound);
        ShowIcon(app, SetDestinationIcon);
        destinationMarker.AnchoredPosition = ((RectTransform)app.Transform).AnchoredPosition;
        DestinationMarkerButton.Clicked.RemoveAllListeners();
        DestinationMarkerButton.Clicked.AddListener(() => DestinationMarker_OnClick(app.BundleId));
    }

    /// <summary>Finds the street's door to a game, and remembers the door. Every game on the map has one.</summary>
    public void PopulateAppNavigationController(AppStatusController app)
    {
        List<AppNavigationController> doors = appControllerParent.GetComponentsBelow<AppNavigationController>();
        AppNavigationController? doorToGame = doors.FindLast(door => door.BundleId.Contains(app.BundleId));
        if (doorToGame != null) appNavigationController = doorToGame;
    }

    /// <summary>Opens a window about the chosen game if that is not installed, and returns whether it did.</summary>
    public bool TryShowingGoToStorePopUp() => TryShowingPopUp(appNavigationController.OrNone()?.goToStoreGameObject);

    /// <summary>Opens a window about the chosen game if that is not published yet, and returns whether it did.</summary>
    public bool TryShowingComingSoonPopUp() => TryShowingPopUp(appNavigationController.OrNone()?.comingSoonGameObject);

    private void MarkAsOrigin(Button button, AppStatusController app)
    {
        currentlyOpenedGameButton = button;
        originMarker.AnchoredPosition = ((RectTransform)button.Transform).AnchoredPosition;
        ShowIcon(app, SetOriginIcon);
    }

    // First shows the icon that the game came with. A newer one from the web host may take long, or never arrive.
    private async void ShowIcon(AppStatusController app, Action<Sprite?> show)
    {
        show(app.GetInfoForPopup().Icon);
        if (await app.LoadIconAsync() is { } newer && this != null) show(newer);
    }

    /// <summary>Opens a window about the chosen game if its door shows a certain sign, and returns whether it did.</summary>
    /// <param name="sign">The door shows only one sign at a time: that the game isn't installed, or that it isn't published.</param>
    private bool TryShowingPopUp(GameObject? sign)
    {
        if (sign is not { IsActiveInHierarchy: true }) return false;
        streetPopupHandler.GenerateNewWindow(Transform.X, Transform.Y, partOfDoor: sign.Transform);
        return true;
    }

    private void Play(AudioClip? clip) => SoundManager.GetSoundManager()?.Play(clip, target: Transform);
}
