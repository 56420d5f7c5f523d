namespace Framework.Custom;

/// <summary>
/// A film camera in front of a stage. A tap switches it on or off. While it is on, screens in the room show what happens on the stage.
/// </summary>
[Saved]
public class StageCamera : Prop
{
    private const float SECONDS_PER_PICTURE = 0.2f;

    public RenderTexture renderTexture = null!; // what the camera sees, drawn by a Camera component
    public SpriteRenderer[] spriteRenderers = []; // the screens
    public Clickable clickable = null!;

    private bool _isOn;
    private Texture2D _pictureTexture = null!;
    private Sprite _picture = null!; // all screens show this one

    protected override void Start()
    {
        _pictureTexture = new Texture2D(renderTexture.Width, renderTexture.Height);
        _picture = Sprite.Create(_pictureTexture);
        WhenTapped(clickable, SwitchOnOrOff);
        WhenGone(() =>
        {
            DestroyNow(_picture);
            DestroyNow(_pictureTexture);
        });
    }

    /// <summary>Shows on all screens what the camera sees now.</summary>
    public void ShowLiveFeed()
    {
        Convert(renderTexture);
        foreach (SpriteRenderer screen in spriteRenderers) screen.Sprite = _picture;
    }

    /// <summary>Copies the camera's picture to the one on the screens.</summary>
    public void Convert(RenderTexture film)
    {
        _pictureTexture.ReadPixels(film, new IntRect(0, 0, film.Width, film.Height));
        _pictureTexture.Apply();
    }

    private void SwitchOnOrOff()
    {
        _isOn = !_isOn;
        foreach (SpriteRenderer screen in spriteRenderers) screen.IsEnabled = _isOn;
        if (_isOn) CallRepeatedly(nameof(ShowLiveFeed), SECONDS_PER_PICTURE, SECONDS_PER_PICTURE);
        else CancelCalls(nameof(ShowLiveFeed));
    }
}
