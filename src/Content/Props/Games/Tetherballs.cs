using static Content.Pictures.Playground;

namespace Content.Games;

/// <summary>
/// A ball that hangs from a post by a rope. It follows a finger as far as the rope allows, and swings when the finger lets it go.
/// </summary>
public static class Tetherballs
{
    private const float ROPE_LENGTH = 190; // pixels
    private const float POST_X = 70; // pixels from the ball at rest

    public static void AddTetherball(this Stage room, float x, float y)
    {
        Piece post = room.AddFurniture("Tetherball", x, y).CastsShadow(radiusX: 36, radiusY: 5, x: POST_X).Layers(TetherballPost);
        post.TouchArea(POST_X, -190, width: 50, height: 380).WobblesWhenPressed(Sounds.Tap.Metal);
        Piece ball = post.AddGroup("Ball", 0, -174).Layers(Tetherball);
        Rigidbody2D body = ball.Add<Rigidbody2D>();
        body.LinearDrag = 0.5f; // so that the ball comes to rest
        ball.Add<HingeJoint2D>().Anchor = Board.Offset(0, -ROPE_LENGTH); // the upper end of the rope
        ball.TouchArea(0, 0, width: 100, height: 100).KeepsRoomFromSliding().Pressed().Sounds(Sounds.Tap.Boing);

        QV5SimpleDraggable pull = ball.Add<QV5SimpleDraggable>();
        pull.clickable = ball.GetOrAdd<Clickable>();
        pull.draggableTransform = ball.Transform;
        pull.draggableRigidbody = body;
        pull.colliderRigidbody = body;
    }
}
