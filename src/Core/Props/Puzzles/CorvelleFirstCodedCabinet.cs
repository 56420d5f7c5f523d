using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// Rows of buttons that open a door once all rows show the same pictures. Only buttons with a circle collider are tapped; the
/// others show the code. While nobody touches it, its lights go out and come on again one by one, to be noticed.
/// </summary>
public class CorvelleFirstCodedCabinet : Prop
{
    public List<Transform> parentsToAnimate = []; // the rows; their first children are the lights
    public int nrOfChilds; // in each row
    public float animationInterval = 1; // seconds from light to light
    public float resetDelay = 30; // seconds for which all stay lit after a tap
    public ActionGameObjectAnimator doorAnimator = null!;
    public List<string?> codePatterns = [];
    public bool unlocked;

    private CorvelleFirstOnClickChangeSprite[][] _rows = [];

    private IEnumerable<CorvelleFirstOnClickChangeSprite> Buttons => _rows.SelectMany(row => row);

    // The door comes back as it was saved, while the lock starts afresh.
    protected override void WhenCreated() => doorAnimator.ResetAnimation(updateVisualState: true);

    protected override void Start()
    {
        _rows = [.. parentsToAnimate.Select(row => row.GetComponentsBelow<CorvelleFirstOnClickChangeSprite>().ToArray())];
        foreach (CorvelleFirstOnClickChangeSprite button in Buttons)
        {
            button.OnSpriteChanged += Item_OnSpriteChanged;
            WhenGone(() => button.OnSpriteChanged -= Item_OnSpriteChanged);
        }
        StartRoutine(AnimateButtons(useDelay: false));
    }

    /// <summary>Locks it again, shuts the door, and shows another code.</summary>
    public void ResetCodeBar()
    {
        if (!unlocked) return;
        unlocked = false;
        doorAnimator.Revert();

        int n = Chance.Range(0, nrOfChilds);
        foreach (CorvelleFirstOnClickChangeSprite button in Buttons)
        {
            if (button.GetComponent<CircleCollider2D>() is { } touched) touched.IsEnabled = true;
            else if (n-- >= 0) button.ChangeSprite();
        }
        StopAllRoutines();
        StartRoutine(AnimateButtons(useDelay: false));
    }

    private void Item_OnSpriteChanged()
    {
        StopAllRoutines();
        DisableEverything(false);
        if (!CodeIsCorrect())
        {
            StartRoutine(AnimateButtons(useDelay: true));
            return;
        }
        doorAnimator.Execute();
        foreach (CorvelleFirstOnClickChangeSprite button in Buttons) button.GetComponent<CircleCollider2D>()?.IsEnabled = false;
    }

    private bool CodeIsCorrect()
    {
        codePatterns.Clear();
        codePatterns.AddRange(_rows.Select(PatternOf));
        bool isCorrect = codePatterns.TrueForAll(pattern => pattern == codePatterns[0]);
        unlocked |= isCorrect;
        return isCorrect;
    }

    private string? PatternOf(CorvelleFirstOnClickChangeSprite[] row) =>
        nrOfChilds < 1 ? null : string.Concat(row.Take(nrOfChilds).Select(button => button.spriteState));

    private IEnumerator AnimateButtons(bool useDelay)
    {
        if (useDelay) yield return Wait.Seconds(resetDelay);
        while (true)
        {
            DisableEverything(true);
            yield return Wait.Seconds(animationInterval);
            for (int i = 0; i < nrOfChilds; i++)
            {
                SetLights(i, areOn: true);
                yield return Wait.Seconds(animationInterval);
            }
        }
    }

    private void DisableEverything(bool areOff)
    {
        for (int i = 0; i < nrOfChilds; i++) SetLights(i, !areOff);
    }

    private void SetLights(int column, bool areOn)
    {
        foreach (Transform row in parentsToAnimate) row.GetChild(column).GetComponent<SpriteRenderer>()!.IsEnabled = areOn;
    }
}
