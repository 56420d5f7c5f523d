namespace Framework.Custom;

/// <summary>A map of the family's games: one marker is on this game, and the other goes to the one that is tapped.</summary>
public abstract class StreetsMap : Behaviour
{
    private static readonly Vector2 _offTheMap = new(0, 600);

    public List<Button> gameButtons = []; // each names its game by an AppStatusController
    public StreetPopUpHandler streetPopupHandler = null!;
    public Transform appControllerParent = null!; // the street's doors to the games are below it
    public RectTransform destinationMarker = null!;
    public RectTransform originMarker = null!;
    public Clickable? openClickable;
    public Button? quitButton;
    public Image originImage = null!;
    public Image destinationImage = null!;
    public AudioClip? openMapSound;
    public AudioClip? selectLocationSound;

    protected Button? currentlyOpenedGameButton;
    protected AppNavigationController? appNavigationController;
    protected ManagerRunner? managerRunner;
    protected PhoneSystemManager? phoneSystemManager;

    private readonly Outing _outing;

    protected StreetsMap() => _outing = new(this, DisableMap);

    private Button MarkerButton => destinationMarker.GetComponentBelow<Button>(includeInactive: true)!;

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

    public virtual void DestinationMarker_OnClick(string bundleId)
    {
        Play(selectLocationSound);
        DisableMap();
        MarkerButton.Clicked.RemoveAllListeners();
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

    public void HandleGametButtonClicked(AppStatusController app)
    {
        PopulateAppNavigationController(app);
        if (TryShowingGoToStorePopUp() || TryShowingComingSoonPopUp()) return;
        Play(selectLocationSound);
        ShowIcon(app, SetDestinationIcon);
        destinationMarker.AnchoredPosition = ((RectTransform)app.Transform).AnchoredPosition;
        MarkerButton.Clicked.RemoveAllListeners();
        MarkerButton.Clicked.AddListener(() => DestinationMarker_OnClick(app.BundleId));
    }

    /// <summary>Finds the street's door to that game.</summary>
    public void PopulateAppNavigationController(AppStatusController app) => appNavigationController =
        appControllerParent.GetComponentsBelow<AppNavigationController>().FindLast(door => door.BundleId.Contains(app.BundleId))
        ?? appNavigationController;

    public bool TryShowingGoToStorePopUp() => TryShowingPopUp(appNavigationController.OrNone()?.goToStoreGameObject);

    public bool TryShowingComingSoonPopUp() => TryShowingPopUp(appNavigationController.OrNone()?.comingSoonGameObject);

    // The host may take long to send a newer one, or never do so. The map answers meanwhile.
    private async void ShowIcon(AppStatusController app, Action<Sprite?> show)
    {
        show(app.GetInfoForPopup().Icon);
        if (await app.LoadIconAsync() is { } newer && this != null) show(newer);
    }

    private bool TryShowingPopUp(GameObject? face)
    {
        if (face is not { IsActiveInHierarchy: true }) return false;
        streetPopupHandler.GenerateNewWindow(Transform.X, Transform.Y, face.Transform);
        return true;
    }

    private void Play(AudioClip? clip) => SoundManager.GetSoundManager()?.Play(clip, target: Transform);
}
