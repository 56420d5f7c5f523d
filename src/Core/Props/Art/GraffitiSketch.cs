namespace Framework.Extensions;

/// <summary>A picture that somebody has begun to spray on a wall before the child comes: to go on with, or to rub off.</summary>
public class GraffitiSketch : Behaviour
{
    public GraffitiWall wall = null!;
    public int picture;
    public Vector2[] way = []; // of the can, in units from the wall's lower left corner

    protected override void Start() => StartRoutine(IE_Spray());

    private IEnumerator IE_Spray()
    {
        yield return Wait.NextFrame; // the wall is set up first
        wall.BringOut(picture, way);
    }
}
