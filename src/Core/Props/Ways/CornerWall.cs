namespace Framework.Extensions;

/// <summary>
/// One of the two walls that <see cref="CameraCornerDrag"/> turns. The wall is a flat sheet that shows a live film of its stretch of the
/// room, with everything in it.
/// </summary>
/// <remarks>Set both properties before the wall is enabled, which happens at the start of each turn.</remarks>
[NotSaved]
public class CornerWall : Behaviour
{
    // While the walls turn, a little more than the room's height is seen. So the outermost row of pixels above and below the film is
    // stretched by this many units.
    private const float MARGIN_HEIGHT = 3;

    private RenderTexture? _film;
    private Transform? _roomCamera;

    /// <summary>The camera that films the stretch of the room. The stretch must be as wide as this wall.</summary>
    public Camera FilmCamera { get; set; } = null!;

    public float Width { get; set; } // units

    protected override void WhenEnabled()
    {
        if (Camera.Main is not { } main) return;
        float height = 2 * main.OrthographicSize;
        _film = new RenderTexture((int)(Screen.Height * Width / height), Screen.Height) { Name = Name };

        _roomCamera = main.Transform;
        FollowHeight();
        FilmCamera.TargetTexture = _film;
        FilmCamera.OrthographicSize = main.OrthographicSize;
        FilmCamera.IsEnabled = true;

        MeshRenderer wall = GetComponent<MeshRenderer>() ?? GameObject.AddComponent<MeshRenderer>();
        wall.Mesh = NewSheet(height / 2);
        wall.SharedMaterial = new Material { MainTexture = _film };
    }

    protected override void WhenDisabled()
    {
        FilmCamera.OrNone()?.IsEnabled = false;
        DestroyNow(_film); // frees the memory on the graphics card
    }

    protected override void LateUpdate(float seconds) => FollowHeight();

    // The room's camera moves up and down when the menu with the people opens and closes, also during a turn.
    private void FollowHeight()
    {
        if (_roomCamera != null) FilmCamera.Transform.Y = _roomCamera.Y;
    }

    /// <summary>Makes a sheet of three strips, one above the other: the lower margin, the film, and the upper margin.</summary>
    private Mesh NewSheet(float halfHeight)
    {
        // The edges of the strips from below, and the height in the film that each edge shows: 0 is the lowest pixel, 1 the highest. Each
        // edge has two vertices, the left one and then the right one.
        (float Y, float FilmHeight)[] edges =
            [(-halfHeight - MARGIN_HEIGHT, 0), (-halfHeight, 0), (halfHeight, 1), (halfHeight + MARGIN_HEIGHT, 1)];
        return new Mesh
        {
            Vertices = [.. edges.SelectMany(edge => new Vector3[] { new(-Width / 2, edge.Y, 0), new(Width / 2, edge.Y, 0) })],
            Uvs = [.. edges.SelectMany(edge => new Vector2[] { new(0, edge.FilmHeight), new(1, edge.FilmHeight) })],
            Triangles =
            [
                0, 2, 1, 1, 2, 3, // the lower margin
                2, 4, 3, 3, 4, 5, // the film
                4, 6, 5, 5, 6, 7, // the upper margin
            ],
        };
    }
}
