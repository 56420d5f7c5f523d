using Framework.Actions;

namespace Framework.Custom;

/// <summary>A chameleon that leaps from spot to spot, and slowly takes the colour of the one that it sits on.</summary>
[Saved]
public class CorvelleSecondChamelionMovement : Prop
{
    private const float LANDS_AFTER = 0.5f; // seconds
    private const float COLOUR_STEP = 0.25f; // seconds

    public Color BaseColor = Color.White; // as it leaps
    public ActionTransform[] TransformPositions = []; // each takes it to one spot, by its local position
    public ActionSpriteAnimator? SpriteAnimator;
    public ActionSpriteAnimator? EyeSpriteAnimator;
    public Color[] Colors = []; // of the spots
    public float colorCounter; // counts down while its colour changes

    private SpriteRenderer spriteRenderer = null!;
    private int positionIndex = 4;

    protected override void Start()
    {
        spriteRenderer = GetRequiredComponent<SpriteRenderer>();
        colorCounter = Colors.Length;
        positionIndex = FindSpot();
        BeforeSave(() => { if (IsCallPending()) SettleDown(); });
    }

    public void MoveToNewPosition() => ChangePosition();

    /// <summary>Its colour begins to change into that of its spot.</summary>
    public void LerpColor()
    {
        CancelCalls(nameof(LerpColor2));
        colorCounter = Colors.Length;
        CallRepeatedly(nameof(LerpColor2), 0, COLOUR_STEP);
    }

    public void LerpColor2()
    {
        if (colorCounter < 0)
        {
            CancelCalls(nameof(LerpColor2));
            colorCounter = Colors.Length;
            return;
        }
        Blend(MathF.Abs(colorCounter / Colors.Length - 1));
        colorCounter--;
    }

    /// <summary>It has landed.</summary>
    public void SpawnDellay()
    {
        SpriteAnimator?.Execute();
        EyeSpriteAnimator?.Execute();
    }

    private void ChangePosition()
    {
        CancelCalls(); // of the leap before, if that has not ended
        Blend(0);
        TransformPositions[RandomNumber()].Execute();
        CallLater(nameof(SpawnDellay), LANDS_AFTER);
    }

    private int RandomNumber()
    {
        int drawn;
        do drawn = Chance.Range(0, TransformPositions.Length);
        while (drawn == positionIndex);
        return positionIndex = drawn;
    }

    // Else it would come back in mid-air, or in the colour of another spot.
    private void SettleDown()
    {
        bool isInTheAir = IsCallPending(nameof(SpawnDellay));
        CancelCalls();
        Blend(1);
        if (!isInTheAir) return;
        TransformPositions[positionIndex].Halt(finish: true);
        Transform.LocalXY = SpotOf(TransformPositions[positionIndex]);
        SpawnDellay();
    }

    // Only its place is saved, and not which spot that is.
    private int FindSpot()
    {
        ActionTransform? nearest =
            TransformPositions.MinBy(leap => Vector2.DistanceSquared(SpotOf(leap), Transform.LocalXY));
        return Array.IndexOf(TransformPositions, nearest);
    }

    private void Blend(float camouflage) =>
        spriteRenderer.SetUnlitColor(Color.Lerp(BaseColor, Colors[positionIndex], camouflage));

    private static Vector2 SpotOf(ActionTransform leap) => leap.m_transform.Position.offset;
}
