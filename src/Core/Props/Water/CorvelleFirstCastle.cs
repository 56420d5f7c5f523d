namespace Framework.Custom;

/// <summary>A sand castle that a press crumbles, and the next one builds up again.</summary>
public class CorvelleFirstCastle : Prop
{
    private const int HEAP = 3;
    private const float SECONDS_A_STEP = 0.1f;

    public List<Sprite> sprites = []; // from whole to heap, at least four
    public int index; // the one that is shown
    public AudioClip? sound;
    public AudioClip? rewindSound;
    public bool isDestroyed;

    private Clickable clickable = null!;
    private SpriteRenderer sr = null!;
    private Action _answer = null!;
    private Routine? _rebuilding;

    protected override void Start()
    {
        sr = GetComponent<SpriteRenderer>()!;
        clickable = GetComponent<Clickable>()!;
        sr.Sprite = sprites[index];
        _answer = HandlePointerDown;
        WhenPressed(clickable, () => _answer());
    }

    // A second press while it crumbles hurries it on.
    private void HandlePointerDown()
    {
        SoundManager.GetSoundManager()?.Play(isDestroyed ? rewindSound : sound);
        isDestroyed = true;
        StopRoutine(_rebuilding); // or the two would undo each other for ever
        StartRoutine(DestroyOneState());
    }

    private void Reset()
    {
        _answer = HandlePointerDown;
        _rebuilding = StartRoutine(Rebuild());
    }

    private IEnumerator DestroyOneState()
    {
        while (index != HEAP)
        {
            sr.Sprite = sprites[++index];
            yield return Wait.Seconds(SECONDS_A_STEP);
        }
        StopAllRoutines(); // a second run that is still on would crumble what is built up next
        _answer = Reset;
    }

    private IEnumerator Rebuild()
    {
        isDestroyed = false;
        while (index != 0)
        {
            sr.Sprite = sprites[--index];
            yield return Wait.Seconds(SECONDS_A_STEP);
        }
    }
}
