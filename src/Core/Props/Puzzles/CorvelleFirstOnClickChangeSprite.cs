namespace Framework.Custom;

/// <summary>
/// One picture of the lock that <see cref="CorvelleFirstCodedCabinet"/> describes. Each tap changes it to the next picture of a list.
/// </summary>
public class CorvelleFirstOnClickChangeSprite : Prop
{
    public List<Sprite> sprites = []; // at least one
    public int spriteState; // the index of the sprite that is shown
    public Clickable? clickable; // null for a picture that no finger can change

    private SpriteRenderer _picture = null!;

    public event Action? OnSpriteChanged;

    protected override void Start()
    {
        _picture = GetComponent<SpriteRenderer>()!;
        _picture.Sprite = sprites[spriteState];
        WhenTapped(clickable, ChangeSprite);
    }

    /// <summary>Shows the next picture. After the last one comes the first.</summary>
    public void ChangeSprite()
    {
        spriteState = (spriteState + 1) % sprites.Count;
        _picture.Sprite = sprites[spriteState];
        OnSpriteChanged?.Invoke();
    }
}
