namespace Framework.Custom;

/// <summary>One game's station on the map of the metro. It is there only if the game is installed.</summary>
[Saved]
public class MetroGameMarker : Behaviour
{
    private const float CURRENT_SCALE = 0.9f;
    private const float NOT_PUBLISHED_ALPHA = 0.5f;

    public int destinationGameId = 2001;
    public string destiantionMetroRoomName = "Q1MetroRoom";
    public Image frameImage = null!;
    public Image iconImage = null!;
    public Color currentGameColor = new(1, 0, 0);
    public Color destinationGameColor = new(0, 0, 1);
    public Button checkDestinationButton = null!;
    public Image lockImage = null!;

    private AppManager? appManager;
    private MetroCanvas? metroCanvas;
    private AppIconLoader? iconLoader;
    private Transform? parentLine;
    private bool iconLoaded;

    protected override void WhenCreated()
    {
        appManager = ManagerRunner.Find<AppManager>();
        metroCanvas = GetComponentAbove<MetroCanvas>(includeInactive: true);
        SetupMarker();
    }

    protected override void WhenDestroyed()
    {
        checkDestinationButton.OrNone()?.Clicked.RemoveAllListeners();
        iconLoader?.Cancel();
    }

    public void SetupMarker()
    {
        if (appManager is null) return;
        if (appManager.IsActiveGame(destinationGameId))
        {
            metroCanvas?.currentMarker = this;
            parentLine = Transform.Parent;
            frameImage.Color = currentGameColor;
            checkDestinationButton.IsEnabled = false;
            LoadIcon();
        }
        else
        {
            frameImage.Color = destinationGameColor;
            checkDestinationButton.IsEnabled = true;
            checkDestinationButton.Clicked.RemoveListener(CheckDestinationButtonClicked);
            checkDestinationButton.Clicked.AddListener(CheckDestinationButtonClicked);
        }

        bool isInstalled = appManager.IsAppInstalled(destinationGameId);
        lockImage.IsEnabled = !isInstalled;
        if (isInstalled) return;
        GameObject.IsActiveSelf = false;
        if (appManager.IsAppPublished(destinationGameId)) return;
        checkDestinationButton.IsEnabled = false;
        iconImage.Color = iconImage.Color.WithAlpha(NOT_PUBLISHED_ALPHA);
    }

    public void CheckDestinationButtonClicked()
    {
        if (!lockImage.IsEnabled) metroCanvas?.DestinationChecked(destinationGameId, destiantionMetroRoomName);
    }

    /// <summary>So that it is seen whichever line is chosen.</summary>
    public void PutOutOfLine()
    {
        if (metroCanvas is null) return;
        Transform.SetParent(metroCanvas.Transform);
        Transform.LocalScale = new Vector3(CURRENT_SCALE);
    }

    public void PutBackInLine()
    {
        if (Transform.Parent != parentLine) Transform.SetParent(parentLine);
    }

    public async void LoadIcon()
    {
        if (iconLoaded) return;
        iconLoaded = true;
        iconLoader ??= new AppIconLoader();
        Sprite? icon = await iconLoader.LoadIconAsync(destinationGameId);
        if (iconImage != null && icon != null) iconImage.Sprite = icon;
    }
}
