namespace Framework.Custom;

/// <summary>A sand castle that crumbles to a heap when it is pressed. The next press builds it up again.</summary>
/// <remarks>Nothing of this is saved: at each visit, the castle is whole.</remarks>
public class CorvelleFirstCastle : Prop
{
    private const float SECONDS_PER_PICTURE = 0.1f;

    public List<Sprite> sprites = []; // from the whole castle to the heap
    public int index; // of the picture that is shown
    public AudioClip? sound; // heard when the castle begins to crumble
    public AudioClip? rewindSound; // heard at further presses while the castle crumbles, and not when it is built up
    public bool isDestroyed; // the castle is crumbling, or has become a heap

    private SpriteRenderer _picture = null!;
    private bool _isRebuiltNext; // the next press builds the castle up; true once all of it has crumbled
    private Routine? _rebuilding;

    private int HeapIndex => sprites.Count - 1;

    protected override void Start()
    {
        _picture = GetComponent<SpriteRenderer>()!;
        ShowPicture(index);
        WhenPressed(GetComponent<Clickable>()!, AnswerPress);
    }

    private void AnswerPress()
    {
        if (_isRebuiltNext) Rebuild();
        else Crumble();
    }

    /// <summary>
    /// Makes the castle crumble. If the castle is crumbling already, it crumbles faster: each press starts another routine, and all of them
    /// go on to the next picture.
    /// </summary>
    private void Crumble()
    {
        SoundManager.GetSoundManager()?.Play(isDestroyed ? rewindSound : sound);
        isDestroyed = true;
        StopRoutine(_rebuilding); // otherwise, crumbling and rebuilding would undo each other's steps for ever
        StartRoutine(IE_Crumble());
    }

    private void Rebuild()
    {
        _isRebuiltNext = false;
        isDestroyed = false;
        _rebuilding = StartRoutine(IE_Rebuild());
    }

    private IEnumerator IE_Crumble()
    {
        while (index != HeapIndex)
        {
            ShowPicture(index + 1);
            yield return Wait.Seconds(SECONDS_PER_PICTURE);
        }
        StopAllRoutines(); // the routines of further presses would crumble the rebuilt castle
        _isRebuiltNext = true;
    }

    private IEnumerator IE_Rebuild()
    {
        while (index != 0)
        {
            ShowPicture(index - 1);
            yield return Wait.Seconds(SECONDS_PER_PICTURE);
        }
    }

    private void ShowPicture(int newIndex)
    {
        index = newIndex;
        _picture.Sprite = sprites[index];
    }
}
