namespace Framework.Core;

/// <summary>A picture on the screen that hops under a finger, and plays a flip book if it has one for what it shows.</summary>
public class PlayfulPicture : Behaviour, IPressHandler
{
    private const float HOPS_FOR = 0.45f; // seconds

    public Image picture = null!;
    public List<FlipBook> flipBooks = [];
    public AudioClip? sound; // of a picture without a flip book

    private Routine? _playing;
    // What it showed before, and shows meanwhile.
    private Sprite? _shown;
    private Sprite? _frame;

    // The popup may hide in the middle.
    protected override void WhenDisabled() => PutBack();

    public void OnPress(PointerEvent pointer)
    {
        if (_playing is { IsRunning: true }) return;
        FlipBook? book = flipBooks.Find(book => book.picture == picture.Sprite);
        SoundManager.GetSoundManager()?.Play(book?.sound ?? sound);
        _playing = StartRoutine(book is null ? IE_Hop() : IE_Play(book));
    }

    private IEnumerator IE_Hop()
    {
        picture.Transform.PunchScale(picture.Transform.LocalScale * 0.2f, HOPS_FOR, vibrato: 3, elasticity: 0.5f);
        yield return Wait.Seconds(HOPS_FOR);
    }

    private IEnumerator IE_Play(FlipBook book)
    {
        _shown = picture.Sprite;
        foreach ((int i, Sprite frame) in book.frames.Index())
        {
            if (!TryShow(frame)) break;
            yield return Wait.Seconds(book.seconds[i]);
        }
        PutBack();
    }

    /// <summary>False if the popup has given it another picture meanwhile.</summary>
    private bool TryShow(Sprite frame)
    {
        if (picture.Sprite != (_frame ?? _shown)) return false;
        _frame = frame;
        Show(frame);
        return true;
    }

    private void PutBack()
    {
        if (_frame is null || picture == null) return;
        Show(picture.Sprite == _frame ? _shown! : picture.Sprite!);
        _frame = null;
    }

    private void Show(Sprite sprite)
    {
        picture.Sprite = sprite;
        picture.RectTransform.Pivot = sprite.Pivot / sprite.Rect.Size;
        picture.SetNativeSize();
    }

    public class FlipBook
    {
        public Sprite picture = null!;
        public Sprite[] frames = [];
        public float[] seconds = []; // for each frame
        public AudioClip? sound;
    }
}
