namespace Framework.Core;

/// <summary>
/// A picture in the window of daily gifts that answers a touch. It plays a short animation, such as a dinosaur that leaps, or just hops if
/// there is none for what it shows at the moment.
/// </summary>
public class PlayfulPicture : Behaviour, IPressHandler
{
    private const float HOP_SECONDS = 0.45f;
    private const float HOP_GROWTH = 0.2f; // a share of the picture's size

    public Image picture = null!;
    public List<FlipBook> flipBooks = [];
    public AudioClip? sound; // of a picture that just hops

    private Routine? _answer;
    private Sprite? _usualSprite; // what the picture shows when no animation plays
    private Sprite? _frame; // what the animation shows at the moment; null if none plays

    // The window may close in the middle of an animation. When it opens again, the picture is to be the usual one.
    protected override void WhenDisabled() => EndAnimation();

    public void OnPress(PointerEvent pointer)
    {
        if (_answer is { IsRunning: true }) return;
        FlipBook? book = flipBooks.Find(candidate => candidate.picture == picture.Sprite);
        SoundManager.GetSoundManager()?.Play(book?.sound ?? sound);
        _answer = StartRoutine(book is null ? IE_Hop() : IE_Play(book));
    }

    private IEnumerator IE_Hop()
    {
        Vector3 growth = picture.Transform.LocalScale * HOP_GROWTH;
        picture.Transform.PunchScale(growth, HOP_SECONDS, vibrato: 3, elasticity: 0.5f);
        yield return Wait.Seconds(HOP_SECONDS);
    }

    private IEnumerator IE_Play(FlipBook book)
    {
        _usualSprite = picture.Sprite;
        foreach ((int i, Sprite frame) in book.frames.Index())
        {
            bool wasReplaced = picture.Sprite != (_frame ?? _usualSprite); // the window has revealed a gift meanwhile
            if (wasReplaced) break;
            _frame = frame;
            Show(frame);
            yield return Wait.Seconds(book.seconds[i]);
        }
        EndAnimation();
    }

    /// <summary>Shows the usual picture again, or keeps the one that has replaced the animation.</summary>
    private void EndAnimation()
    {
        if (_frame is null || picture == null) return;
        Show(picture.Sprite == _frame ? _usualSprite! : picture.Sprite!);
        _frame = null;
    }

    private void Show(Sprite sprite)
    {
        picture.Sprite = sprite;
        picture.RectTransform.Pivot = sprite.Pivot / sprite.Rect.Size;
        picture.SetNativeSize();
    }

    /// <summary>An animation that belongs to one picture.</summary>
    public class FlipBook
    {
        public Sprite picture = null!;
        public Sprite[] frames = [];
        public float[] seconds = []; // how long the frame at the same index is shown
        public AudioClip? sound;
    }
}
