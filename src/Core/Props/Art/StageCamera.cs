namespace Framework.Custom;

/// <summary>A tap switches it on: screens show what a camera of the room films, until the next tap.</summary>
[Saved]
public class StageCamera : Prop
{
    private const float INTERVAL = 0.2f; // seconds

    public RenderTexture renderTexture = null!; // what the camera films into
    public SpriteRenderer[] spriteRenderers = []; // the screens
    public Clickable clickable = null!;

    private bool isOn;
    private Texture2D createdTexture = null!;
    private Sprite createdSprite = null!;

    protected override void Start()
    {
        createdTexture = new Texture2D(renderTexture.Width, renderTexture.Height);
        createdSprite = Sprite.Create(createdTexture);
        WhenTapped(clickable, Clickable_onPointerTap);
        WhenGone(() =>
        {
            DestroyNow(createdSprite);
            DestroyNow(createdTexture);
        });
    }

    public void ShowLiveFeed()
    {
        Convert(renderTexture);
        foreach (SpriteRenderer screen in spriteRenderers) screen.Sprite = createdSprite;
    }

    public void Convert(RenderTexture film)
    {
        createdTexture.ReadPixels(film, new IntRect(0, 0, film.Width, film.Height));
        createdTexture.Apply();
    }

    private void Clickable_onPointerTap()
    {
        isOn = !isOn;
        foreach (SpriteRenderer screen in spriteRenderers) screen.IsEnabled = isOn;
        if (isOn) CallRepeatedly(nameof(ShowLiveFeed), INTERVAL, INTERVAL);
        else CancelCalls(nameof(ShowLiveFeed));
    }
}
