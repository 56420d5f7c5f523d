namespace Framework.Extensions;

/// <summary>A picture that somebody has begun on a blackboard before the child comes: to go on with, or to wipe off.</summary>
public class ChalkSketch : Behaviour
{
    public Blackboard board = null!;
    public float scale; // of its lines, as of a chalk's
    public (Color Color, Vector2[] Line)[] lines = []; // in units from the board's lower left corner

    protected override void Start() => StartRoutine(IE_Draw());

    private IEnumerator IE_Draw()
    {
        yield return Wait.NextFrame; // the board wipes itself first
        foreach ((Color color, Vector2[] line) in lines)
        {
            for (int i = 1; i < line.Length; i++) board.SetupGraphicsAndDrawLine(line[i - 1], line[i], scale, color, smooth: true);
        }
    }
}
