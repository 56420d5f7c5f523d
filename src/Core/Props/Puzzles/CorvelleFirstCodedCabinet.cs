using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A picture lock: rows of pictures that open a door once all rows show the same. One row is the code. Taps change the pictures of the
/// others. While nobody taps, the lights of the lock go out and come on again one by one, so that a child notices the lock.
/// </summary>
/// <remarks>
/// The pictures are the lights: a light that is off hides its picture. Those that can be tapped are called buttons.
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
        ChangeCode();
        SetButtonsTouchable(true);
        StopAllRoutines(); // a change of the code lets the lights blink only after a while
        StartRoutine(IE_BlinkLights(delay: 0));
    }

    /// <summary>Changes some pictures of the code.</summary>
    private void ChangeCode()
    {
        // Each change calls Picture_OnSpriteChanged, which would open the lock if the rows were still alike. But as no picture changes
        // twice, the code differs from the other rows from the first change on.
        int changes = 1 + Chance.Range(0, nrOfChilds);
        foreach (CorvelleFirstOnClickChangeSprite picture in Pictures.Where(IsPartOfCode).Take(changes)) picture.ChangeSprite();
    }

    private static bool IsPartOfCode(CorvelleFirstOnClickChangeSprite picture) => TouchAreaOf(picture) is null;

    /// <summary>Returns where a finger can touch a button, or null for a picture of the code.</summary>
    private static CircleCollider2D? TouchAreaOf(CorvelleFirstOnClickChangeSprite picture) => picture.GetComponent<CircleCollider2D>();

    private void SetButtonsTouchable(bool areTouchable)
    {
        foreach (CorvelleFirstOnClickChangeSprite picture in Pictures) TouchAreaOf(picture)?.IsEnabled = areTouchable;
    }

    /// <summary>Compares the rows, and opens the lock if they are alike. If not, the lights stay on for a while.</summary>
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
        SetButtonsTouchable(false);
    }

    /// <summary>Returns the numbers of the pictures that a row shows.</summary>
    private string PatternOf(CorvelleFirstOnClickChangeSprite[] row) =>
        string.Concat(row.Take(nrOfChilds).Select(picture => picture.spriteState));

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
