namespace Framework.Custom;

/// <summary>
/// The sign above the platform of a metro station. It shows the station's number and the icon of its game, and counts down until the train
/// comes or leaves.
/// </summary>
[Saved]
public class MetroStationStatic : Behaviour
{
    private const float ICON_HEIGHT = 0.77f; // units, seen from the icon's parent
    private const int FAMILY_DIGITS = 2; // the ids of all games begin with the same two digits, which the sign leaves out

    public TextMesh timerTextMesh = null!;
    public DoorWithDigitsPin? doorWithDigitsPin; // shows the code of some lock on this sign, while the sign doesn't count down
    public MetroCanvas metroCanvas = null!; // the map, for MetroHandler
    public TextMesh currentStationIndicator = null!;
    public StreetPopUpHandler? streetPopUpHandler; // not used: kept for the save format
    public SpriteRenderer? gameIconSpriteRenderer;
    public GameObject metroBoard = null!; // the board that opens the map; it is put up once a ticket was bought

    private AppIconLoader? _iconLoader;
    private int _gameId;

    protected override void Start()
    {
        _gameId = GameInformations.Instance!.GameId;
        currentStationIndicator.Text = $"{_gameId}"[FAMILY_DIGITS..];
        LoadIcon();
        metroBoard.IsActiveSelf = false;
    }

    protected override void WhenDestroyed() => _iconLoader?.Cancel();

    /// <summary>Puts up the board that opens the map.</summary>
    public void ActivateMetroBoard() => metroBoard.IsActiveSelf = true;

    public void SetTimerText(string text) => timerTextMesh.Text = text;

    public void ShowDoorPassword() => doorWithDigitsPin.OrNone()?.ShowDigits();

    public void HideDoorPassword() => doorWithDigitsPin.OrNone()?.HideDigits();

    private async void LoadIcon()
    {
        _iconLoader ??= new AppIconLoader();
        ShowIcon(await _iconLoader.LoadIconAsync(_gameId));
    }

    private void ShowIcon(Sprite? sprite)
    {
        if (gameIconSpriteRenderer == null || sprite == null) return;
        Vector3 middle = gameIconSpriteRenderer.Bounds.Center;
        float scale = ICON_HEIGHT / sprite.Bounds.Size.Y;
        gameIconSpriteRenderer.Transform.LocalScale = new Vector3(scale);
        gameIconSpriteRenderer.Sprite = sprite;
        gameIconSpriteRenderer.Transform.Position += middle - gameIconSpriteRenderer.Bounds.Center; // the pivot of the icon may be at a corner
    }
}
