namespace Framework.Custom;

/// <summary>A button that shows its next picture at each tap. The picture's number is its digit in a code.</summary>
public class CorvelleFirstOnClickChangeSprite : Prop
{
    public List<Sprite> sprites = [];
    public int spriteState;
    public Clickable? clickable; // without one, only a lock changes it

    private SpriteRenderer sr = null!;

    public event Action? OnSpriteChanged;

    protected override void Start()
    {
        sr = GetComponent<SpriteRenderer>()!;
        sr.Sprite = sprites[spriteState];
        WhenTapped(clickable, ChangeSprite);
    }

    public void ChangeSprite()
    {
        spriteState = (spriteState + 1) % sprites.Count;
        sr.Sprite = sprites[spriteState];
        OnSpriteChanged?.Invoke();
    }
}
