using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A chameleon in a tree with crowns of several colours. At each touch it leaps to another crown, and then slowly takes the colour of that
/// crown.
/// </summary>
/// <remarks>Saves contain the misspelt names of this class and its methods.</remarks>
[Saved]
public class CorvelleSecondChamelionMovement : Prop
{
    /// <summary>Seconds that each leap must take.</summary>
    public const float LEAP_SECONDS = 0.5f;

    private const float SECONDS_BETWEEN_SHADES = 0.25f; // while the chameleon changes its colour step by step

    public Color BaseColor = Color.White; // during a leap
    public ActionTransform[] TransformPositions = []; // the leaps, one to each crown; there must be at least two
    public ActionSpriteAnimator? SpriteAnimator; // shows how the chameleon lands
    public ActionSpriteAnimator? EyeSpriteAnimator; // shows its eye meanwhile
    public Color[] Colors = []; // of the crowns, in the order of the leaps
    public float colorCounter; // how many shades are left to take after the next one; -1 after the last one

    private SpriteRenderer _picture = null!;
    private int _crown; // the index of the crown on which the chameleon sits, or to which it leaps

    /// <summary>
    /// How many steps the chameleon takes from the colour of a leap to that of its crown. There are as many as crowns, but this number only
    /// sets how long the change takes.
    /// </summary>
    private int ShadeCount => Colors.Length;

    protected override void Start()
    {
        _picture = GetRequiredComponent<SpriteRenderer>();
        colorCounter = ShadeCount;
        _crown = FindNearestCrown();
        BeforeSave(() =>
        {
            bool isBusy = IsCallPending(); // with a leap or a change of colour
            if (isBusy) SettleDown();
        });
    }

    /// <summary>
    /// Makes the chameleon leap to another crown, and land there. At the landing, content calls <see cref="LerpColor"/>.
    /// </summary>
    public void MoveToNewPosition()
    {
        CancelCalls(); // the leap before, or its change of colour, may not have ended
        ShowColor(shareOfCrown: 0);
        _crown = DrawOtherCrown();
        TransformPositions[_crown].Execute();
        CallLater(nameof(SpawnDellay), LEAP_SECONDS);
    }

    /// <summary>Makes the chameleon take the colour of its crown, shade by shade.</summary>
    public void LerpColor()
    {
        CancelCalls(nameof(LerpColor2));
        colorCounter = ShadeCount;
        CallRepeatedly(nameof(LerpColor2), first: 0, interval: SECONDS_BETWEEN_SHADES);
    }

    /// <summary>Takes the next shade. This is called again and again, until the chameleon has the colour of its crown.</summary>
    public void LerpColor2()
    {
        bool hasColorOfCrown = colorCounter < 0;
        if (hasColorOfCrown)
        {
            CancelCalls(nameof(LerpColor2));
            colorCounter = ShadeCount;
            return;
        }
        ShowColor(shareOfCrown: 1 - colorCounter / ShadeCount);
        colorCounter--;
    }

    /// <summary>Shows how the chameleon lands. This is called at the end of a leap.</summary>
    public void SpawnDellay()
    {
        SpriteAnimator?.Execute();
        EyeSpriteAnimator?.Execute();
    }

    private int DrawOtherCrown()
    {
        int crown = Chance.Range(0, TransformPositions.Length);
        while (crown == _crown) crown = Chance.Range(0, TransformPositions.Length);
        return crown;
    }

    /// <summary>Ends a leap and a change of colour at once, so that the chameleon isn't saved in the middle of them.</summary>
    private void SettleDown()
    {
        bool isLeaping = IsCallPending(nameof(SpawnDellay));
        CancelCalls();
        ShowColor(shareOfCrown: 1);
        if (!isLeaping) return;
        ActionTransform leap = TransformPositions[_crown];
        leap.Halt(finish: true);
        Transform.LocalXY = EndOf(leap);
        SpawnDellay(); // this also ends the look that content gives the chameleon during a leap
    }

    /// <summary>Finds the crown on which the chameleon sits. A save holds its position, but not the index of its crown.</summary>
    private int FindNearestCrown()
    {
        ActionTransform? nearest = TransformPositions.MinBy(leap => Vector2.DistanceSquared(EndOf(leap), Transform.LocalXY));
        return Array.IndexOf(TransformPositions, nearest);
    }

    /// <param name="shareOfCrown">0 for the colour of a leap, 1 for the colour of the crown.</param>
    private void ShowColor(float shareOfCrown) => _picture.SetUnlitColor(Color.Lerp(BaseColor, Colors[_crown], shareOfCrown));

    /// <summary>Returns where a leap ends, measured from the chameleon's parent.</summary>
    private static Vector2 EndOf(ActionTransform leap) => leap.m_transform.Position.offset;
}
