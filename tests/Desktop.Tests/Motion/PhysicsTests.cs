namespace Desktop.Tests;

public class PhysicsTests
{
    private const string BALL = "#e04040", SIGN = "#f0b030", GROUND = "#40a050";

    /// <summary>At 100 pixels a unit: a ball that a tap kicks up, and a sign that swings till it hangs.</summary>
    [GalleryScene]
    private static void BallAndSign()
    {
        Camera camera = new GameObject("Camera") { Tag = Camera.MAIN_TAG }.AddComponent<Camera>();
        (camera.BackgroundColor, camera.OrthographicSize) = (Color.Hex(0xd0e8f8), 3);
        camera.Transform.Z = -10;
        Block("Ground", new Vector2(0, -2.5f), new Vector2(8, 1), 0x40a050);

        GameObject ball = Show("Ball", new Vector2(-2, 2), Disc(), 0xe04040);
        ball.AddComponent<CircleCollider2D>().SharedMaterial = new PhysicsMaterial2D { Bounciness = 0.6f };
        ball.AddComponent<Rigidbody2D>();
        ball.AddComponent<Kickable>();

        GameObject sign = Block("Sign", new Vector2(2, 2), new Vector2(2, 0.6f), 0xf0b030);
        sign.AddComponent<HingeJoint2D>().Anchor = new Vector2(-0.5f, 0);
        sign.GetRequiredComponent<Rigidbody2D>().LinearDrag = 3;
    }

    [WindowFact]
    public void A_ball_bounces_to_rest_and_a_hinged_sign_swings_down()
    {
        using var window = TestWindow.OpenScene(BallAndSign);
        window.WaitForLine("bounce", times: 3);
        window.WaitUntil(screen =>
        {
            screen.AssertShows(200, 405, BALL);
            screen.AssertShows(200, 494, BALL);
            screen.AssertShows(200, 503, GROUND);
            Assert.False(screen.Shows(200, 394, BALL));

            screen.AssertShows(500, 104, SIGN);
            screen.AssertShows(475, 295, SIGN);
            screen.AssertShows(525, 295, SIGN);
        });

        window.Tap(200, 450);
        window.WaitForLine("kicked");
    }

    private static GameObject Block(string name, Vector2 position, Vector2 size, int color)
    {
        GameObject block = Show(name, position, Picture(_ => 1), color);
        block.Transform.LocalScale = size.WithZ(1);
        block.AddComponent<BoxCollider2D>();
        return block;
    }

    private static GameObject Show(string name, Vector2 position, Sprite sprite, int color)
    {
        SpriteRenderer renderer = new GameObject(name).AddComponent<SpriteRenderer>();
        (renderer.Sprite, renderer.Color, renderer.Transform.PositionXY) = (sprite, Color.Hex(color), position);
        return renderer.GameObject;
    }

    private static Sprite Disc() => Picture(pixel => Maths.Clamp01(50 - Vector2.Distance(pixel, new Vector2(49.5f))));

    /// <summary>A white picture of one unit square.</summary>
    private static Sprite Picture(Func<Vector2, float> alphaAt)
    {
        var texture = new Texture2D(100, 100, false);
        for (var y = 0; y < 100; y++)
        {
            for (var x = 0; x < 100; x++) texture.SetPixel(x, y, new Color(1, 1, 1, alphaAt(new Vector2(x, y))));
        }
        texture.Apply();
        return Sprite.Create(texture, new Rect(0, 0, 100, 100), new Vector2(0.5f));
    }

    private sealed class Kickable : Behaviour
    {
        protected override void Update(float seconds)
        {
            if (!Input.PointerWentDown) return;
            if (!GetRequiredComponent<Collider2D>().Contains(Camera.Main!.ScreenToWorld(Input.PointerPosition))) return;
            GetRequiredComponent<Rigidbody2D>().AddForce(new Vector2(0, 8), ForceMode2D.Impulse);
            Console.WriteLine("kicked");
        }

        protected override void WhenTouched(Contact2D contact) => Console.WriteLine("bounce");
    }
}
