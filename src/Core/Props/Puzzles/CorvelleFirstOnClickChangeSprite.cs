namespace Framework.Custom;

/// <summary>
/// One picture of a <see cref="CorvelleFirstCodedCabinet">picture lock</see>. Each tap changes it to the next picture of a list.
/// </summary>
public class CorvelleFirstOnClickChangeSprite : Prop
{
    public List<Sprite> sprites = [];
    public int spriteState; // which of the sprites is shown
    public Clickable? clickable; // null for a picture that no finger can change

    private SpriteRenderer _picture = null!;

    public event Action? OnSpriteChanged;

    protected override void Start()
    {
        _picture = GetComponent<SpriteRenderer>()!;
        _picture.Sprite = sprites[spriteState];
        WhenTapped(clickable, ChangeSprite);
    }

    public void ChangeSprite()
    {
        spriteState = (spriteState + 1) % sprites.Count;
        _picture.Sprite = sprites[spriteState];
        OnSpriteChanged?.Invoke();
    }
}
