namespace Framework.Custom;

/// <summary>
/// A game's station on the map of the metro (<see cref="MetroCanvas"/>). A touch on it chooses the game. The station of a game that isn't
/// installed is hidden.
/// </summary>
[Saved]
public class MetroGameMarker : Behaviour
{
    private const float CURRENT_SCALE = 0.9f; // of this game's own station while it is shown on the whole map
    private const float NOT_PUBLISHED_ALPHA = 0.5f;

    // The game, and its room with a metro station. Content sets both.
    public int destinationGameId = 2001;
    public string destiantionMetroRoomName = "Q1MetroRoom";

    public Image frameImage = null!;
    public Image iconImage = null!;
    public Color currentGameColor = new(1, 0, 0); // of the frame of this game's own station
    public Color destinationGameColor = new(0, 0, 1);
    public Button checkDestinationButton = null!;
    public Image lockImage = null!; // switched on if the game isn't installed

    private AppManager? _appManager;
    private MetroCanvas? _map;
    private AppIconLoader? _iconLoader;
    private Transform? _line; // for this game's own station: the parent to which it returns when it is put back in its line
    private bool _hasLoadedIcon;

    protected override void WhenCreated()
    {
        _appManager = ManagerRunner.Find<AppManager>();
        _map = GetComponentAbove<MetroCanvas>(includeInactive: true);
        SetupMarker();
    }

    protected override void WhenDestroyed()
    {
        checkDestinationButton.OrNone()?.Clicked.RemoveAllListeners();
        _iconLoader?.Cancel();
    }

    /// <summary>Fits the station to its game: whether that is this one, and whether it is installed.</summary>
    public void SetupMarker()
    {
        if (_appManager is null) return;
        if (_appManager.IsActiveGame(destinationGameId)) SetUpAsCurrent();
        else SetUpAsDestination();

        bool isInstalled = _appManager.IsAppInstalled(destinationGameId);
        lockImage.IsEnabled = !isInstalled;
        if (!isInstalled) GameObject.IsActiveSelf = false;
        if (isInstalled || _appManager.IsAppPublished(destinationGameId)) return;

        // This can only be seen if something else shows the station again.
        checkDestinationButton.IsEnabled = false;
        iconImage.Color = iconImage.Color.WithAlpha(NOT_PUBLISHED_ALPHA);
    }

    /// <summary>Chooses the game.</summary>
    public void CheckDestinationButtonClicked()
    {
        bool isInstalled = !lockImage.IsEnabled;
        if (isInstalled) _map?.DestinationChecked(destinationGameId, destiantionMetroRoomName);
    }

    /// <summary>Takes the station out of its line, so that it is shown whichever line is chosen.</summary>
    public void PutOutOfLine()
    {
        if (_map is null) return;
        Transform.SetParent(_map.Transform);
        Transform.LocalScale = new Vector3(CURRENT_SCALE);
    }

    /// <summary>Puts the station back in its line, so that it is shown only with that line.</summary>
    public void PutBackInLine()
    {
        if (Transform.Parent != _line) Transform.SetParent(_line);
    }

    /// <summary>Shows the game's icon as soon as it is loaded.</summary>
    public async void LoadIcon()
    {
        if (_hasLoadedIcon) return;
        _hasLoadedIcon = true;
        _iconLoader ??= new AppIconLoader();
        Sprite? icon = await _iconLoader.LoadIconAsync(destinationGameId);
        if (iconImage != null && icon != null) iconImage.Sprite = icon;
    }

    private void SetUpAsCurrent()
    {
        _map?.currentMarker = this;
        _line = Transform.Parent;
        frameImage.Color = currentGameColor;
        checkDestinationButton.IsEnabled = false;
        LoadIcon();
    }

    private void SetUpAsDestination()
    {
        frameImage.Color = destinationGameColor;
        checkDestinationButton.IsEnabled = true;
        checkDestinationButton.Clicked.RemoveListener(CheckDestinationButtonClicked); // this method may be called twice
        checkDestinationButton.Clicked.AddListener(CheckDestinationButtonClicked);
    }
}
