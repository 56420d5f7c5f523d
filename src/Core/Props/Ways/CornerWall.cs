namespace Framework.Extensions;

/// <summary>
/// One of the two walls that <see cref="CameraCornerDrag"/> turns. The wall is a flat sheet that shows a live film of its stretch of the
/// room, with everything in it.
/// </summary>
[NotSaved]
public class CornerWall : Behaviour
{
    // Units. Above and below the film, its outermost row of pixels is stretched this far. In a turning wall, a little more than the room's
    // height is seen.
    private const float MARGIN_HEIGHT = 3;

    private RenderTexture? _film;
    private Transform? _roomCamera;

    /// <summary>The camera that films the stretch of the room. The stretch must be as wide as this wall.</summary>
    public Camera Filming { get; set; } = null!;

    public float Width { get; set; } // units

    protected override void WhenEnabled()
    {
        if (Camera.Main is not { } main) return;
        float height = 2 * main.OrthographicSize;
        _film = new RenderTexture((int)(Screen.Height * Width / height), Screen.Height) { Name = Name };

        _roomCamera = main.Transform;
        FollowHeight();
        Filming.TargetTexture = _film;
        Filming.OrthographicSize = main.OrthographicSize;
        Filming.IsEnabled = true;

        MeshRenderer wall = GetComponent<MeshRenderer>() ?? GameObject.AddComponent<MeshRenderer>();
        wall.Mesh = NewSheet(height / 2);
        wall.SharedMaterial = new Material { MainTexture = _film };
    }

    protected override void WhenDisabled()
    {
        Filming.OrNone()?.IsEnabled = false;
        DestroyNow(_film);
    }

    protected override void LateUpdate(float seconds) => FollowHeight();

    // The strip of people at the screen's edge moves the room's camera up and down, also during a turn.
    private void FollowHeight()
    {
        if (_roomCamera != null) Filming.Transform.Y = _roomCamera.Y;
    }

    /// <summary>Makes a sheet of three strips: the lower margin, the film, and the upper margin.</summary>
    private Mesh NewSheet(float halfHeight)
    {
        // The edges of the strips from below, and the height in the film that each edge shows: 0 is the lowest pixel, 1 the highest.
        (float Y, float FilmHeight)[] edges =
            [(-halfHeight - MARGIN_HEIGHT, 0), (-halfHeight, 0), (halfHeight, 1), (halfHeight + MARGIN_HEIGHT, 1)];
        return new Mesh
        {
            Vertices = [.. edges.SelectMany(edge => new Vector3[] { new(-Width / 2, edge.Y, 0), new(Width / 2, edge.Y, 0) })],
            Uvs = [.. edges.SelectMany(edge => new Vector2[] { new(0, edge.FilmHeight), new(1, edge.FilmHeight) })],
            Triangles =
            [
                0, 2, 1, 1, 2, 3,
                2, 4, 3, 3, 4, 5,
                4, 6, 5, 5, 6, 7,
            ],
        };
    }
}
