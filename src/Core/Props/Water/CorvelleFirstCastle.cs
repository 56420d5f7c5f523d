namespace Framework.Custom;

/// <summary>A sand castle that crumbles to a heap when it is pressed. The next press builds it up again.</summary>
public class CorvelleFirstCastle : Prop
{
    private const int HEAP_INDEX = 3; // of the picture that shows the castle as a heap
    private const float SECONDS_PER_PICTURE = 0.1f;

    public List<Sprite> sprites = []; // four pictures, from the whole castle to the heap
    public int index; // of the picture that is shown
    public AudioClip? sound; // heard when the castle begins to crumble
    public AudioClip? rewindSound; // heard at further presses while it crumbles
    public bool isDestroyed; // since the castle has begun to crumble, until it is built up again

    private SpriteRenderer _picture = null!;
    private bool _isHeap; // the castle has crumbled completely, and waits to be built up
    private Routine? _rebuilding;

    protected override void Start()
    {
        _picture = GetComponent<SpriteRenderer>()!;
        _picture.Sprite = sprites[index];
        WhenPressed(GetComponent<Clickable>()!, AnswerPress);
    }

    private void AnswerPress()
    {
        if (_isHeap) Rebuild();
        else Crumble();
    }

    /// <summary>Makes the castle crumble, or crumble faster if it does so already.</summary>
    private void Crumble()
    {
        SoundManager.GetSoundManager()?.Play(isDestroyed ? rewindSound : sound);
        isDestroyed = true;
        StopRoutine(_rebuilding); // otherwise the two would undo each other's steps for ever
        StartRoutine(IE_Crumble());
    }

    private void Rebuild()
    {
        _isHeap = false;
        _rebuilding = StartRoutine(IE_Rebuild());
    }

    private IEnumerator IE_Crumble()
    {
        while (index != HEAP_INDEX)
        {
            index++;
            _picture.Sprite = sprites[index];
            yield return Wait.Seconds(SECONDS_PER_PICTURE);
        }
        StopAllRoutines(); // each press has started such a routine, and one that still runs would crumble the rebuilt castle
        _isHeap = true;
    }

    private IEnumerator IE_Rebuild()
    {
        isDestroyed = false;
        while (index != 0)
        {
            index--;
            _picture.Sprite = sprites[index];
            yield return Wait.Seconds(SECONDS_PER_PICTURE);
        }
    }
}
