namespace Framework.Custom;

/// <summary>
/// A map that shows the games of the family. One marker stands on the game that is being played. Another one moves to the game that the
/// child taps; a tap on that marker chooses the game.
/// </summary>
public abstract class StreetsMap : Behaviour
{
    private static readonly Vector2 _offTheMap = new(0, 600); // pixels from the middle

    public List<Button> gameButtons = []; // each names its game by an AppStatusController
    public StreetPopUpHandler streetPopupHandler = null!; // opens windows about games that cannot be opened yet
    public Transform appControllerParent = null!; // the street's doors to the games are below it
    public RectTransform destinationMarker = null!;
    public RectTransform originMarker = null!;
    public Clickable? openClickable;
    public Button? quitButton;
    public Image originImage = null!; // the game's icon on its marker
    public Image destinationImage = null!; // the game's icon on its marker
    public AudioClip? openMapSound;
    public AudioClip? selectLocationSound;

    protected Button? currentlyOpenedGameButton; // the game that is being played
    protected AppNavigationController? appNavigationController; // the street's door to the game that was tapped last
    protected ManagerRunner? managerRunner;
    protected PhoneSystemManager? phoneSystemManager;

    private readonly Outing _outing;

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

    public virtual void SetupMapClickables()
    {
        foreach (Button button in gameButtons)
        {
            AppStatusController app = button.GetRequiredComponent<AppStatusController>();
            if (app.BundleId != Platform.Current.AppIdentifier)
            {
                button.Clicked.AddListener(() => HandleGametButtonClicked(app));
                continue;
            }
            currentlyOpenedGameButton = button;
            originMarker.AnchoredPosition = ((RectTransform)button.Transform).AnchoredPosition;
            ShowIcon(app, SetOriginIcon);
        }
    }

    public virtual void OpenClickable_onPointerTap(UpInputData tap) => EnableMap();

    /// <summary>Closes the map, because the child has chosen a game.</summary>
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
        destinationMarker.AnchoredPosition = _offTheMap;
    }

    public void DisableMap()
    {
        streetPopupHandler.DestroyEveryPopUp();
        GetRequiredComponent<Canvas>().IsEnabled = false;
        _outing.End();
    }

    public void SetOriginIcon(Sprite? icon) => originImage.Sprite = icon;

    public void SetDestinationIcon(Sprite? icon) => destinationImage.Sprite = icon;

    /// <summary>Moves the marker to a game. If the game cannot be opened, a window about it opens instead.</summary>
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

    /// <summary>Finds the street's door to a game, and remembers the door.</summary>
    public void PopulateAppNavigationController(AppStatusController app) => appNavigationController =
        appControllerParent.GetComponentsBelow<AppNavigationController>().FindLast(door => door.BundleId.Contains(app.BundleId))
        ?? appNavigationController;

    /// <summary>Opens a window about the chosen game if that is not installed, and returns whether it did.</summary>
    public bool TryShowingGoToStorePopUp() => TryShowingPopUp(appNavigationController.OrNone()?.goToStoreGameObject);

    /// <summary>Opens a window about the chosen game if that is not published yet, and returns whether it did.</summary>
    public bool TryShowingComingSoonPopUp() => TryShowingPopUp(appNavigationController.OrNone()?.comingSoonGameObject);

    // First shows the icon that the game came with. A newer one from the web host may take long, or never arrive.
    private async void ShowIcon(AppStatusController app, Action<Sprite?> show)
    {
        show(app.GetInfoForPopup().Icon);
        if (await app.LoadIconAsync() is { } newer && this != null) show(newer);
    }

    /// <param name="doorState">The part of the door that is active only while the game is in the state that the window is about.</param>
    private bool TryShowingPopUp(GameObject? doorState)
    {
        if (doorState is not { IsActiveInHierarchy: true }) return false;
        streetPopupHandler.GenerateNewWindow(Transform.X, Transform.Y, doorState.Transform);
        return true;
    }

    private void Play(AudioClip? clip) => SoundManager.GetSoundManager()?.Play(clip, target: Transform);
}
