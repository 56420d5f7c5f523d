namespace Framework.Extensions;

/// <summary>
/// Sprays a part of a picture on a <see cref="GraffitiWall"/> at the start of each visit. The child can finish it, or rub it off.
/// </summary>
public class GraffitiSketch : Behaviour
{
    public GraffitiWall wall = null!;
    public int picture; // its index among the wall's pictures
    public Vector2[] canPath = []; // the points that the can passes, in units from the wall's lower left corner

    protected override void Start() => StartRoutine(IE_Spray());

    private IEnumerator IE_Spray()
    {
        yield return Wait.NextFrame; // the wall is set up first
        wall.Spray(picture, canPath);
    }
}
