namespace Framework.Extensions;

/// <summary>One wall of a corner while the view turns there: it shows its stretch of the room with all that is in it.</summary>
[NotSaved]
public class CornerWall : Behaviour
{
    private const float HEM = 3; // units: above and below the room's picture its last pixels go on

    private RenderTexture? _film;
    private Transform? _eye; // of the room's own view

    /// <summary>Sees that stretch of the room, which must be as wide as this wall.</summary>
    public Camera Filming { get; set; } = null!;

    public float Width { get; set; }

    protected override void WhenEnabled()
    {
        if (Camera.Main is not { } main) return;
        float height = 2 * main.OrthographicSize;
        _film = new RenderTexture((int)(Screen.Height * Width / height), Screen.Height) { Name = Name };

        _eye = main.Transform;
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

    // The strip of people moves the view up and down, also while it turns.
    private void FollowHeight()
    {
        if (_eye != null) Filming.Transform.Y = _eye.Y;
    }

    private Mesh NewSheet(float halfHeight)
    {
        (float Y, float V)[] rows =
            [(-halfHeight - HEM, 0), (-halfHeight, 0), (halfHeight, 1), (halfHeight + HEM, 1)];
        return new Mesh
        {
            Vertices = [.. rows.SelectMany(row => new Vector3[] { new(-Width / 2, row.Y, 0), new(Width / 2, row.Y, 0) })],
            Uvs = [.. rows.SelectMany(row => new Vector2[] { new(0, row.V), new(1, row.V) })],
            Triangles = [0, 2, 1, 1, 2, 3, 2, 4, 3, 3, 4, 5, 4, 6, 5, 5, 6, 7],
        };
    }
}
