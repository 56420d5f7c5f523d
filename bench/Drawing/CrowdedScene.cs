namespace Bench;

/// <summary>
/// A scene with 3,000 small sprites, all of them in view. They are in 300 sorting groups, which are nested three deep. 500 sprites move
/// in every frame.
/// </summary>
internal sealed class CrowdedScene
{
    public const int PICTURE_SIZE = 8; // pixels

    private const int GROUPS = 300;
    private const int NESTING = 3; // groups in groups
    private const int SPRITES_PER_GROUP = 10;
    private const int MOVING_SPRITES = 500;

    private static readonly Vector2 _viewSize = new(16, 9); // units

    private readonly Random _random = new(1);
    private readonly Transform[] _moving;
    private float _step = 0.01f; // units a frame

    /// <param name="pictureCount">How many different pictures the sprites show.</param>
    public CrowdedScene(int pictureCount)
    {
        Camera = new GameObject("Camera").AddComponent<Camera>();
        Camera.Transform.Z = -10;
        Sprite[] pictures = [.. Enumerable.Range(0, pictureCount).Select(_ => NewWhiteSquare())];

        Transform? outer = null;
        for (int i = 0; i < GROUPS; i++)
        {
            bool isOutermost = i % NESTING == 0;
            SortingGroup group = new GameObject("Group", isOutermost ? null : outer).AddComponent<SortingGroup>();
            group.SortingOrder = _random.Next(100);
            outer = group.Transform;
            for (int j = 0; j < SPRITES_PER_GROUP; j++) AddSprite(group, pictures);
        }

        int spacing = Renderers.Count / MOVING_SPRITES;
        _moving = [.. Renderers.Where((_, index) => index % spacing == 0).Select(renderer => renderer.Transform)];
    }

    public Camera Camera { get; }

    public List<SpriteRenderer> Renderers { get; } = [];

    /// <summary>Moves the sprites a little to one side, and back at the next call.</summary>
    public void MoveSprites()
    {
        _step = -_step;
        foreach (Transform transform in _moving) transform.LocalX += _step;
    }

    private void AddSprite(SortingGroup group, Sprite[] pictures)
    {
        SpriteRenderer renderer = new GameObject("Sprite", group.Transform).AddComponent<SpriteRenderer>();
        var pointInView = new Vector2(_random.NextSingle(), _random.NextSingle()) * _viewSize;
        renderer.Transform.PositionXY = pointInView - _viewSize / 2; // the camera looks at (0, 0)
        renderer.Sprite = pictures[_random.Next(pictures.Length)];
        renderer.SortingOrder = _random.Next(10);
        Renderers.Add(renderer);
    }

    private static Sprite NewWhiteSquare()
    {
        var texture = new Texture2D(PICTURE_SIZE, PICTURE_SIZE);
        texture.SetColors([.. Enumerable.Repeat(Color.White, PICTURE_SIZE * PICTURE_SIZE)]);
        texture.Apply();
        return Sprite.Create(texture);
    }
}
