namespace Bench;

/// <summary>3,000 small sprites in 300 sorting groups, nested three deep, all in view; 500 of them move in every frame.</summary>
internal sealed class CrowdedScene
{
    public const int PICTURE_SIZE = 8;

    private const int GROUPS = 300;
    private const int SPRITES_A_GROUP = 10;
    private const int MOVING = 500;

    private readonly Transform[] _moving;
    private float _step = 0.01f;

    public CrowdedScene(int pictureCount)
    {
        var random = new Random(1);
        Camera = new GameObject("Camera").AddComponent<Camera>();
        Camera.Transform.Z = -10;
        Sprite[] sprites = [.. Enumerable.Range(0, pictureCount).Select(_ => WhiteSquare())];

        Transform? outer = null;
        for (int i = 0; i < GROUPS; i++)
        {
            SortingGroup group = new GameObject("Group", i % 3 == 0 ? null : outer).AddComponent<SortingGroup>();
            group.SortingOrder = random.Next(100);
            outer = group.Transform;
            for (int j = 0; j < SPRITES_A_GROUP; j++)
            {
                SpriteRenderer renderer = new GameObject("Sprite", outer).AddComponent<SpriteRenderer>();
                renderer.Transform.PositionXY = new Vector2(random.NextSingle() * 16 - 8, random.NextSingle() * 9 - 4.5f);
                renderer.Sprite = sprites[random.Next(pictureCount)];
                renderer.SortingOrder = random.Next(10);
                Renderers.Add(renderer);
            }
        }

        _moving = [.. Renderers.Where((_, i) => i % (Renderers.Count / MOVING) == 0).Select(renderer => renderer.Transform)];
    }

    public Camera Camera { get; }

    public List<SpriteRenderer> Renderers { get; } = [];

    public void MoveSprites()
    {
        _step = -_step;
        foreach (Transform transform in _moving) transform.LocalX += _step;
    }

    private static Sprite WhiteSquare()
    {
        var texture = new Texture2D(PICTURE_SIZE, PICTURE_SIZE);
        texture.SetColors([.. Enumerable.Repeat(Color.White, PICTURE_SIZE * PICTURE_SIZE)]);
        texture.Apply();
        return Sprite.Create(texture);
    }
}
