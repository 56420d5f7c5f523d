namespace Framework.Custom;

/// <summary>The sign above the platform: which station this is, and how long the train still takes or waits.</summary>
[Saved]
public class MetroStationStatic : Behaviour
{
    private const float CONST_desiredIconSize = 0.77f; // in the units of what holds the icon
    private const int FAMILY_DIGITS = 2; // with which the ids of all games begin

    public TextMesh timerTextMesh = null!;
    public DoorWithDigitsPin? doorWithDigitsPin; // its code is away while the sign counts
    public MetroCanvas metroCanvas = null!;
    public TextMesh currentStationIndicator = null!;
    public StreetPopUpHandler? streetPopUpHandler; // only the save format asks for it
    public SpriteRenderer? gameIconSpriteRenderer;
    public GameObject metroBoard = null!; // is put up by the ticket machine

    private AppIconLoader? iconLoader;
    private int gameId;

    protected override void Start()
    {
        gameId = GameInformations.Instance!.GameId;
        currentStationIndicator.Text = $"{gameId}"[FAMILY_DIGITS..];
        LoadIcon();
        metroBoard.IsActiveSelf = false;
    }

    protected override void WhenDestroyed() => iconLoader?.Cancel();

    public void ActivateMetroBoard() => metroBoard.IsActiveSelf = true;

    public void SetTimerText(string text) => timerTextMesh.Text = text;

    public void ShowDoorPassword() => doorWithDigitsPin.OrNone()?.ShowDigits();

    public void HideDoorPassword() => doorWithDigitsPin.OrNone()?.HideDigits();

    private async void LoadIcon()
    {
        iconLoader ??= new AppIconLoader();
        IconLoader_OnSuccess(await iconLoader.LoadIconAsync(gameId));
    }

    private void IconLoader_OnSuccess(Sprite? sprite)
    {
        if (gameIconSpriteRenderer == null || sprite == null) return;
        Vector3 middle = gameIconSpriteRenderer.Bounds.Center;
        float scale = CONST_desiredIconSize / sprite.Bounds.Size.Y;
        gameIconSpriteRenderer.Transform.LocalScale = new Vector3(scale);
        gameIconSpriteRenderer.Sprite = sprite;
        gameIconSpriteRenderer.Transform.Position += middle - gameIconSpriteRenderer.Bounds.Center; // it may hang by a corner
    }
}
