namespace Framework.Custom;

/// <summary>The end of a string, which stays with a thing wherever that is carried; the string runs through a row of points.</summary>
[Saved]
public sealed class CorvelleTwoFollowObject : Behaviour
{
    private const int CORNERS = 3;

    public Transform? Follower; // whom it follows
    public Vector2 OffsetTop = new(0.4f, 0); // from there
    public GameObject[] stringElements = []; // the points
    public float lineWidth = 0.05f;

    private LineRenderer _string = null!;

    protected override void Start()
    {
        _string = GetComponent<LineRenderer>() ?? GameObject.AddComponent<LineRenderer>(); // it is saved, too
        _string.PointCount = stringElements.Length;
        _string.StartWidth = lineWidth;
        _string.EndWidth = lineWidth;
        _string.CornerVertices = CORNERS;
        _string.SortingLayerId = SortingLayers.INTERACTIVE;
        CallRepeatedly(nameof(FollowObject), 0, interval: 0);
    }

    public void FollowObject()
    {
        if (Follower.OrNone() is { } thing) Transform.Position = thing.Position + OffsetTop.WithZ(0);
        for (int i = 0; i < stringElements.Length; i++)
        {
            if (stringElements[i] != null) _string.SetPoint(i, stringElements[i].Transform.Position);
        }
    }
}
