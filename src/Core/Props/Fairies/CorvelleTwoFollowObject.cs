namespace Framework.Custom;

/// <summary>
/// The end of a thread, such as wool, which follows a thing wherever the thing is carried. The thread is drawn as a line through a row of
/// points.
/// </summary>
[Saved]
public sealed class CorvelleTwoFollowObject : Behaviour
{
    private const int CORNER_VERTICES = 3; // make the line round where it bends

    public Transform? Follower; // in spite of its name, the thing that is followed
    public Vector2 OffsetTop = new(0.4f, 0); // units from the middle of that thing to the end of the thread
    public GameObject[] stringElements = []; // objects at the points, from the start of the thread to its end
    public float lineWidth = 0.05f; // units

    private LineRenderer _thread = null!;

    protected override void Start()
    {
        _thread = GetComponent<LineRenderer>() ?? GameObject.AddComponent<LineRenderer>();
        _thread.PointCount = stringElements.Length;
        _thread.StartWidth = lineWidth;
        _thread.EndWidth = lineWidth;
        _thread.CornerVertices = CORNER_VERTICES;
        _thread.SortingLayerId = SortingLayers.INTERACTIVE;
        CallRepeatedly(nameof(FollowObject), first: 0, interval: 0); // in every frame
    }

    /// <summary>Moves this end to the thing, and draws the thread anew.</summary>
    public void FollowObject()
    {
        if (Follower.OrNone() is { } thing) Transform.Position = thing.Position + OffsetTop.WithZ(0);
        for (int i = 0; i < stringElements.Length; i++)
        {
            bool isThere = stringElements[i] != null; // a point whose object was destroyed stays where it was
            if (isThere) _thread.SetPoint(i, stringElements[i].Transform.Position);
        }
    }
}
