namespace Framework.Extensions;

/// <summary>
/// Draws an unfinished picture on a blackboard at the start of each visit. The child can finish it, or wipe it off.
/// </summary>
public class ChalkSketch : Behaviour
{
    public Blackboard board = null!;
    public float scale; // half the width of a line, as a share of the board's height
    public (Color Color, Vector2[] Points)[] lines = []; // the points are in units from the board's lower left corner

    protected override void Start() => StartRoutine(IE_Draw());

    private IEnumerator IE_Draw()
    {
        yield return Wait.NextFrame; // the board wipes itself first
        foreach ((Color color, Vector2[] points) in lines)
        {
            for (int i = 1; i < points.Length; i++)
                board.SetupGraphicsAndDrawLine(points[i - 1], points[i], scale, color, smooth: true);
        }
    }
}
