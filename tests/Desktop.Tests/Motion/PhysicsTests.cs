using static Desktop.Tests.Stage;

namespace Desktop.Tests;

/// <summary>Tests the physics in the real window, with a ball and a sign on a hinge.</summary>
public class PhysicsTests
{
    private const string BALL = "#e04040";
    private const string SIGN = "#f0b030";
    private const string GROUND = "#40a050";

    /// <summary>A ball that falls to the ground and is kicked up by a tap, and a sign that swings down until it hangs.</summary>
    [GalleryScene]
    private static void BallAndSign()
    {
        AddCamera(Color.Hex(0xd0e8f8));
        AddBlock(400, 550, new Vector2(8, 1), 0x40a050); // the ground

        GameObject ball = Put(Disc(), 200, 100, Color.Hex(0xe04040)).GameObject;
        ball.AddComponent<CircleCollider2D>().SharedMaterial = new PhysicsMaterial2D { Bounciness = 0.6f };
        ball.AddComponent<Rigidbody2D>();
        ball.AddComponent<Kickable>();

        GameObject sign = AddBlock(600, 100, new Vector2(2, 0.6f), 0xf0b030);
        sign.AddComponent<HingeJoint2D>().Anchor = new Vector2(-0.5f, 0); // the middle of its left edge
        sign.GetRequiredComponent<Rigidbody2D>().LinearDrag = 3;
    }

    [WindowFact]
    public void A_ball_bounces_to_rest_and_a_hinged_sign_swings_down()
    {
        using var window = TestWindow.OpenScene(BallAndSign);
        window.WaitForLine("bounce", times: 3);
        window.WaitUntil(screen =>
        {
            // The ball lies on the ground, which begins at 500 pixels.
            Assert.False(screen.Shows(200, 394, BALL));
            screen.AssertShows(200, 405, BALL);
            screen.AssertShows(200, 494, BALL);
            screen.AssertShows(200, 503, GROUND);

            // The sign was 200 pixels wide, and now hangs down as far from its hinge at (500, 100).
            screen.AssertShows(500, 104, SIGN);
            screen.AssertShows(475, 295, SIGN);
            screen.AssertShows(525, 295, SIGN);
        });

        window.Tap(200, 450);
        window.WaitForLine("kicked");
    }

    /// <param name="size">Units.</param>
    private static GameObject AddBlock(float x, float y, Vector2 size, int color)
    {
        GameObject block = Put(Square(), x, y, Color.Hex(color)).GameObject;
        block.Transform.LocalScale = size.WithZ(1);
        block.AddComponent<BoxCollider2D>();
        return block;
    }

    /// <summary>Kicks its body up when a finger touches it, and prints each kick and each bounce.</summary>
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
