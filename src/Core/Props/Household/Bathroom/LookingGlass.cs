using Framework.Extensions;

namespace Framework.Custom;

/// <summary>The glass of a mirror. It shows the person who stands nearest in front of it, mirrored, in all that they do.</summary>
[NotSaved]
public class LookingGlass : Behaviour
{
    private const float REFLECTION_SCALE = 0.62f; // size of a reflection, as a share of the real thing's
    private const int PIXELS_PER_UNIT = 100; // sharpness of the reflection
    private const float CAMERA_Z = -10; // units: in front of everything in the room

    // How far a face may be from the middle of the glass to be reflected, in units.
    private const float REACH_TO_EITHER_SIDE = 1.4f;
    private const float REACH_DOWN = 4.2f;
    private const float REACH_UP = 1;

    // How far the camera is to the side of the face. The further it is, the further the reflection is from the middle of the glass.
    private const float SHIFT_PER_UNIT_ASIDE = 1.4f; // units for each unit from the middle of the glass to the face
    private const float SHIFT_BEHIND_HEAD = 0.25f; // of the glass's width, if the head would hide its own reflection

    private const float CAMERA_BELOW_FACE = 0.12f; // units: shows more of the chin than of the hair

    private Camera _camera = null!;
    private MeshRenderer _image = null!;
    private RenderTexture _reflection = null!;
    private Vector2 _size; // units

    /// <summary>The corners of the glass, in units from its middle.</summary>
    public Vector2[] Outline { get; set; } = [];

    protected override void Start()
    {
        _size = 2 * new Vector2(Outline.Max(corner => corner.X), Outline.Max(corner => corner.Y));
        _reflection = new RenderTexture((int)(_size.X * PIXELS_PER_UNIT), (int)(_size.Y * PIXELS_PER_UNIT)) { Name = Name };
        AddCamera();
        AddImage();
    }

    protected override void LateUpdate(float seconds)
    {
        Vector2? nearest = FindNearestFace();
        _camera.IsEnabled = nearest is not null;
        _image.IsEnabled = nearest is not null;
        if (nearest is not { } face) return;

        float aside = face.X - Transform.X;
        bool isGlassBehindHead = MathF.Abs(face.Y - Transform.Y) < _size.Y / 2;
        // The reflection of a head that covers the glass looks out of the half that is left free.
        float cameraAside = isGlassBehindHead ? -MathF.CopySign(SHIFT_BEHIND_HEAD * _size.X, aside) : aside * SHIFT_PER_UNIT_ASIDE;
        _camera.Transform.Position = new Vector3(face.X + cameraAside, face.Y - CAMERA_BELOW_FACE, CAMERA_Z);
    }

    protected override void WhenDestroyed() => DestroyNow(_reflection);

    private void AddCamera()
    {
        _camera = new GameObject("Eye", Transform) { HideFlags = NEVER_SAVE }.AddComponent<Camera>();
        _camera.TargetTexture = _reflection;
        _camera.OrthographicSize = _size.Y / 2 / REFLECTION_SCALE;
        _camera.IsEnabled = false;
        _camera.CullingMask = ~(1 << LayerTable.IGNORE_BOUNDS); // leaves out the mirror's own image
    }

    private void AddImage()
    {
        _image = new GameObject("Image", Transform) { HideFlags = NEVER_SAVE, Layer = LayerTable.IGNORE_BOUNDS }
            .AddComponent<MeshRenderer>();
        _image.Mesh = NewMirroringMesh();
        _image.SharedMaterial = new Material { MainTexture = _reflection };
        _image.IsEnabled = false;
    }

    /// <summary>Finds the face that is least far to the side of the glass. Returns null if nobody is in front of it.</summary>
    private Vector2? FindNearestFace()
    {
        Vector2? nearest = null;
        float leastAside = REACH_TO_EITHER_SIDE;
        foreach (CharacterController person in CharacterController.Present)
        {
            if (person.Head is not { } head) continue;
            Vector2 face = head.Bounds.Center.XY();
            Vector2 fromGlass = face - Transform.PositionXY;
            bool isWithinHeight = fromGlass.Y is >= -REACH_DOWN and <= REACH_UP;
            if (!isWithinHeight || MathF.Abs(fromGlass.X) >= leastAside) continue;
            nearest = face;
            leastAside = MathF.Abs(fromGlass.X);
        }
        return nearest;
    }

    /// <summary>Makes a mesh of the glass's shape, on which the camera's picture is the wrong way round.</summary>
    private Mesh NewMirroringMesh() => new()
    {
        Vertices = [.. Outline.Select(corner => new Vector3(corner, 0))],
        Uvs = [.. Outline.Select(corner => new Vector2(0.5f - corner.X / _size.X, 0.5f + corner.Y / _size.Y))],
        Triangles = [.. Enumerable.Range(1, Outline.Length - 2).SelectMany(i => new int[] { 0, i, i + 1 })], // a fan from the first corner
    };
}
