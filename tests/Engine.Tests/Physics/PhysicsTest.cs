namespace Engine.Tests;

/// <summary>A test of physics, with methods that build things. Positions are those of their middles, and sizes are units.</summary>
public abstract class PhysicsTest : GameTest
{
    /// <summary>For the results of queries.</summary>
    protected readonly List<Hit2D> Hits = [];

    /// <summary>What all listeners of the test have heard, in order.</summary>
    protected readonly List<string> Heard = [];

    protected IEnumerable<string> HitNames => Hits.Select(hit => hit.GameObject.Name);

    /// <summary>Adds an object without a shape.</summary>
    protected static GameObject Place(string name, float x, float y, int layer = 0)
    {
        var placed = new GameObject(name) { Layer = layer };
        placed.Transform.Position = new Vector3(x, y, 0);
        return placed;
    }

    protected static BoxCollider2D Box(string name, float x, float y, float width = 1, float height = 1, bool trigger = false)
    {
        BoxCollider2D box = Place(name, x, y).AddComponent<BoxCollider2D>();
        box.Size = new Vector2(width, height);
        box.IsTrigger = trigger;
        return box;
    }

    /// <summary>Adds a level line that is 100 units long.</summary>
    protected static EdgeCollider2D Floor(string name = "floor", float y = 0)
    {
        EdgeCollider2D floor = Place(name, 0, y, LayerTable.FLOOR).AddComponent<EdgeCollider2D>();
        floor.Points = [new(-50, 0), new(50, 0)];
        return floor;
    }

    protected static Rigidbody2D Ball(float x, float y, float radius = 0.25f)
    {
        CircleCollider2D ball = Place("ball", x, y).AddComponent<CircleCollider2D>();
        ball.Radius = radius;
        return WithBody(ball);
    }

    /// <summary>Gives a thing a body, by which it moves.</summary>
    protected static Rigidbody2D WithBody(Component thing, BodyType2D type = BodyType2D.Dynamic)
    {
        Rigidbody2D body = thing.GameObject.AddComponent<Rigidbody2D>();
        body.BodyType = type;
        return body;
    }

    protected static Vector2 At(Component thing) => thing.Transform.PositionXY;

    /// <summary>Writes the contacts of a thing into <see cref="Heard"/>.</summary>
    protected ContactListener Listen(Component thing)
    {
        ContactListener listener = thing.GameObject.AddComponent<ContactListener>();
        listener.Heard = Heard;
        return listener;
    }
}
