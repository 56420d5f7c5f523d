using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A picture lock: rows of pictures that open a door once all rows show the same. One row is the code. Taps change the pictures of the
/// others. While nobody taps, the lights of the lock go out and come on again one by one, so that a child notices the lock.
/// </summary>
/// <remarks>
/// The pictures are the lights: a light that is off hides its picture. A picture that can be tapped has a <see cref="CircleCollider2D"/>. Those
/// of the code have none.
/// </remarks>
public class CorvelleFirstCodedCabinet : Prop
{
    public List<Transform> parentsToAnimate = []; // the rows; their children are the pictures
    public int nrOfChilds; // how many pictures a row has
    public float animationInterval = 1; // seconds from one light to the next
    public float resetDelay = 30; // seconds for which all lights stay on after a tap
    public ActionGameObjectAnimator doorAnimator = null!;
    public List<string?> codePatterns = []; // for each row, the numbers of its pictures; the lock opens when all are equal
    public bool unlocked;

    private CorvelleFirstOnClickChangeSprite[][] _rows = [];

    private IEnumerable<CorvelleFirstOnClickChangeSprite> Pictures => _rows.SelectMany(row => row);

    // The door is loaded as it was saved, but the lock is not saved: each visit begins with a shut door.
    protected override void WhenCreated() => doorAnimator.ResetAnimation(updateVisualState: true);

    protected override void Start()
    {
        _rows = [.. parentsToAnimate.Select(row => row.GetComponentsBelow<CorvelleFirstOnClickChangeSprite>().ToArray())];
        foreach (CorvelleFirstOnClickChangeSprite picture in Pictures)
        {
            picture.OnSpriteChanged += Picture_OnSpriteChanged;
            WhenGone(() => picture.OnSpriteChanged -= Picture_OnSpriteChanged);
        }
        StartRoutine(IE_BlinkLights(delay: 0));
    }

    /// <summary>Locks an open lock: shuts the door, and changes some pictures of the code.</summary>
    public void ResetCodeBar()
    {
        if (!unlocked) return;
        unlocked = false;
        doorAnimator.Revert();

        // A picture of the code changes once at most. So the code now differs from the other rows, and the lock doesn't open at once.
        int changesLeft = 1 + Chance.Range(0, nrOfChilds);
        foreach (CorvelleFirstOnClickChangeSprite picture in Pictures)
        {
            if (picture.GetComponent<CircleCollider2D>() is { } touchArea)
            {
                touchArea.IsEnabled = true;
            }
            else if (changesLeft > 0)
            {
                changesLeft--;
                picture.ChangeSprite();
            }
        }
        StopAllRoutines();
        StartRoutine(IE_BlinkLights(delay: 0));
    }

    private void Picture_OnSpriteChanged()
    {
        StopAllRoutines();
        SetAllLights(areOn: true);
        codePatterns.Clear();
        codePatterns.AddRange(_rows.Select(PatternOf));
        bool areRowsAlike = codePatterns.TrueForAll(pattern => pattern == codePatterns[0]);
        if (areRowsAlike) Unlock();
        else StartRoutine(IE_BlinkLights(resetDelay));
    }

    private void Unlock()
    {
        unlocked = true;
        doorAnimator.Execute();
        foreach (CorvelleFirstOnClickChangeSprite picture in Pictures) picture.GetComponent<CircleCollider2D>()?.IsEnabled = false;
    }

    /// <summary>Returns the numbers of the pictures that a row shows.</summary>
    private string? PatternOf(CorvelleFirstOnClickChangeSprite[] row) =>
        nrOfChilds < 1 ? null : string.Concat(row.Take(nrOfChilds).Select(picture => picture.spriteState));

    /// <summary>Switches off all lights, and then one column after another on again. This repeats without end.</summary>
    /// <param name="delay">Seconds for which all lights stay as they are at first.</param>
    private IEnumerator IE_BlinkLights(float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        while (true)
        {
            SetAllLights(areOn: false);
            yield return Wait.Seconds(animationInterval);
            for (int column = 0; column < nrOfChilds; column++)
            {
                SetLights(column, areOn: true);
                yield return Wait.Seconds(animationInterval);
            }
        }
    }

    private void SetAllLights(bool areOn)
    {
        for (int column = 0; column < nrOfChilds; column++) SetLights(column, areOn);
    }

    /// <summary>Shows or hides one picture of each row.</summary>
    private void SetLights(int column, bool areOn)
    {
        foreach (Transform row in parentsToAnimate) row.GetChild(column).GetComponent<SpriteRenderer>()!.IsEnabled = areOn;
    }
}
