using Framework.Extensions;

namespace Framework.Custom;

/// <summary>Whoever comes before this mirror sees their own face in it, and all that they do, turned round.</summary>
[NotSaved]
public class LookingGlass : Behaviour
{
    private const float SIZE = 0.62f; // of what it shows, as seen beside it
    // Units from its middle to a face that it still shows.
    private const float ASIDE = 1.4f;
    private const float BELOW = 4.2f;
    private const float ABOVE = 1;
    private const float SLIDES = 1.4f; // how much faster than its owner a face leaves the glass
    private const float BESIDE = 0.25f; // of its width: so far from its middle is who stands before it
    private const float CHIN = 0.12f; // so much more of it is seen than of the hair
    private const float SEES_FROM = -10; // units before the room
    private const int PIXELS = 100; // to a unit of the glass

    private Camera _eye = null!;
    private MeshRenderer _image = null!;
    private RenderTexture _film = null!;
    private Vector2 _size;

    /// <summary>Of the glass, in units around its middle, which is half way across and up.</summary>
    public Vector2[] Outline { get; set; } = [];

    protected override void Start()
    {
        _size = 2 * new Vector2(Outline.Max(corner => corner.X), Outline.Max(corner => corner.Y));
        _film = new RenderTexture((int)(_size.X * PIXELS), (int)(_size.Y * PIXELS)) { Name = Name };
        _eye = new GameObject("Eye", Transform) { HideFlags = NEVER_SAVE }.AddComponent<Camera>();
        _eye.TargetTexture = _film;
        _eye.OrthographicSize = _size.Y / 2 / SIZE;
        _eye.IsEnabled = false;
        _eye.CullingMask = ~(1 << LayerTable.IGNORE_BOUNDS); // or the mirror is in the mirror
        _image = new GameObject("Image", Transform) { HideFlags = NEVER_SAVE, Layer = LayerTable.IGNORE_BOUNDS }
            .AddComponent<MeshRenderer>();
        _image.Mesh = NewSheet();
        _image.SharedMaterial = new Material { MainTexture = _film };
        _image.IsEnabled = false;
    }

    protected override void LateUpdate(float seconds)
    {
        Vector2? face = NearestFace();
        _image.IsEnabled = _eye.IsEnabled = face is not null;
        if (face is not { } seen) return;
        float aside = seen.X - Transform.X;
        bool hidesIt = MathF.Abs(seen.Y - Transform.Y) < _size.Y / 2; // and so looks out of the half that is left
        float slide = hidesIt ? -MathF.CopySign(BESIDE * _size.X, aside) : aside * SLIDES;
        _eye.Transform.Position = new Vector3(seen.X + slide, seen.Y - CHIN, SEES_FROM);
    }

    protected override void WhenDestroyed() => DestroyNow(_film);

    private Vector2? NearestFace()
    {
        Vector2? nearest = null;
        float least = ASIDE;
        foreach (CharacterController person in CharacterController.Present)
        {
            if (person.Head is not { } head) continue;
            Vector2 face = head.Bounds.Center.XY();
            Vector2 way = face - Transform.PositionXY;
            if (MathF.Abs(way.X) >= least || way.Y is < -BELOW or > ABOVE) continue;
            nearest = face;
            least = MathF.Abs(way.X);
        }
        return nearest;
    }

    private Mesh NewSheet() => new()
    {
        Vertices = [.. Outline.Select(corner => new Vector3(corner, 0))],
        Uvs = [.. Outline.Select(corner => new Vector2(0.5f - corner.X / _size.X, 0.5f + corner.Y / _size.Y))],
        Triangles = [.. Enumerable.Range(1, Outline.Length - 2).SelectMany(i => new int[] { 0, i, i + 1 })],
    };
}
