namespace Framework.Custom;

// Shows the child the figure, before the child draws it.
public partial class CorvelleSecondStarDrawerv2
{
    private const float SECONDS_TO_DRAW_LINE = 1 / 1.4f;
    private const float SECONDS_BEFORE_AND_AFTER_DRAWING = 1;

    private readonly List<GameObject> _shownLines = []; // there only while the figure is shown

    /// <summary>Shows the child the whole figure, line by line, and removes it again. Fingers can't touch the stars meanwhile.</summary>
    public void DrawConstelation() => StartRoutine(DrawingConstelation());

    private IEnumerator DrawingConstelation()
    {
        DisableEnableBoxColliders(false);
        yield return Wait.Seconds(SECONDS_BEFORE_AND_AFTER_DRAWING);
        foreach (AnimationNodes lines in animations)
        {
            foreach (Clickable end in lines.otherClickables) yield return DrawLine(lines.selfClickable, end);
        }
        yield return Wait.Seconds(SECONDS_BEFORE_AND_AFTER_DRAWING);
        foreach (GameObject shown in _shownLines) Destroy(shown);
        _shownLines.Clear();
        DisableEnableBoxColliders(true);
    }

    private IEnumerator DrawLine(Clickable star, Clickable end)
    {
        const float SMALLEST_SHARE = 0.01f; // a line without length would have no direction

        GameObject shown = CloneLine(star);
        _shownLines.Add(shown);
        Vector2 from = star.Transform.PositionXY;
        Vector2 to = end.Transform.PositionXY;
        return Progress.Over(SECONDS_TO_DRAW_LINE, share =>
            Stretch(shown.Transform, star, Vector2.Lerp(from, to, MathF.Max(share, SMALLEST_SHARE))));
    }
}
